import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AxiosError, CanceledError, type AxiosResponse } from 'axios';
import { createElement } from 'react';
import { Dimensions } from 'react-native';
import { logScreenEvent, logTapEvent } from '@/analytics/events';
import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { apiClient } from '@/core/http/apiClient';
import { resetAllGlobalState, setGlobalValues } from '@/core/state/globalValues';
import { recorder } from '@/platform/dev/recorder';
import { OverlaySnackbarContext } from '@/ui/snackbar/useOverlaySnackbar';
import { SnackbarContext } from '@/ui/snackbar/useSnackbar';
import OptionsSelectorBottomSheet, { type OptionsSelectorProps } from './OptionsSelectorBottomSheet';

jest.mock('@/analytics/events');

const FAILED = 'Something went wrong. Please try again.';
const UNCONFIRMED = 'No answer came. It may have arrived. If in doubt, send it again.';
const offer = {
  title: 'Why?',
  other_id: 1,
  reasons: [
    { id: 1, title: 'Other' },
    { id: 3, title: 'Rude' },
    { id: 2, title: 'Silent' },
  ],
};
const session = { id: 7, type: 'Audio', duration: '3 min', expert: { id: 4, stream_id: '5004' } };

const get = jest.spyOn(apiClient, 'get');
const post = jest.spyOn(apiClient, 'post');
const showSnackbar = jest.fn();
const hideModal = jest.fn();
const onBlockChange = jest.fn();
AppEventEmitter.on(EventEmitterEvents.BLOCK_CHANGED, onBlockChange);
let client: QueryClient;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'error').mockImplementation();
  resetAllGlobalState();
  get.mockResolvedValue({ data: offer });
  post.mockResolvedValue({ status: 200, data: { message: 'Thanks' } });
  client = new QueryClient({ defaultOptions: { queries: { retry: false, staleTime: Infinity } } });
});

function open(props: Partial<OptionsSelectorProps> = {}) {
  const sheet = createElement(OptionsSelectorBottomSheet, {
    selectedItem: session,
    entityType: 'booking',
    selectedType: 'report',
    hideModal,
    ...props,
  });
  const value = { showSnackbar, hideSnackbar: () => {} };
  const overlay = { showOverlaySnackbar: showSnackbar, hideOverlaySnackbar: () => {} };
  render(
    createElement(
      QueryClientProvider,
      { client },
      createElement(
        SnackbarContext,
        { value },
        createElement(OverlaySnackbarContext, { value: overlay }, sheet),
      ),
    ),
  );
  act(() => jest.advanceTimersByTime(400)); // the second of a double tap on what opened it would do nothing
}

const choose = async (name: string) => fireEvent.press(await screen.findByRole('radio', { name }));
const field = () => screen.queryByPlaceholderText('Please briefly describe the issue');
const submit = () => screen.getByRole('button', { name: /^(Report|Block)$/ });
const notices = () => showSnackbar.mock.calls.map(([text]) => text);
const settle = () => act(() => jest.advanceTimersByTimeAsync(300));

test('the other reason stands last, needs a text, and loses it to another reason', async () => {
  open();
  expect((await screen.findAllByRole('radio')).at(-1)).toHaveTextContent('Other');
  expect(submit()).toBeDisabled();

  await choose('Other');
  fireEvent.changeText(field()!, '   ');
  expect(submit()).toBeDisabled();
  fireEvent.changeText(field()!, 'shouted');
  fireEvent.changeText(field()!, 'x'.repeat(101));
  await choose('Other');
  expect(screen.getByText('7/100')).toBeOnTheScreen();
  expect(submit()).toBeEnabled();

  await choose('Rude');
  expect(field()).toBeNull();
  await choose('Other');
  expect(field()).toHaveDisplayValue('');
});

test('a report sends the text as typed, and once for a double tap', async () => {
  open({ source: 'past_session_screen' });
  await choose('Other');
  fireEvent.changeText(field()!, ' shouted ');
  fireEvent.press(submit());
  fireEvent.press(submit());
  await settle();

  expect(post.mock.calls).toEqual([
    [
      '/reporting/reports/',
      {
        accused_user: 5004,
        entity_type: 'booking',
        entity_id: 7,
        reason: 1,
        other_reason: ' shouted ',
        is_blocked: false,
      },
    ],
  ]);
  expect(jest.mocked(logTapEvent).mock.calls).toMatchObject([
    [
      'tap_report_submit_cta',
      {
        host_id: 4,
        blocked_user_id: 4,
        call_id: 7,
        audio_duration: '3 min',
        reason_category: '1',
        custom_user_content: ' shouted ',
      },
    ],
  ]);
});

test('a host’s block from a chat has its own reasons, address and events', async () => {
  setGlobalValues({ isHost: true });
  open({
    selectedType: 'block',
    entityType: 'chat',
    selectedItem: { userId: '5002', entityId: 31 },
    channelId: 'c',
  });
  await choose('Rude');
  fireEvent.press(submit());
  await settle();

  expect(get.mock.calls).toMatchObject([
    ['/reporting/reports/reasons/', { params: { action_type: 'block' } }],
  ]);
  expect(post.mock.calls).toMatchObject([
    ['/reporting/blocked-users/', { entity_id: 31, is_blocked: true }, { isRepeatable: true }],
  ]);
  expect(jest.mocked(logScreenEvent).mock.calls).toMatchObject([
    ['viewed_block_user_bottom_sheet', { customer_id: '5002', chat_id: 'c' }],
  ]);
  expect(logTapEvent).toHaveBeenCalledWith(
    'tap_block_submit_cta',
    expect.objectContaining({ is_description: false }),
  );
});

const refusal = (status: number, message?: string) =>
  new AxiosError('Refused', undefined, undefined, undefined, { status, data: { message } } as AxiosResponse);

test.each([
  ['an answer', async () => ({ status: 200, data: { message: 'Thanks' } }), ['Thanks'], 1],
  ['a refusal', () => Promise.reject(refusal(400, 'Too often')), ['Too often'], 0],
  ['a refusal without words', () => Promise.reject(refusal(400)), [FAILED], 0],
  ['no answer', () => Promise.reject(new AxiosError('Network Error')), [UNCONFIRMED], 0],
  ['a logout', () => Promise.reject(new CanceledError()), [], 0],
])('after %s the sheet closes only if the report has been taken', async (_, answer, told, completions) => {
  post.mockImplementation(answer);
  open();
  await choose('Other');
  fireEvent.changeText(field()!, 'shouted');
  fireEvent.press(submit());
  await settle();

  expect(notices()).toEqual(told);
  for (const follow of [onBlockChange, logTapEvent, hideModal])
    expect(follow).toHaveBeenCalledTimes(completions);

  // Until the caller closes it, all is as it was, for another try.
  expect(field()).toHaveDisplayValue('shouted');
  expect(submit()).toBeEnabled();
});

test('an answer that comes after a dismissal is still told, and closes no later sheet', async () => {
  post.mockImplementation(
    () => new Promise((resolve) => setTimeout(resolve, 100, { status: 200, data: { message: 'Thanks' } })),
  );
  open();
  await choose('Rude');
  fireEvent.press(submit());
  screen.unmount();
  await settle();

  expect(notices()).toEqual(['Thanks']);
  expect(onBlockChange).toHaveBeenCalledTimes(1);
  expect(hideModal).not.toHaveBeenCalled();
});

test('reasons that can’t be loaded can be asked for again, and loaded ones outlast a failure', async () => {
  get.mockRejectedValueOnce(new Error('Network Error'));
  open();
  fireEvent.press(await screen.findByRole('button', { name: 'Try Again' }));
  await choose('Rude');
  screen.unmount();

  get.mockRejectedValueOnce(new Error('Network Error'));
  open();
  await settle();
  expect(get).toHaveBeenCalledTimes(3);
  expect(submit()).toBeOnTheScreen();
  expect(hideModal).not.toHaveBeenCalled();
});

test('it grows for the text, and fits above the keyboard', async () => {
  const window = { ...Dimensions.get('window'), fontScale: 1 };
  const { height } = window;
  Dimensions.set({ window });
  open();
  await choose('Other');
  await settle();
  expect(screen.getByTestId('sheet')).toHaveStyle({ height: height * 0.6 });

  act(() => recorder.emit('keyboard.onChange', { isOpen: true, height: height - 300 }));
  await settle();
  expect(screen.getByTestId('sheet')).toHaveStyle({ height: 300 });
});
