import { act, renderHook, waitFor } from '@testing-library/react-native';
import { CanceledError } from 'axios';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { globalValues, setGlobalValues } from '@/core/state/globalValues';
import { notePersonChange } from '@/core/state/person';
import { useGetWalletData } from './useGetWalletData';

const known = { walletData: { data: { balance: 240, recharge_count: 2 } }, walletBalance: 240 };

test.each([
  ['a cancelled request', () => Promise.reject(new CanceledError())],
  ['an answer for somebody who has gone', async () => (notePersonChange(), { data: { balance: 7 } })],
])('%s leaves the wallet as it was', async (_, answer) => {
  const request = jest.spyOn(retryingApiClient, 'request').mockClear().mockImplementation(answer);
  setGlobalValues({ isLoggedIn: true, ...known });

  renderHook(useGetWalletData);
  await waitFor(() => expect(request).toHaveBeenCalled());
  await act(async () => {});

  expect(globalValues.getState()).toMatchObject(known);
});
