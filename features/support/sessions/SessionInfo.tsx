import { CallSupportCardType } from '@/constants/enums';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { GiftCounter } from '../../calls/gifts/GiftCounter';
import { Bullet, Coins, InfoLine, InfoText, TicketNote } from '../InfoLine';
import type { SupportCallItem, SupportChatItem } from '../items';
import type { SupportCardProps } from './SessionCard';

const { RECENTS, EXPANDABLE } = CallSupportCardType;

interface SessionInfoProps extends SupportCardProps<SupportCallItem | SupportChatItem> {
  /** For hosts, who see no coins. */
  hostsDay: string;
  /** For customers, before the coins. */
  coinsDay?: string;
  giftsCount?: number;
}

export function SessionInfo({
  cardType,
  itemData: { coins, ticketDetail },
  hostsDay,
  coinsDay,
  giftsCount = 0,
}: SessionInfoProps) {
  const { isHost } = useGlobalContext('isHost');
  return (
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
  );
}
