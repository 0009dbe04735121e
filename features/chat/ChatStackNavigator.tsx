import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { MODAL_RENDER_TYPES } from '@/constants/enums';
import { Redirect } from '@/constants/routes';
import { chatClient } from '@/core/chatClient';
import { routeByOrder, routeFromOutside } from '@/core/navigation/fromOutside';
import { navigateTo } from '@/core/navigation/navigationService';
import { useStartupConfigurationQuery } from '@/core/query/startupConfiguration';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useAppState } from '@/core/useAppState';
import type { Conversation } from '@/platform/kits/chatService/contract';
import { Layout } from '@/ui/Layout';
import { OneScreenStack } from '@/ui/OneScreenStack';
import { WarningModal } from '../moderation/WarningModal';
import { useChatConfig } from './ChatContext';
import { useChatList } from './chatList';
import { AwaitedChats } from './list/AwaitedChats';
import { ChatChannelListScreen } from './list/ChatChannelListScreen';
import { ChatListHeader } from './list/ChatListHeader';
import { NoChats } from './list/NoChats';

const OPEN_AFTER_MS = 200;

/** Links and pushes may name anything. The chat service's client throws at other characters than these. */
const isValidConversation = (...names: string[]) => names.every((name) => /^[\w!-]+$/.test(name));

/** The Chat tab. Once no ban or warning stands in the way, it starts chat and opens the conversation that it was given. */
export default function ChatStackNavigator({
  route,
  navigation,
}: BottomTabScreenProps<{ Chat: Partial<Conversation> | undefined }>) {
  const { channelType, channelId } = route.params ?? {};
  const { isHost } = useGlobalContext('isHost');
  const { props, initializeChatSdk } = useChatConfig();
  const { refetch: refetchList } = useChatList();
  const { data, isFetching } = useStartupConfigurationQuery(false);
  const isFocused = useIsFocused();
  const { isForeground } = useAppState();

  const startUp = data?.transformed;
  const { renderType, isSkippable } = startUp?.screenConfig ?? {};
  const isWarning = renderType === MODAL_RENDER_TYPES.WARNING;
  const isBlocked = renderType === MODAL_RENDER_TYPES.BLOCKED || (isWarning && !isSkippable);
  const isWarningDue = isWarning && !isBlocked;
  const mayAct = isFocused && isForeground && !!startUp && !isBlocked && !isWarningDue;

  const forgetLink = useEffectEvent(() => navigation.setParams({ channelType: '', channelId: '' }));

  // Not while the server is being asked: the person may just have come back from acknowledging it.
  const blocking = isFocused && isBlocked && !isFetching ? startUp : undefined;
  useEffect(() => {
    if (!blocking) return undefined;
    forgetLink();
    return routeByOrder(() => navigateTo('StartUpActionModal', { transformedStartUpData: blocking }));
  }, [blocking]);

  const start = useEffectEvent(initializeChatSdk);
  const needsStart = mayAct && !props.owner;
  useEffect(() => {
    if (needsStart) void start();
  }, [needsStart, startUp]);

  const mayOpen = mayAct && props.isChatConfigured;
  useEffect(() => {
    if (!mayOpen || !channelType || !channelId) return undefined;
    void refetchList();
    const timer = setTimeout(() => {
      forgetLink();
      if (chatClient.userID() && isValidConversation(channelType, channelId))
        routeFromOutside(() => navigateTo(Redirect.CHAT_SCREEN, { channelType, channelId }));
    }, OPEN_AFTER_MS);
    return () => clearTimeout(timer);
  }, [mayOpen, channelType, channelId, refetchList]);

  const isHeldBack = !startUp || isBlocked;
  const mayChat = isHost || startUp?.initializeChatSdk === true;
  return (
    <>
      {!isHeldBack && mayChat && props.isChatConfigured ? (
        <OneScreenStack name="ChatList" component={ChatChannelListScreen} />
      ) : (
        <Layout>
          <ChatListHeader />
          {isHeldBack || mayChat ? <AwaitedChats isOnHold={isBlocked || isWarningDue} /> : <NoChats />}
        </Layout>
      )}
      {startUp && isWarningDue && <WarningModal data={startUp} />}
    </>
  );
}
