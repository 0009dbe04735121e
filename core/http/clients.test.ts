import { act, renderHook } from '@testing-library/react-native';
import { AxiosError, CanceledError, type AxiosInstance } from 'axios';
import { recorder } from '@/platform/dev/recorder';
import { protectedStore } from '@/platform/kits/keyValueStore';
import { resetTo } from '../navigation/navigationService';
import { queryClient } from '../query/queryClient';
import { GlobalStateSingleton } from '../state/GlobalStateSingleton';
import { changePerson } from '../state/person';
import { rawStore } from '../storage/rawStore';
import { fetchData, saveData } from '../storage/storage';
import { apiClient } from './apiClient';
import type { Request } from './requestOptions';
import { retryingApiClient } from './retryingApiClient';
import { transport } from './transport';
import { useApi } from './useApi';

jest.mock('./transport', () => ({ transport: jest.fn() }));
jest.mock('../navigation/navigationService', () => ({ resetTo: jest.fn(), isInsideLogin: () => false }));

type Reply = number | 'offline' | 'timeout' | { status: number; data: unknown };

const sent: { url: string; token: unknown; headers: object; timeout?: number; at: number }[] = [];
const isRefresh = ({ url }: { url?: string }) => url === 'api/token/refresh';
const hasToken = (request: Request, token: string) =>
  request.headers['JWT-AUTHORIZATION'] === `Bearer ${token}`;
const renewed = { status: 200, data: { access: 'new', refresh: 'newer' } };

function serve(reply: (request: Request) => Reply | Promise<Reply>) {
  const start = Date.now();
  jest.mocked(transport).mockImplementation(async (config) => {
    const headers = config.headers.toJSON();
    const { url = '', timeout } = config;
    sent.push({ url, timeout, headers, token: headers['JWT-AUTHORIZATION'], at: Date.now() - start });
    const answer = await reply(config);
    if (config.signal?.aborted) throw new CanceledError();
    if (answer === 'offline') throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
    if (answer === 'timeout') throw new AxiosError('timeout', AxiosError.ECONNABORTED, config);
    const { status, data } = typeof answer === 'number' ? { status: answer, data: {} } : answer;
    const response = { status, data, config, headers: {}, statusText: '' };
    if (status >= 300) throw new AxiosError('Refused', undefined, config, undefined, response);
    return response;
  });
}

/** Lets all waits pass; answers the status, or the code of a failure without one. */
async function outcome(request: Promise<{ status: number }>) {
  const settled = request.then(
    ({ status }) => status,
    (error: AxiosError) => error.response?.status ?? error.code,
  );
  await jest.runAllTimersAsync();
  return settled;
}

const mutate = (mutationFn: () => Promise<{ status: number }>) =>
  queryClient.getMutationCache().build(queryClient, { mutationFn }).execute(undefined);

const after = <Value>(ms: number, value: Value) => new Promise<Value>((done) => setTimeout(done, ms, value));
const clients: [string, AxiosInstance][] = [
  ['main', apiClient],
  ['older', retryingApiClient],
];

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(Math, 'random').mockReturnValue(0);
  for (const level of ['warn', 'error'] as const) jest.spyOn(console, level).mockImplementation();
  sent.length = 0;
  await saveData('access', 'old');
  await saveData('refresh', 'key');
});

test('only the main client makes up a country and a count', async () => {
  serve(() => 200);
  await apiClient.get('/a', { headers: { 'Service-Type': 9, Mine: 'stays' } });
  await retryingApiClient.get('/a');
  expect(sent[0]?.headers).toMatchObject({
    'X-Country-Code': 'IN',
    'X-App-Open-Count': '0',
    'Service-Type': '2',
    Mine: 'stays',
  });
  expect(sent[1]?.headers).not.toHaveProperty('X-Country-Code');
  expect(sent[1]?.headers).not.toHaveProperty('X-App-Open-Count');
});

test.each<[string, AxiosInstance, Reply, object, number[]]>([
  ['main, 503', apiClient, 503, {}, [0, 200, 600, 1400]],
  ['main, offline', apiClient, 'offline', {}, [0, 200, 600, 1400]],
  ['main, 500', apiClient, 500, {}, [0]],
  ['main, time-out', apiClient, 'timeout', {}, [0]],
  ['main, no repeat', apiClient, 'offline', { noRepeat: true }, [0]],
  ['older, 500', retryingApiClient, 500, {}, [0, 3000, 8000, 13_000]],
  ['older, time-out', retryingApiClient, 'timeout', {}, [0]],
  ['older, 404', retryingApiClient, 404, {}, [0]],
  ['older, no repeat', retryingApiClient, 503, { noRepeat: true }, [0]],
])('tries: %s', async (_, client, reply, config, times) => {
  serve(() => reply);
  await outcome(client.post('/a', {}, config));
  expect(sent.map(({ at }) => at)).toEqual(times);
});

test('the main client’s retries share its ten seconds', async () => {
  serve(() => after(4000, 503));
  await outcome(apiClient.get('/a'));
  expect(sent.map(({ timeout }) => timeout)).toEqual([10_000, 5800, 1400]);
});

test.each<[string, unknown, object, Reply, number[]]>([
  ['an ordinary one runs twice', {}, {}, 500, [10_000, 10_000]],
  ['one that must not repeat runs once', {}, { noRepeat: true }, 500, [10_000]],
  ['an upload gets long, and no second go after that', new FormData(), {}, 'timeout', [120_000]],
])('a failing mutation: %s', async (_, body, config, reply, timeouts) => {
  serve(() => reply);
  await outcome(mutate(() => apiClient.post('/a', body, config)));
  expect(sent.map(({ timeout }) => timeout)).toEqual(timeouts);
});

test.each<[string, object, () => Promise<never>]>([
  ['its own code throws', {}, () => Promise.reject(new TypeError('No such field'))],
  ['a later request fails', { noRepeat: true }, () => apiClient.get('/balance')],
])('a mutation whose POST succeeded is not run again when %s', async (_, config, goOn) => {
  serve(({ url }) => (url === '/pay' ? 200 : 500));
  await outcome(mutate(() => apiClient.post('/pay', {}, config).then(goOn)));
  expect(sent.filter(({ url }) => url === '/pay')).toHaveLength(1);
});

test('the older client gives up after thirty seconds, and the cache leaves it at that', async () => {
  serve(() => 'timeout');
  await outcome(mutate(() => retryingApiClient.post('/a')));
  expect(sent).toMatchObject([{ timeout: 30_000 }]);
});

describe.each(clients)('what the %s client takes for an answer', (_, client) => {
  const page = '\n<!DOCTYPE html><title>Hotel Wi-Fi</title>';

  test.each<[number, string, object, number | string]>([
    [200, page, {}, 'ERR_UNREADABLE'],
    [401, page, {}, 'ERR_UNREADABLE'],
    [502, page, { noRepeat: true }, 502],
    [200, '', {}, 200],
    [200, 'null', {}, 200],
    [200, 'null', { expectsRecord: true }, 'ERR_UNREADABLE'],
    [200, '[]', { expectsRecord: true }, 'ERR_UNREADABLE'],
    [200, '{"note": "<b>"}', { expectsRecord: true }, 200],
  ])('%i %j with %j: %s', async (status, data, config, expected) => {
    serve(() => ({ status, data }));
    expect(await outcome(mutate(() => client.get('/a', config)))).toBe(expected);
    expect(sent).toHaveLength(1);
  });
});

describe.each(clients)('when the person changes, the %s client', (_, client) => {
  const signInAnother = (meanwhile?: () => Promise<unknown>) =>
    changePerson(async () => {
      await meanwhile?.();
      await saveData('access', 'next');
      await saveData('refresh', 'next key');
      queryClient.clear();
    });

  test.each<[string, Reply, number]>([
    ['a late answer', 200, 50],
    ['a late 401', 401, 50],
    ['a retry that waits', 503, 150],
  ])('cancels %s', async (_, reply, changesAt) => {
    serve(() => after(100, reply));
    void after(changesAt, null).then(() => signInAnother());
    expect(await outcome(client.post('/a'))).toBe('ERR_CANCELED');
    expect(sent).toMatchObject([{ token: 'Bearer old' }]);
  });

  test('cancels a request that waits for a refresh', async () => {
    serve((request) => (isRefresh(request) ? signInAnother().then(() => renewed) : 401));
    expect(await outcome(client.post('/a'))).toBe('ERR_CANCELED');
    expect(sent).toHaveLength(2);
    expect(await fetchData('access')).toBe('next');
  });

  test('cancels a mutation that waits for its second run', async () => {
    serve(() => 400);
    void after(500, null).then(() => signInAnother());
    expect(await outcome(mutate(() => client.post('/a')))).toBe('ERR_CANCELED');
    expect(sent).toHaveLength(1);
  });

  test('sends nothing in the middle of the change, unless it belongs to nobody', async () => {
    serve(() => 200);
    await signInAnother(async () => {
      expect(await outcome(client.post('/a'))).toBe('ERR_CANCELED');
      expect(await outcome(client.post('/login', {}, { outlivesPerson: true }))).toBe(200);
    });
    expect(sent).toMatchObject([{ url: '/login' }]);
  });
});

test.each([
  ['https://localhost:8787/list?page=2', 'http://localhost:8787/list?page=2', 'Bearer old'],
  ['http://localhost:8787@evil.example/', 'http://localhost:8787@evil.example/', undefined],
  ['//evil.example/list', '//evil.example/list', undefined],
])('the token stays with our server: %s', async (address, url, token) => {
  serve(() => 200);
  await apiClient.get(address);
  expect(sent).toMatchObject([{ url, token }]);
});

describe.each(clients)('a 401 through the %s client', (_, client) => {
  test('is mended by one refresh, also for a request whose 401 comes late', async () => {
    serve((request) => {
      if (isRefresh(request)) return after(10, renewed);
      return hasToken(request, 'new') ? 200 : after(request.url === '/slow' ? 500 : 0, 401);
    });
    const statuses = await Promise.all(['/a', '/b', '/slow'].map((path) => outcome(client.get(path))));
    expect(statuses).toEqual([200, 200, 200]);
    expect(sent.filter(isRefresh)).toHaveLength(1);
    expect(await fetchData('refresh')).toBe('newer');
  });

  test('reaches the caller when it comes again after the refresh', async () => {
    serve((request) => (isRefresh(request) ? renewed : 401));
    expect(await outcome(client.get('/a'))).toBe(401);
    expect(sent).toHaveLength(3);
  });

  test('from a stranger starts no refresh', async () => {
    serve(() => 401);
    await outcome(client.get('https://evil.example/'));
    expect(sent).toHaveLength(1);
  });

  test('goes on with the stored token when somebody else renewed the pair meanwhile', async () => {
    serve(async (request) => {
      if (!isRefresh(request)) return hasToken(request, 'other') ? 200 : 401;
      await saveData('access', 'other');
      await saveData('refresh', 'other key');
      return 401;
    });
    expect(await outcome(client.get('/a'))).toBe(200);
    expect(await fetchData('refresh')).toBe('other key');
    expect(resetTo).not.toHaveBeenCalled();
  });

  test('brings no session back that was logged out during the refresh', async () => {
    serve((request) => {
      if (!isRefresh(request)) return 401;
      localStorage.clear();
      return renewed;
    });
    expect(await outcome(client.get('/a'))).toBe(401);
    expect(await fetchData('access')).toBeNull();
  });
});

test.each<[string, Reply, number | string]>([
  ['a refusal', 401, 401],
  ['no network', 'offline', 401],
  ['our own time limit', 'timeout', 'ECONNABORTED'],
  ['a portal’s page', { status: 200, data: '<html>Hotel Wi-Fi</html>' }, 'ERR_UNREADABLE'],
  ['null', { status: 200, data: 'null' }, 'ERR_UNREADABLE'],
  ['a record without tokens', { status: 200, data: {} }, 'ERR_UNREADABLE'],
])('the main client’s refresh meets %s', async (_, reply, expected) => {
  serve((request) => (isRefresh(request) ? reply : 401));
  expect(await outcome(apiClient.get('/a'))).toBe(expected);
  const endsLogin = expected === 401;
  expect(await fetchData('refresh')).toBe(endsLogin ? null : 'key');
  expect(resetTo).toHaveBeenCalledTimes(endsLogin ? 1 : 0);
});

test.each<[Reply, number]>([
  [500, 0],
  ['offline', 0],
  [401, 1],
])('during a call, a refresh that meets %s leads to the sign-in %d times', async (reply, times) => {
  GlobalStateSingleton.setValue('active_call', {});
  serve((request) => (isRefresh(request) ? reply : 401));
  await outcome(apiClient.get('/a'));
  GlobalStateSingleton.resetValue('active_call');
  expect(resetTo).toHaveBeenCalledTimes(times);
});

test('a logout that begins while a new pair is being stored leaves no token behind', async () => {
  let loggedOut: Promise<void> | undefined;
  const set = protectedStore.set.bind(protectedStore);
  const slowStore = jest.spyOn(protectedStore, 'set').mockImplementation(async (key, text) => {
    await after(50, null);
    loggedOut ??= changePerson(() => rawStore.clear());
    await set(key, text);
  });
  serve((request) => (isRefresh(request) ? renewed : 401));
  await outcome(apiClient.get('/a'));
  await loggedOut;
  slowStore.mockRestore();
  expect(await rawStore.keys()).toEqual([]);
});

test('a refresh that the server refuses because the other client’s came first signs nobody out', async () => {
  serve((request) => {
    if (!isRefresh(request)) return hasToken(request, 'new') ? 200 : 401;
    const isOlderClients = hasToken(request, 'old');
    return isOlderClients ? after(50, renewed) : after(10, 401);
  });
  expect(await Promise.all(clients.map(([, client]) => outcome(client.get('/a'))))).toEqual([200, 200]);
  expect(await fetchData('refresh')).toBe('newer');
  expect(resetTo).not.toHaveBeenCalled();
});

describe('useApi', () => {
  const get = (url: string) => ({ HttpInstance: retryingApiClient, method: 'GET' as const, url });

  test('the newer request wins, and the older one is no failure', async () => {
    serve(({ url }) => after(url === '/first' ? 50 : 10, { status: 200, data: url }));
    const { result } = renderHook(useApi);
    await act(async () => {
      const both = Promise.all(['/first', '/second'].map((url) => result.current.API_REQUEST(get(url))));
      await jest.runAllTimersAsync();
      expect(await both).toMatchObject([undefined, { status: 200 }]);
    });
    expect(result.current).toMatchObject({ data: '/second', error: null, loading: false });
    expect(recorder.callsTo('crashReports.recordError')).toHaveLength(1);
  });

  test('a failure is answered, not thrown, and is logged without its secrets', async () => {
    serve(() => 400);
    const { result } = renderHook(useApi);
    const failure = await act(() => result.current.API_REQUEST(get('/a?otp=123456')));
    expect(result.current.error).toBe(failure);
    expect(console.error).toHaveBeenCalledWith(' see error', 'Refused (400 /a)');
  });
});
