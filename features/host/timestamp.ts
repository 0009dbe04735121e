import { serverNow } from '@/core/serverClock';
import { twoDigits } from '@/core/utils/text';

/** The server's time in our zone, as it writes times: "2024-03-05T09:07:02.045000+05:30". */
export function getCurrentTimestampWithMicroSec(): string {
  const now = new Date(serverNow());
  const minutesAhead = -now.getTimezoneOffset();
  const localTime = new Date(now.getTime() + minutesAhead * 60_000).toISOString().replace('Z', '000');
  const offset = Math.abs(minutesAhead);
  return `${localTime}${minutesAhead < 0 ? '-' : '+'}${twoDigits(Math.floor(offset / 60))}:${twoDigits(offset % 60)}`;
}
