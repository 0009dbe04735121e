import { formatTimeOfDay } from '@/ui/dates';
import { Bullet, InfoLine, InfoText } from '../InfoLine';
import type { SupportCallItem } from '../types';
import { AudioGlyph, CallTypeGlyph, SwitchedCallGlyph, VideoGlyph } from './SessionGlyph';

type Length = string | number | null | undefined;

const textOfLength = (length: Length) => (length ? String(length) : '');

/** When a call began, what kind it was and how long. */
export function CallTimeLine({ call: { bookedAt, duration, type } }: { call: SupportCallItem }) {
  const wasSwitched = duration !== null && typeof duration === 'object';
  return (
    <InfoLine>
      <InfoText>{`${formatTimeOfDay(bookedAt)} • `}</InfoText>
      {wasSwitched ? (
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
        <InfoText glyph={<CallTypeGlyph type={type} />}>{textOfLength(duration)}</InfoText>
      )}
    </InfoLine>
  );
}

/** The day in place of the time, and one length. */
export function ShortCallTimeLine({ call }: { call: SupportCallItem }) {
  const { bookingDate, duration, totalDuration, type } = call;
  const wasSwitched = duration !== null && typeof duration === 'object';
  return (
    <InfoLine>
      {bookingDate ? <InfoText>{`${bookingDate} • `}</InfoText> : null}
      {wasSwitched ? (
        <InfoText glyph={<SwitchedCallGlyph />}>{textOfLength(totalDuration)}</InfoText>
      ) : (
        <InfoText glyph={<CallTypeGlyph type={type} />}>{textOfLength(duration)}</InfoText>
      )}
    </InfoLine>
  );
}
