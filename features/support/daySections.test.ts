import { groupSessionsByCreationDate, groupSessionsByDate } from './daySections';

/** As the server would send this local time. */
const at = (localTime: string) => new Date(localTime).toISOString();

const today = Date.parse('2024-04-01T00:45');

const read = (sections: { title: string; data: { id: unknown }[] }[]) =>
  sections.map(({ title, data }) => `${title}: ${data.map(({ id }) => id).join()}`);

type Row = [id: string, bookedAt: string | null, bookingDate?: string];

test.each<[string, Row[], string[]]>([
  [
    'today and yesterday by the local calendar, the latest first',
    [
      ['a', at('2024-03-31T23:59'), '31 Mar'],
      ['b', at('2024-04-01T00:10')],
      ['c', at('2024-04-01T00:30')],
    ],
    ['Today: c,b', 'Yesterday: a'],
  ],
  [
    'a row that comes twice counts once, and one without a time not at all',
    [
      ['a', at('2024-04-01T00:10')],
      ['a', at('2024-03-31T10:00')],
      ['b', null],
    ],
    ['Today: a'],
  ],
  [
    'older days go by their titles, newest first',
    [
      ['a', at('2023-12-09T10:00'), '9 Dec 2023'],
      ['b', at('2024-03-12T10:00'), 'March 12th, 2024'],
      ['c', at('2023-12-09T08:00'), '9 Dec 2023'],
      ['d', at('2024-02-01T08:00'), '2024-02-01'],
    ],
    ['March 12th, 2024: b', '2024-02-01: d', '9 Dec 2023: a,c'],
  ],
  [
    'or in the order of arrival, if one of the titles is no date',
    [
      ['a', at('2023-12-09T10:00'), '9 Dec 2023'],
      ['b', at('2024-03-12T10:00'), '12th Mar'],
    ],
    ['9 Dec 2023: a', '12th Mar: b'],
  ],
])('sessions: %s', (_, rows, expected) => {
  const sessions = rows.map(([id, bookedAt, bookingDate]) => ({ id, bookedAt, bookingDate }));
  expect(read(groupSessionsByDate(sessions, today))).toEqual(expected);
});

test('what was created on the same day of two years stands together', () => {
  const rows = ['2024-03-05T10:00', '2024-03-22T10:00', '2023-03-05T18:00', '2024-04-01T00:10'];
  const created = rows.map((time, index) => ({ id: index, createdOn: at(time) }));
  expect(read(groupSessionsByCreationDate(created, today))).toEqual([
    'Today: 3',
    '5th Mar: 0,2',
    '22nd Mar: 1',
  ]);
});
