import { CallSupportCardType } from '@/constants/enums';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { GiftCounter } from '../../calls/gifts/GiftCounter';
import { Bullet, Coins, InfoLine, InfoText, TicketNote } from '../InfoLine';
import type { SupportCallItem, SupportChatItem } from '../types';
import type { SupportCardProps } from './SessionCard';

const { RECENTS, EXPANDABLE } = CallSupportCardType;

interface SessionInfoProps extends SupportCardProps<SupportCallItem | SupportChatItem> {
  /** For hosts, who see no coins. */
  hostsDay: string;
  /** For customers, before the coins. */
  coinsDay?: string;
  giftsCount?: number | null;
}

export function SessionInfo({ cardType, itemData, hostsDay, coinsDay, giftsCount }: SessionInfoProps) {
  const { isHost } = useGlobalContext('isHost');
  const { coins, ticketDetail } = itemData;
  return (
    <InfoLine>
      {!isHost && cardType !== RECENTS && coins && coins > 0 ? (
        <>
          {coinsDay ? <InfoText>{`${coinsDay}  • `}</InfoText> : null}
          <Coins count={coins} />
        </>
      ) : null}
      {isHost && hostsDay ? <InfoText>{hostsDay}</InfoText> : null}
      {cardType === EXPANDABLE && ticketDetail ? <TicketNote {...ticketDetail} /> : null}
      {giftsCount && giftsCount > 0 ? (
        <>
          <Bullet />
          <GiftCounter giftsCount={giftsCount} />
        </>
      ) : null}
    </InfoLine>
  );
}
