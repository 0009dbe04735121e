import { act, renderHook } from '@testing-library/react-native';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { useGetInCallRechargePackages } from './packages';

function answerWith(data: unknown) {
  const request = jest.spyOn(retryingApiClient, 'request').mockClear().mockResolvedValue({ data });
  return () => retryingApiClient.getUri(request.mock.calls[0]?.[0]);
}

test('a call’s packages are asked for by its booking, and what can’t be sold is dropped', async () => {
  const address = answerWith({ packages: [null, { id: 3, coins: '100', default: true }, { id: 4 }] });
  const { result } = renderHook(useGetInCallRechargePackages);
  await act(() => result.current.getInCallRechargePackages(77));

  expect(address()).toMatch(/\/wallets\/recharge-packages\/in-call\/\?booking_id=77$/);
  expect(result.current.data).toEqual({ packages: [{ id: 3, coins: 100, currency: '', default: true }] });
});
