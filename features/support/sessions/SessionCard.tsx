import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CallSupportCardType, type CodeOf } from '@/constants/enums';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { truncateText } from '@/core/utils/text';
import { RemoteImage } from '@/platform/views/RemoteImage';
import { Icon } from '@/ui/Icon';
import { Ripple } from '@/ui/Ripple';
import type { Id, SupportCallItem, SupportChatItem } from '../types';
import { UnreadDot } from '../UnreadDot';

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

/** The frame of the cards for calls and chats. One that is fixed can't be pressed. */
export function SessionCard({
  cardType,
  itemData,
  bottomRounded = false,
  info,
  timeLine,
  onPress,
}: SessionCardProps) {
  const person = personOf(itemData);
  const content = (
    <>
      {person?.thumbUrl ? (
        <View>
          <RemoteImage uri={person.thumbUrl} style={styles.picture} />
          {cardType === EXPANDABLE && itemData.ticketDetail?.isViewed === false && <UnreadDot />}
        </View>
      ) : null}
      <View style={[styles.texts, cardType !== RECENTS && styles.wide]}>
        {person?.name ? (
          <Text style={styles.name}>{truncateText(person.name, MAX_NAME_LENGTH, '...')}</Text>
        ) : null}
        {info}
        {timeLine}
      </View>
    </>
  );

  if (cardType === FIXED)
    return <View style={[styles.fixed, bottomRounded && styles.bottomRounded]}>{content}</View>;
  return (
    <Ripple style={cardType === RECENTS ? styles.recent : styles.row} onPress={onPress}>
      {content}
      <Icon name="CaretRight" weight="bold" size={16} />
    </Ripple>
  );
}

const inLine = { flexDirection: 'row', alignItems: 'center', gap: 12 } as const;

const styles = StyleSheet.create({
  recent: {
    ...inLine,
    marginRight: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: theme.colors.whiteOpacity.bordersAndButtons,
    borderRadius: 16,
  },
  row: { ...inLine, paddingVertical: 12 },
  fixed: {
    ...inLine,
    padding: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: theme.colors.whiteOpacity.cards,
  },
  bottomRounded: { borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
  picture: {
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: theme.colors.whiteOpacity.inputField,
  },
  texts: { gap: 2 },
  wide: { flex: 1 },
  name: { ...typography.title4, color: theme.colors.base.white },
});
