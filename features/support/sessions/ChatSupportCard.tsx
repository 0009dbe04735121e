import { CallSupportCardType } from '@/constants/enums';
import { navigateTo } from '@/core/navigation/navigationService';
import { formatDayAndMonth, formatTimeOfDay } from '@/ui/dates';
import { InfoLine, InfoText } from '../InfoLine';
import type { SupportChatItem } from '../items';
import { SessionCard, type SupportCardProps } from './SessionCard';
import { SessionGlyph } from './SessionGlyph';

/** The chat's counterpart of `CallSupportCard`. */
export function ChatSupportCard(props: SupportCardProps<SupportChatItem>) {
  const { cardType, itemData: item, updateItemViewedStatus } = props;
  const { bookedAt, totalMessages } = item;
  const unit = totalMessages === 1 ? ' message' : ' messages';
  return (
    <SessionCard
      {...props}
      hostsDay={formatDayAndMonth(bookedAt)}
      timeLine={
        bookedAt ? (
          <InfoLine>
            <InfoText>{`${formatTimeOfDay(bookedAt)} • `}</InfoText>
            <InfoText glyph={<SessionGlyph name="ChatText" />}>
              {`${totalMessages}${cardType === CallSupportCardType.RECENTS ? '' : unit}`}
            </InfoText>
          </InfoLine>
        ) : null
      }
      onPress={() => navigateTo('ChatFormDetailsScreen', { item, updateItemViewedStatus })}
    />
  );
}
