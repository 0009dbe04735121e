import { act, renderHook, waitFor } from '@testing-library/react-native';
import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { retryPace } from '@/core/http/retries';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { QueryAPIProvider } from '@/core/query/QueryAPIProvider';
import { queryClient } from '@/core/query/queryClient';
import { transformStartupConfigDataModel, type RawStartupConfig } from '@/core/query/startupConfigModel';
import { getStartupConfiguration } from '@/core/query/startupConfiguration';
import { saveData } from '@/core/storage/storage';
import { recorder } from '@/platform/dev/recorder';
import { useChatState } from './useChatState';

afterEach(() => queryClient.clear());

test('the tab can start chat with a start-up answer that it has seen before the provider', async () => {
  const owner = { id: '5002' };
  await saveData('chat_token', 'token');
  recorder.answer('chatService.connect', async () => owner);
  recorder.answer('chatService.addPushDevice', async () => {});
  recorder.answer('chatService.removePushDevice', async () => {});
  jest.spyOn(retryingApiClient, 'get').mockResolvedValue({ data: {} });
  const { result } = renderHook(() => useChatState(true), { wrapper: QueryAPIProvider });

  const raw = { is_chat_enabled: true, initialize_chat_sdk: true } as RawStartupConfig;
  await act(async () => {
    queryClient.setQueryData(getStartupConfiguration.queryKey, {
      raw,
      transformed: transformStartupConfigDataModel(raw),
    });
    await result.current.initializeChatSdk();
  });

  expect(result.current.props).toEqual({ isChatConfigured: true, owner });
});

test('after a purchase, a configuration that can’t be had is asked for until it comes', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  retryPace.factor = 0.05;
  const request = jest.spyOn(retryingApiClient, 'get');
  request.mockResolvedValueOnce({ data: { messages_remaining_count: 0 } });
  const { result } = renderHook(() => useChatState(true), { wrapper: QueryAPIProvider });
  await act(() => result.current.refetchConfig());
  expect(result.current.config.messages_remaining_count).toBe(0);

  request.mockRejectedValueOnce(new Error('Down')).mockRejectedValueOnce(new Error('Down'));
  request.mockResolvedValueOnce({ data: { messages_remaining_count: 20 } });
  act(() => AppEventEmitter.emit(EventEmitterEvents.PAYMENT_SUCCESS));
  await waitFor(() => expect(result.current.config.messages_remaining_count).toBe(20));
});

test('a clock that has been put back keeps no old configuration', async () => {
  const request = jest.spyOn(retryingApiClient, 'get');
  const { result } = renderHook(() => useChatState(true), { wrapper: QueryAPIProvider });
  request.mockResolvedValueOnce({ data: { messages_remaining_count: 0 } });
  await act(() => result.current.refetchConfig());

  const now = Date.now() - 3_600_000;
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  request.mockResolvedValueOnce({ data: { messages_remaining_count: 20 } });
  await act(() => result.current.refetchConfig());
  expect(result.current.config.messages_remaining_count).toBe(20);
});
