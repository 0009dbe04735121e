import { daysAgo, formatDay, NEAR_DAYS, readTime } from '@/ui/dates';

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
  const days = new Map<string, DaySection<Row>>(
    NEAR_DAYS.map((title) => [title, { key: title, title, data: [] }]),
  );
  const dated = rows.map((row) => ({ row, date: readTime(row.booked_at) }));
  const timeOf = ({ date }: { date: Date | null }) => date?.getTime() ?? -Number.MAX_VALUE;
  for (const { row, date } of dated.sort((a, b) => timeOf(b) - timeOf(a))) {
    const title = (date && NEAR_DAYS[daysAgo(date, today)]) ?? formatDay(date);
    if (!days.has(title)) days.set(title, { key: title || 'undated', title, data: [] });
    days.get(title)!.data.push(row);
  }
  return [...days.values()].filter(({ data }) => data.length > 0);
}
