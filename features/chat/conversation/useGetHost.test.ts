import { renderHook, waitFor } from '@testing-library/react-native';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { useGetHost } from './useGetHost';

test.each([
  [4, 'Priya'],
  ['4', 'Priya'],
  [5, undefined],
  [undefined, undefined],
])('asked for host 4, an answer with the id %j gives %s', async (id, name) => {
  jest.spyOn(retryingApiClient, 'request').mockResolvedValue({ data: { id, name: 'Priya' } });
  const { result } = renderHook(() => useGetHost(4, true));
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current.host?.name).toBe(name);
});
