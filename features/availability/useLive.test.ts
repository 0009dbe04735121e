import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, render, renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { apiClient } from '@/core/http/apiClient';
import type { StoredUser } from '@/core/models/user';
import { queryClient } from '@/core/query/queryClient';
import { setGlobalValues } from '@/core/state/globalValues';
import { saveData } from '@/core/storage/storage';
import { webSocket } from '@/platform/kits/webSocket';
import { SocketProvider, type MessageListener } from './SocketProvider';
import { useLive } from './useLive';

/** What a screen shows: the server's answers, and the messages written onto them. */
let shown: string[];
let answers: ((answer?: string) => void)[];
let sockets: WebSocket[];

const pass = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const answer = (text?: string) => act(async () => answers.shift()!(text));
const hear = (data: string) => act(async () => sockets.at(-1)!.onmessage!({ data } as MessageEvent));
const connect = () => act(async () => sockets.at(-1)!.onopen!({} as Event));
async function reconnect() {
  await act(async () => sockets.at(-1)!.onclose!({} as CloseEvent));
  await pass(5000);
  await connect();
}

function useScreen({ isShown = true } = {}) {
  const query = useQuery({
    queryKey: ['hosts'],
    queryFn: () =>
      new Promise<string>((resolve, reject) =>
        answers.push((text) => (text ? resolve(text) : reject(new Error('Bad gateway')))),
      ).then((text) => (shown = [text])),
    staleTime: 0,
    retry: false,
    enabled: isShown,
    structuralSharing: false,
  });
  useLive(query, ({ data }) => shown.push(data));
}

const wrapper = ({ children }: PropsWithChildren) =>
  createElement(QueryClientProvider, { client: queryClient }, createElement(SocketProvider, null, children));

beforeEach(async () => {
  [shown, answers, sockets] = [[], [], []];
  jest.useFakeTimers();
  jest.spyOn(console, 'debug').mockImplementation();
  Object.assign(globalThis, { WebSocket: { OPEN: 1 } });
  jest.spyOn(apiClient, 'get').mockResolvedValue({ data: {} });
  jest.spyOn(webSocket, 'open').mockImplementation(() => {
    sockets.push({ close() {} } as WebSocket);
    return sockets.at(-1)!;
  });
  await saveData('access', 'token');
  setGlobalValues({ user: { id: 1 } as StoredUser });
});

afterEach(() => queryClient.clear());

test('what is heard during a load counts after it, and what was asked before the connection is asked again', async () => {
  renderHook(useScreen, { wrapper });
  await pass();
  await connect();
  await hear('she left');
  await answer('she is here');
  expect(shown).toEqual(['she is here', 'she left']);

  await answer('she has left');
  expect(answers).toEqual([]);
  expect(shown).toEqual(['she has left']);
});

test('each new connection brings a new load, which is repeated until it succeeds', async () => {
  renderHook(useScreen, { wrapper });
  await pass();
  await answer('first');
  await connect();
  await answer('second');
  await reconnect();
  await answer();
  expect([shown, answers]).toEqual([['second'], []]);

  await pass(2000);
  await answer('third');
  await pass(60_000);
  expect([shown, answers]).toEqual([['third'], []]);
});

test('a load from before the connection is replaced, with what was heard during it', async () => {
  renderHook(useScreen, { wrapper });
  await pass();
  await answer('first');
  await connect();
  await hear('she is here');
  await reconnect();
  await answer('late');
  await answer('she has left');
  expect([shown, answers]).toEqual([['she has left'], []]);
});

test('a first load that has failed is left to the person', async () => {
  renderHook(useScreen, { wrapper });
  await pass();
  await connect();
  await answer();
  await pass(60_000);
  expect(answers).toEqual([]);
});

test('a screen that opens under a connection asks once, and a hidden one not at all', async () => {
  function Screen(props: { isShown: boolean }) {
    useScreen(props);
    return null;
  }
  const app = (...screens: { isShown: boolean }[]) =>
    wrapper({ children: screens.map((props) => createElement(Screen, { key: 'screen', ...props })) });
  const { rerender } = render(app());
  await pass();
  await connect();
  rerender(app({ isShown: true }));
  await answer('first');
  rerender(app({ isShown: false }));
  await reconnect();
  expect(answers).toEqual([]);
});

test('of two stacked screens the lower hears on, under the upper and after it has gone', async () => {
  const idle = {
    dataUpdatedAt: 0,
    isFetching: false,
    isEnabled: true,
    refetch: async () => ({ isRefetchError: false, error: null }),
  };
  const Screen = ({ listener }: { listener: MessageListener }) => {
    useLive(idle, listener);
    return null;
  };
  const [lower, upper] = [jest.fn(), jest.fn()];
  const stack = (...listeners: MessageListener[]) =>
    createElement(SocketProvider, null, ...listeners.map((listener) => createElement(Screen, { listener })));
  const { rerender } = render(stack(lower, upper));
  await pass();
  await connect();

  await hear('one');
  rerender(stack(lower));
  await hear('two');

  expect(upper.mock.calls).toEqual([[{ data: 'one' }]]);
  expect(lower.mock.calls).toEqual([[{ data: 'one' }], [{ data: 'two' }]]);
});
