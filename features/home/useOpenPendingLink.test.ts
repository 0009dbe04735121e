import { act, renderHook } from '@testing-library/react-native';
import { routeFromOutside } from '@/core/navigation/fromOutside';
import type { DeepLinkTrigger } from '@/core/navigation/routeTypes';
import { setGlobalValues } from '@/core/state/globalValues';
import { useChatConfig } from '../chat/ChatContext';
import { useOpenPendingLink } from './useOpenPendingLink';

jest.mock('@/core/navigation/fromOutside');
jest.mock('../chat/ChatContext', () => ({ useChatConfig: jest.fn() }));

const setChatLoaded = (isLoaded: boolean) =>
  jest
    .mocked(useChatConfig)
    .mockReturnValue({ isChatConfigLoaded: isLoaded, isChatEnabled: isLoaded } as never);

test.each<DeepLinkTrigger>([
  { screen: 'Chat', params: {} },
  { screen: 'HomeScreen', params: { screen: 'Chat' } },
])('a link to the chat by way of $screen waits until that tab exists', (triggeredDeeplink) => {
  jest.mocked(routeFromOutside).mockClear();
  setChatLoaded(false);
  const { rerender } = renderHook(useOpenPendingLink);
  act(() => setGlobalValues({ triggeredDeeplink }));
  expect(routeFromOutside).not.toHaveBeenCalled();

  setChatLoaded(true);
  rerender(undefined);
  expect(routeFromOutside).toHaveBeenCalledTimes(1);
});
