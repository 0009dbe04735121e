import { truncateText } from '@/core/utils/text';
import { formatTimeOfDay } from '@/ui/dates';
import { InfoLine, InfoText } from '../InfoLine';
import type { SupportCallItem } from '../types';
import { CallTypeGlyph, SessionGlyph } from './SessionGlyph';

const textOfLength = (length: string | number | null | undefined) => (length ? String(length) : '');
const shortened = (length: string | number | null | undefined) => truncateText(textOfLength(length), 2);

/** When a call began, what kind it was and how long. */
export function CallTimeLine({ call }: { call: SupportCallItem }) {
  const { bookedAt, duration, type } = call;
  const time = <InfoText>{`${formatTimeOfDay(bookedAt)} • `}</InfoText>;

  if (duration && typeof duration === 'object') {
    const { audio, video } = duration;
    return (
      <InfoLine>
        {time}
        {audio ? (
          <>
            <SessionGlyph name="Phone" />
            <InfoText>{audio}</InfoText>
            <InfoText>•</InfoText>
          </>
        ) : null}
        {video ? (
          <>
            <SessionGlyph name="VideoCamera" />
            <InfoText>{video}</InfoText>
          </>
        ) : null}
      </InfoLine>
    );
  }
  return (
    <InfoLine>
      {time}
      <CallTypeGlyph type={type} />
      <InfoText>{textOfLength(duration)}</InfoText>
    </InfoLine>
  );
}

/** The day in place of the time, and lengths cut to fit. */
export function ShortCallTimeLine({ call }: { call: SupportCallItem }) {
  const { bookingDate, duration, totalDuration, type } = call;
  const wasSwitched = duration !== null && typeof duration === 'object';
  return (
    <InfoLine>
      {bookingDate ? <InfoText>{`${bookingDate} • `}</InfoText> : null}
      {wasSwitched ? (
        <>
          <SessionGlyph name="Phone" />
          <SessionGlyph name="CaretDoubleRight" size={8} />
          <SessionGlyph name="VideoCamera" />
        </>
      ) : (
        <CallTypeGlyph type={type} />
      )}
      <InfoText>{shortened(wasSwitched ? totalDuration : duration)}</InfoText>
    </InfoLine>
  );
}
