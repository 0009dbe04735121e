import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useMarkFirstScreenDrawn } from '@/core/firstScreen';
import { retryPace } from '@/core/http/retries';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { QueryAPIProvider } from '@/core/query/QueryAPIProvider';
import { queryClient } from '@/core/query/queryClient';
import { transformStartupConfigDataModel, type RawStartupConfig } from '@/core/query/startupConfigModel';
import { getStartupConfiguration } from '@/core/query/startupConfiguration';
import { saveData } from '@/core/storage/storage';
import { recorder } from '@/platform/dev/recorder';
import type { ChatEvent } from '@/platform/kits/chatService/contract';
import { useUnreadCount } from './useUnreadCount';

afterEach(() => queryClient.clear());

test('without a network, the count of the first messages stays as it was', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  retryPace.factor = 0.01;
  await saveData('stream_id', '5002');
  const raw = { is_chat_enabled: true, initialize_chat_sdk: true } as RawStartupConfig;
  const transformed = transformStartupConfigDataModel(raw);
  queryClient.setQueryData(getStartupConfiguration.queryKey, { raw, transformed });
  const tokenRequest = jest.spyOn(retryingApiClient, 'post').mockResolvedValue({ data: { token: 'token' } });
  recorder.answer('chatService.unreadCountOf', async () => 3);
  renderHook(() => useMarkFirstScreenDrawn());
  const { result } = renderHook(() => useUnreadCount(true, undefined), { wrapper: QueryAPIProvider });
  await waitFor(() => expect(result.current).toBe(3));

  tokenRequest.mockClear().mockRejectedValue(new Error('Network Error'));
  recorder.answer('chatService.unreadCountOf', () => Promise.reject(new Error('Network Error')));
  const comeBack = () => act(() => queryClient.refetchQueries({ type: 'active' }));
  await comeBack();
  await comeBack();
  expect(tokenRequest).toHaveBeenCalled();
  expect(result.current).toBe(3);
});

test('once the connection is back, the messages of the gap count, whatever was asked before it', async () => {
  let tell = (_event: ChatEvent) => {};
  recorder.answer('chatService.onEvent', (listener) => {
    tell = listener;
    return () => {};
  });
  const answers: ((total: number) => void)[] = [];
  recorder.answer('chatService.unreadCount', () => new Promise((resolve) => answers.push(resolve)));
  const owner = { id: '5002', total_unread_count: 1 };
  const { result } = renderHook(() => useUnreadCount(true, owner), { wrapper: QueryAPIProvider });
  await waitFor(() => expect(answers).toHaveLength(1));

  await act(async () => tell({ type: 'connection', isOnline: true }));
  await act(async () => answers[0]!(1));
  await act(async () => answers[1]?.(5));
  expect(result.current).toBe(5);
});
