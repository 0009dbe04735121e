import { useStore } from 'zustand';
import { useMarkFirstScreenDrawn } from '@/core/firstScreen';
import { useIsChatEnabled } from '../../chat/ChatContext';
import type { CardActions } from '../card/cardActions';
import { WellnessBuddyCard } from '../card/WellnessBuddyCard';
import { selectCard, type FeedStore } from '../feedStore';

interface LiveCardProps {
  feed: FeedStore;
  hostId: number;
  isDualCurrencyEnabled: boolean;
  actions: CardActions;
}

/** Watches one host in the feed's store: a message about anybody else draws nothing here. */
export function LiveCard({ feed, hostId, isDualCurrencyEnabled, actions }: LiveCardProps) {
  const isChatEnabled = useIsChatEnabled();
  const item = useStore(feed, selectCard(hostId));
  const isVisible = useStore(feed, (state) => state.isClearForHints && state.visibleIds.has(hostId));
  const isChatHintTarget = useStore(feed, (state) => state.chatHintTarget === hostId);
  useMarkFirstScreenDrawn();
  if (!item) return null;

  return (
    <WellnessBuddyCard
      item={item}
      isVisible={isVisible}
      showChatCTA={item.is_chat_enabled && isChatEnabled}
      showChatFeatureHintOnMount={isChatHintTarget}
      isDualCurrencyEnabled={isDualCurrencyEnabled}
      actions={actions}
    />
  );
}
