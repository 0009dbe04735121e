import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { CanceledError } from 'axios';
import { createElement, type PropsWithChildren } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { transport } from '@/core/http/transport';
import { queryClient } from '@/core/query/queryClient';
import { globalValues, resetAllGlobalState, setGlobalValues } from '@/core/state/globalValues';
import { changePerson } from '@/core/state/person';
import { useGetWalletData } from './useGetWalletData';

jest.mock('@/core/http/transport', () => ({ transport: jest.fn() }));

const { CALL_SCREEN_UNMOUNTED, PAYMENT_SUCCESS, RELOAD_OUTDATED } = EventEmitterEvents;

const known = {
  walletData: { data: { balance: 240, recharge_count: 2 } },
  walletBalance: 240,
  rechargeCount: 2,
};

function answerWith(data: unknown, meanwhile: () => unknown = () => {}) {
  jest.mocked(transport).mockImplementation(async (config) => {
    await meanwhile();
    return { status: 200, statusText: '', headers: {}, config, data };
  });
}

async function mount() {
  renderHook(useGetWalletData, {
    wrapper: (props: PropsWithChildren) =>
      createElement(QueryClientProvider, { client: queryClient, ...props }),
  });
  await waitFor(() => expect(transport).toHaveBeenCalled());
  await act(async () => {});
}

beforeEach(() => {
  jest.mocked(transport).mockClear();
  jest.spyOn(console, 'error').mockImplementation();
  resetAllGlobalState();
  setGlobalValues({ isLoggedIn: true, userId: 2 });
});
afterEach(() => queryClient.clear());

test.each([
  ['a cancelled request', () => Promise.reject(new CanceledError())],
  ['an answer for somebody who has gone', () => changePerson(async () => {})],
])('%s leaves the wallet as it was', async (_, meanwhile) => {
  setGlobalValues(known);
  answerWith({ balance: 7 }, meanwhile);
  await mount();
  expect(globalValues.getState()).toMatchObject(known);
});

test.each([null, {}, { balance: {} }])('the answer %j is no wallet, and is asked for again', async (odd) => {
  answerWith(odd);
  await mount();
  expect(globalValues.getState().walletBalance).toBeNull();

  answerWith({ balance: '240.00', recharge_count: '0' });
  await act(async () => AppEventEmitter.emit(RELOAD_OUTDATED));
  await waitFor(() =>
    expect(globalValues.getState()).toMatchObject({ walletBalance: 240, rechargeCount: 0 }),
  );
});

test('an answer that a purchase has overtaken leaves its coins', async () => {
  const bought = { walletBalance: 340, rechargeCount: 3 };
  setGlobalValues(known);
  answerWith(known.walletData.data, () => setGlobalValues(bought));
  await mount();
  expect(globalValues.getState()).toMatchObject(bought);
});

test.each([CALL_SCREEN_UNMOUNTED, PAYMENT_SUCCESS])('the wallet is loaded anew at %s', async (event) => {
  answerWith({ balance: 240 });
  await mount();
  answerWith({ balance: 340 });
  await act(async () => AppEventEmitter.emit(event));
  await waitFor(() => expect(globalValues.getState().walletBalance).toBe(340));
});
