export const minutesFromNow = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
export const daysAgo = (days: number) => minutesFromNow(-days * 24 * 60);
export const bornYearsAgo = (years: number) => `01/01/${new Date().getFullYear() - years}`;

type Dated<Time extends string> = Record<Time, string> & { id: number | string };

/** For `sort`. Of the same moment, the higher number comes first, and rows with other ids stay as they stand. */
export const newestFirst =
  <Time extends string>(time: Time) =>
  (a: Dated<Time>, b: Dated<Time>) =>
    Date.parse(b[time]) - Date.parse(a[time]) || Number(b.id) - Number(a.id) || 0;

/** "12 Mar 2025" */
export const dayText = (time: string) =>
  new Date(time).toLocaleDateString('en-GB', { day: 'numeric', month: 'short', year: 'numeric' });

/** "3m 20s", as the server words it. */
export function lengthText(seconds: number) {
  const whole = Math.round(seconds);
  const parts = [whole >= 60 && `${Math.floor(whole / 60)}m`, (whole < 60 || whole % 60) && `${whole % 60}s`];
  return parts.filter(Boolean).join(' ');
}
