import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { colors } from '@/constants/colors';
import { CallSupportCardType, type CodeOf } from '@/constants/enums';
import { typography } from '@/constants/typography';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { truncateText } from '@/core/utils/text';
import { PersonPicture } from '@/ui/PersonPicture';
import { GiftCounter } from '../../calls/gifts/GiftCounter';
import { CardFrame } from '../CardFrame';
import { Bullet, Coins, InfoLine, InfoText, TicketNote } from '../InfoLine';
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
  /** For hosts, who see no coins. */
  hostsDay?: string;
  /** For customers, before the coins. */
  coinsDay?: string;
  giftsCount?: number;
  /** When the session was, and how long. */
  timeLine: ReactNode;
  onPress: () => void;
}

/** What the cards for calls and chats have in common. */
export function SessionCard({
  cardType,
  itemData: { name, thumbUrl, coins, ticketDetail },
  bottomRounded,
  hostsDay,
  coinsDay,
  giftsCount = 0,
  timeLine,
  onPress,
}: SessionCardProps) {
  const { isHost } = useGlobalContext('isHost');
  return (
    <CardFrame
      look={LOOKS[cardType]}
      bottomRounded={bottomRounded}
      picture={thumbUrl ? <PersonPicture uri={thumbUrl} style={styles.picture} /> : null}
      isUnread={cardType === EXPANDABLE && ticketDetail?.isViewed === false}
      onPress={onPress}
    >
      {name ? <Text style={styles.name}>{truncateText(name, MAX_NAME_LENGTH, '...')}</Text> : null}
      {(cardType !== RECENTS || hostsDay) && (
        <InfoLine>
          {!isHost && cardType !== RECENTS && coins > 0 ? (
            <>
              {coinsDay ? <InfoText>{`${coinsDay}  • `}</InfoText> : null}
              <Coins count={coins} />
            </>
          ) : null}
          {isHost && hostsDay ? <InfoText>{hostsDay}</InfoText> : null}
          {cardType === EXPANDABLE && ticketDetail ? <TicketNote {...ticketDetail} /> : null}
          {giftsCount > 0 ? (
            <>
              <Bullet />
              <GiftCounter giftsCount={giftsCount} />
            </>
          ) : null}
        </InfoLine>
      )}
      {timeLine}
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  picture: { width: 48, height: 48, borderRadius: 24, backgroundColor: colors.whiteOpacity.white10 },
  name: { ...typography.title4, color: colors.base.white },
});
