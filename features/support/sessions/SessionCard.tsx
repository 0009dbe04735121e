import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { CallSupportCardType, type CodeOf } from '@/constants/enums';
import { typography } from '@/constants/typography';
import { truncateText } from '@/core/utils/text';
import { PersonPicture } from '@/ui/PersonPicture';
import { CardFrame } from '../CardFrame';
import type { Id, SupportCallItem, SupportChatItem } from '../types';

type Session = SupportCallItem | SupportChatItem;

/** The props of the cards for calls and chats. */
export interface SupportCardProps<Item extends Session> {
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

export const personOf = ({ customer, expert }: Session) => customer ?? expert;

/** What a card hands to the screen that it opens. */
export const detailParams = <Item extends Session>({
  cardType,
  itemData: item,
  updateItemViewedStatus,
}: SupportCardProps<Item>) =>
  cardType === EXPANDABLE
    ? { item, source: A.CALL_SUPPORT_SCREEN, updateItemViewedStatus }
    : { item, source: A.HELP_AND_SUPPORT_SCREEN };

interface SessionCardProps extends SupportCardProps<Session> {
  /** Coins, day, ticket and gifts, as far as the layout shows them. */
  info: ReactNode;
  /** When the session was, and how long. */
  timeLine: ReactNode;
  onPress: () => void;
}

/** What the cards for calls and chats have in common. */
export function SessionCard({
  cardType,
  itemData,
  bottomRounded,
  info,
  timeLine,
  onPress,
}: SessionCardProps) {
  const { name, thumbUrl } = personOf(itemData) ?? {};
  return (
    <CardFrame
      look={LOOKS[cardType]}
      bottomRounded={bottomRounded}
      picture={thumbUrl ? <PersonPicture uri={thumbUrl} style={styles.picture} /> : null}
      isUnread={cardType === EXPANDABLE && itemData.ticketDetail?.isViewed === false}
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
