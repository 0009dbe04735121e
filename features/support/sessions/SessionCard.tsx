import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { colors } from '@/constants/colors';
import { CallSupportCardType, type CodeOf } from '@/constants/enums';
import { typography } from '@/constants/typography';
import { truncateText } from '@/core/utils/text';
import { PersonPicture } from '@/ui/PersonPicture';
import { CardFrame } from '../CardFrame';
import type { SupportCallItem, SupportChatItem } from '../items';
import type { Id } from '../types';

/** The props of the cards for calls and chats. */
export interface SupportCardProps<Item extends SupportCallItem | SupportChatItem> {
  cardType: CodeOf<typeof CallSupportCardType>;
  itemData: Item;
  /** Of a fixed card. */
  bottomRounded?: boolean;
  /** The list's. */
  updateItemViewedStatus?: (id: Id) => void;
}

const { RECENTS, EXPANDABLE, FIXED } = CallSupportCardType;
const LOOKS = { [RECENTS]: 'card', [EXPANDABLE]: 'row', [FIXED]: 'panel' } as const;

const MAX_NAME_LENGTH = 15;

interface SessionCardProps extends SupportCardProps<SupportCallItem | SupportChatItem> {
  /** Coins, day, ticket and gifts, as far as the layout shows them. */
  info: ReactNode;
  /** When the session was, and how long. */
  timeLine: ReactNode;
  onPress: () => void;
}

/** What the cards for calls and chats have in common. */
export function SessionCard({
  cardType,
  itemData: { name, thumbUrl, ticketDetail },
  bottomRounded,
  info,
  timeLine,
  onPress,
}: SessionCardProps) {
  return (
    <CardFrame
      look={LOOKS[cardType]}
      bottomRounded={bottomRounded}
      picture={thumbUrl ? <PersonPicture uri={thumbUrl} style={styles.picture} /> : null}
      isUnread={cardType === EXPANDABLE && ticketDetail?.isViewed === false}
      onPress={onPress}
    >
      {name ? <Text style={styles.name}>{truncateText(name, MAX_NAME_LENGTH, '...')}</Text> : null}
      {info}
      {timeLine}
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  picture: { width: 48, height: 48, borderRadius: 24, backgroundColor: colors.whiteOpacity.white10 },
  name: { ...typography.title4, color: colors.base.white },
});
