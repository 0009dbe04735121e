import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { Redirect } from '@/constants/routes';
import { navigateTo } from '@/core/navigation/navigationService';
import type { Conversation } from '@/platform/kits/chatService/contract';
import { OneScreenStack } from '@/ui/OneScreenStack';
import PlaceholderScreen from '@/ui/PlaceholderScreen';

const OPEN_AFTER_MS = 200;

/** The Chat tab. Given a channel, it opens that conversation once. */
export default function ChatStackNavigator({
  route,
  navigation,
}: BottomTabScreenProps<{ Chat: Partial<Conversation> | undefined }>) {
  const { channelType, channelId } = route.params ?? {};
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isFocused || !channelType || !channelId) return undefined;
    const timer = setTimeout(() => {
      navigation.setParams({ channelType: undefined, channelId: undefined });
      navigateTo(Redirect.CHAT_SCREEN, { channelType, channelId });
    }, OPEN_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isFocused, channelType, channelId, navigation]);

  return <OneScreenStack name="ChatChannelListScreen" component={PlaceholderScreen} />;
}
