import { daysAgo, formatDateWithSuffix, NEAR_DAYS, readDay, readTime } from '@/ui/dates';
import type { Id } from './types';

export interface DaySection<Row> {
  title: string;
  data: Row[];
}

/** Newest day first if every title denotes a day, else in the order of arrival. */
function inOrder<Row>(older: DaySection<Row>[]): DaySection<Row>[] {
  const dated = older.map((section) => ({ section, time: readDay(section.title)?.getTime() }));
  if (dated.some(({ time }) => time === undefined)) return older;
  return dated.sort((a, b) => b.time! - a.time!).map(({ section }) => section);
}

/** Leaves out rows without a time, and repeated ones. */
function groupByDay<Row extends { id: Id | null }>(
  rows: readonly Row[],
  today: number,
  dayOf: (row: Row) => [time: string | null, title: string | null | undefined],
): DaySection<Row>[] {
  const seen = new Set<Id | null>();
  const sections = new Map<string, DaySection<Row>>(NEAR_DAYS.map((title) => [title, { title, data: [] }]));
  const millis = new Map<Row, number>();

  for (const row of rows) {
    const [time, dayTitle] = dayOf(row);
    if (!time || seen.has(row.id)) continue;
    seen.add(row.id);
    const date = readTime(time);
    millis.set(row, date?.getTime() ?? 0);
    const title = (date && NEAR_DAYS[daysAgo(date, today)]) ?? dayTitle ?? '';
    if (!sections.has(title)) sections.set(title, { title, data: [] });
    sections.get(title)!.data.push(row);
  }

  const [todays, yesterdays, ...older] = sections.values();
  return [todays!, yesterdays!, ...inOrder(older)]
    .filter(({ data }) => data.length > 0)
    .map(({ title, data }) => ({ title, data: data.sort((a, b) => millis.get(b)! - millis.get(a)!) }));
}

interface BookedRow {
  id: Id | null;
  bookedAt: string | null;
  bookingDate?: string | null;
}

/** Older days under the server's own text for them. */
export const groupSessionsByDate = <Row extends BookedRow>(rows: readonly Row[], today: number) =>
  groupByDay(rows, today, ({ bookedAt, bookingDate }) => [bookedAt, bookingDate]);

/** Older days as "5th Mar", whatever the year. */
export const groupSessionsByCreationDate = <Row extends { id: Id | null; createdOn: string | null }>(
  rows: readonly Row[],
  today: number,
) => groupByDay(rows, today, ({ createdOn }) => [createdOn, formatDateWithSuffix(createdOn)]);
