import { formatTimeOfDay } from '@/ui/dates';
import { Bullet, InfoLine, InfoText } from '../InfoLine';
import type { SupportCallItem } from '../items';
import { AudioGlyph, CallTypeGlyph, SwitchedCallGlyph, VideoGlyph } from './SessionGlyph';

/** When a call began, what kind it was and how long. */
export const CallTimeLine = ({ call: { bookedAt, duration, type } }: { call: SupportCallItem }) => (
  <InfoLine>
    <InfoText>{`${formatTimeOfDay(bookedAt)} • `}</InfoText>
    {typeof duration === 'object' ? (
      <>
        {duration.audio ? (
          <>
            <InfoText glyph={<AudioGlyph />}>{duration.audio}</InfoText>
            <Bullet />
          </>
        ) : null}
        {duration.video ? <InfoText glyph={<VideoGlyph />}>{duration.video}</InfoText> : null}
      </>
    ) : (
      <InfoText glyph={<CallTypeGlyph type={type} />}>{duration}</InfoText>
    )}
  </InfoLine>
);

/** The day in place of the time, and one length. */
export function ShortCallTimeLine({ call }: { call: SupportCallItem }) {
  const { bookingDate, duration, totalDuration, type } = call;
  return (
    <InfoLine>
      {bookingDate ? <InfoText>{`${bookingDate} • `}</InfoText> : null}
      {typeof duration === 'object' ? (
        <InfoText glyph={<SwitchedCallGlyph />}>{totalDuration}</InfoText>
      ) : (
        <InfoText glyph={<CallTypeGlyph type={type} />}>{duration}</InfoText>
      )}
    </InfoLine>
  );
}
