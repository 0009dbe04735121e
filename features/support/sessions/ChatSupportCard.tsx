import { CallSupportCardType } from '@/constants/enums';
import { navigateTo } from '@/core/navigation/navigationService';
import { formatDayAndMonth, formatTimeOfDay } from '@/ui/dates';
import { InfoLine, InfoText } from '../InfoLine';
import type { SupportChatItem } from '../types';
import { detailParams, SessionCard, type SupportCardProps } from './SessionCard';
import { SessionGlyph } from './SessionGlyph';
import { SessionInfo } from './SessionInfo';

/** The chat's counterpart of `CallSupportCard`. */
export function ChatSupportCard(props: SupportCardProps<SupportChatItem>) {
  const { startedAt, bookedAt, totalMessages } = props.itemData;
  const count = totalMessages ?? 0;
  const unit = count === 1 ? ' message' : ' messages';
  const isShort = props.cardType === CallSupportCardType.RECENTS;
  return (
    <SessionCard
      {...props}
      info={<SessionInfo {...props} hostsDay={formatDayAndMonth(bookedAt)} />}
      timeLine={
        startedAt ? (
          <InfoLine>
            <InfoText>{`${formatTimeOfDay(startedAt)} • `}</InfoText>
            <InfoText glyph={<SessionGlyph name="ChatText" />}>
              {isShort ? String(count) : `${count}${unit}`}
            </InfoText>
          </InfoLine>
        ) : null
      }
      onPress={() => navigateTo('ChatFormDetailsScreen', detailParams(props))}
    />
  );
}
