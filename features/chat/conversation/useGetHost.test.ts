import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { queryClient } from '@/core/query/queryClient';
import { useGetHost } from './useGetHost';

async function mount(answer: object) {
  const get = jest.spyOn(retryingApiClient, 'get').mockResolvedValue({ data: answer });
  const hook = renderHook(({ isShown }: { isShown: boolean }) => useGetHost(4, isShown), {
    initialProps: { isShown: true },
    wrapper: (props: PropsWithChildren) =>
      createElement(QueryClientProvider, { client: queryClient, ...props }),
  });
  await waitFor(() => expect(hook.result.current.isLoading).toBe(false));
  return { get, ...hook };
}

afterEach(() => queryClient.clear());

test.each([
  [4, 'Priya'],
  ['4', 'Priya'],
  [5, undefined],
  [undefined, undefined],
])('asked for host 4, an answer with the id %j gives %s', async (id, name) => {
  const { result } = await mount({ id, name: 'Priya' });
  expect(result.current.host?.name).toBe(name);
});

test('a reload that fails takes nobody the call buttons', async () => {
  const { get, result } = await mount({ id: 4, name: 'Priya' });
  get.mockRejectedValue(new Error('Bad gateway'));
  await act(() => queryClient.refetchQueries());
  expect(result.current).toMatchObject({ host: { name: 'Priya' }, isLoading: false });
});

test('back on the screen, people find the call buttons as they were until her record has come anew', async () => {
  const { get, result, rerender } = await mount({ id: 4, name: 'Priya' });
  get.mockClear().mockReturnValue(new Promise(() => {}));
  rerender({ isShown: false });
  rerender({ isShown: true });
  expect(result.current).toMatchObject({ host: { name: 'Priya' }, isLoading: true });
  expect(get).toHaveBeenCalledTimes(1);
});
