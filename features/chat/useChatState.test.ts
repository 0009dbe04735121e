import { act, renderHook } from '@testing-library/react-native';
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
  jest.spyOn(retryingApiClient, 'request').mockResolvedValue({ data: {} });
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
