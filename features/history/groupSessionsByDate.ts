import { formatDay, readTime } from '@/ui/dates';

export interface DaySection<Row> {
  key: string;
  /** Empty for the rows whose day is unknown. */
  title: string;
  data: Row[];
}

/** Today, yesterday, the other days newest first, and last the rows without a readable time. */
export function groupSessionsByDate<Row extends { booked_at?: string | null }>(
  rows: readonly Row[],
  today: number,
): DaySection<Row>[] {
  const now = new Date(today);
  // By the calendar: a day on which the clocks change has no 24 hours.
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1);
  const days = new Map<string, DaySection<Row>>([
    [formatDay(now), { key: formatDay(now), title: 'Today', data: [] }],
    [formatDay(yesterday), { key: formatDay(yesterday), title: 'Yesterday', data: [] }],
  ]);

  const timed = rows.map((row) => ({ row, time: readTime(row.booked_at)?.getTime() ?? -Number.MAX_VALUE }));
  for (const { row } of timed.sort((a, b) => b.time - a.time)) {
    const day = formatDay(row.booked_at);
    if (!days.has(day)) days.set(day, { key: day || 'undated', title: day, data: [] });
    days.get(day)!.data.push(row);
  }
  return [...days.values()].filter(({ data }) => data.length > 0);
}
