/** By how many milliseconds the server's clock is ahead of this phone's. */
let lead: number | undefined;

/**
 * Learns from an answer's `Date` header, which drops the fraction of the second. The server wrote it between the
 * request's start and now, so each answer leaves a range for the lead. If the known lead lies outside, as after somebody has
 * set the phone's clock, the lowest takes its place: then nothing is over here before it is over at the server.
 */
export function noteServerTime(dateHeader: unknown, requestedAt: number): void {
  const written = Date.parse(String(dateHeader));
  if (Number.isNaN(written)) return;
  const least = written - Date.now();
  const most = written + 1000 - requestedAt;
  if (lead === undefined || lead < least || lead > most) lead = least;
}

/** For all time that counts for both sides, such as the end of a ban, a session or an offer: phones' clocks are off. */
export const serverNow = () => Date.now() + (lead ?? 0);
