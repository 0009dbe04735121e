import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { isCancellation } from '@/core/errors';
import { transport } from '@/core/http/transport';
import { globalValues, resetAllGlobalState } from '@/core/state/globalValues';
import { fetchData, saveData } from '@/core/storage/storage';
import { tavunLogOut } from '../session/logOut';
import { useUpdateUserDetails } from './useUpdateUserDetails';
import { useUpdateUserDetailsMutation } from './useUpdateUserDetailsMutation';

jest.mock('@/core/http/transport', () => ({ transport: jest.fn() }));

const client = new QueryClient({ defaultOptions: { mutations: { gcTime: Infinity } } });
const wrapper = (props: PropsWithChildren) => createElement(QueryClientProvider, { client, ...props });

const details = { name: 'Ravi' };

function useUpdates() {
  const { mutateAsync } = useUpdateUserDetailsMutation();
  const { updateUserDetails } = useUpdateUserDetails();
  return { mutation: () => mutateAsync({ details }), 'older hook': () => updateUserDetails(details) };
}

/** Runs an update whose answer comes after `meanwhile`. */
async function update(way: keyof ReturnType<typeof useUpdates>, meanwhile?: () => Promise<void>) {
  jest.mocked(transport).mockImplementation(async (config) => {
    await meanwhile?.();
    return { status: 200, statusText: '', headers: {}, config, data: { id: 2, gender: 0, name: 'Ravi' } };
  });
  const { result } = renderHook(useUpdates, { wrapper });
  await act(async () => {
    await result.current[way]().catch((error) => isCancellation(error) || Promise.reject(error));
  });
}

beforeEach(async () => {
  resetAllGlobalState();
  await saveData('id', 2);
  await saveData('name', 'Arjun');
});

describe.each(['mutation', 'older hook'] as const)('the %s', (way) => {
  test('stores the answer, and the app follows', async () => {
    await update(way);
    expect(globalValues.getState().user?.name).toBe('Ravi');
  });

  test('stores nothing of an answer that comes after a logout', async () => {
    await update(way, () => tavunLogOut({ dispatch() {} }, () => {}));
    expect([await fetchData('id'), await fetchData('name')]).toEqual([null, null]);
  });

  test('throws when the request fails', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    await expect(update(way, () => Promise.reject(new Error('Refused')))).rejects.toThrow('Refused');
    expect(await fetchData('name')).toBe('Arjun');
  });
});
