import { act, renderHook, waitFor } from '@testing-library/react-native';
import { CanceledError } from 'axios';
import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { transport } from '@/core/http/transport';
import { globalValues, resetAllGlobalState, setGlobalValues } from '@/core/state/globalValues';
import { changePerson } from '@/core/state/person';
import { useGetWalletData } from './useGetWalletData';

jest.mock('@/core/http/transport', () => ({ transport: jest.fn() }));

afterEach(() => jest.restoreAllMocks());

const known = { walletData: { data: { balance: 240, recharge_count: 2 } }, walletBalance: 240 };

test.each([
  ['a cancelled request', () => Promise.reject(new CanceledError())],
  [
    'an answer for somebody who has gone',
    () => changePerson(async () => {}).then(() => ({ data: { balance: 7 } })),
  ],
])('%s leaves the wallet as it was', async (_, answer) => {
  const request = jest.spyOn(retryingApiClient, 'request').mockImplementation(answer);
  setGlobalValues({ isLoggedIn: true, ...known });

  renderHook(useGetWalletData);
  await waitFor(() => expect(request).toHaveBeenCalled());
  await act(async () => {});

  expect(globalValues.getState()).toMatchObject(known);
});

const answerWith = (data: unknown) =>
  jest
    .mocked(transport)
    .mockImplementation(async (config) => ({ status: 200, statusText: '', headers: {}, config, data }));

test.each([null, {}, { balance: {} }])('the answer %j is no wallet, and is asked for again', async (odd) => {
  jest.spyOn(console, 'error').mockImplementation();
  resetAllGlobalState();
  setGlobalValues({ isLoggedIn: true });
  answerWith(odd);
  renderHook(useGetWalletData);
  await waitFor(() => expect(globalValues.getState().walletData).not.toBeNull());
  await act(async () => {});
  expect(globalValues.getState().walletBalance).toBeNull();

  answerWith({ balance: '240.00', recharge_count: '0' });
  await act(async () => AppEventEmitter.emit(EventEmitterEvents.RELOAD_OUTDATED));
  await waitFor(() =>
    expect(globalValues.getState()).toMatchObject({ walletBalance: 240, rechargeCount: 0 }),
  );
});

test('an answer that a purchase has overtaken leaves its coins', async () => {
  setGlobalValues({ isLoggedIn: true, ...known, rechargeCount: 2 });
  const request = jest.spyOn(retryingApiClient, 'request').mockImplementation(async () => {
    setGlobalValues({ walletBalance: 340, rechargeCount: 3 });
    return { status: 200, ...known.walletData };
  });

  renderHook(useGetWalletData);
  await waitFor(() => expect(request).toHaveBeenCalled());
  await act(async () => {});

  expect(globalValues.getState()).toMatchObject({ walletBalance: 340, rechargeCount: 3 });
});

test.each([EventEmitterEvents.CALL_SCREEN_UNMOUNTED, EventEmitterEvents.PAYMENT_SUCCESS])(
  'the wallet is loaded anew at %s',
  async (event) => {
    setGlobalValues({ isLoggedIn: true });
    answerWith({ balance: 240 });
    renderHook(useGetWalletData);
    await waitFor(() => expect(globalValues.getState().walletBalance).toBe(240));

    answerWith({ balance: 340 });
    await act(async () => AppEventEmitter.emit(event));
    await waitFor(() => expect(globalValues.getState().walletBalance).toBe(340));
  },
);
