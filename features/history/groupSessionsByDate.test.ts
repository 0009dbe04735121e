import { groupSessionsByDate } from './groupSessionsByDate';

/** As the server would send this local time. */
const at = (localTime: string) => new Date(localTime).toISOString();

const today = Date.parse('2024-04-01T00:00');

test.each([
  ['nothing', [], []],
  [
    'days end at local midnight, also a month’s last',
    [at('2024-03-31T23:59'), at('2024-04-01T00:30'), at('2024-03-30T23:59')],
    ['Today: 1', 'Yesterday: 0', '30 Mar 2024: 2'],
  ],
  [
    'days go by date and not by title, rows by time, and equal times as they came',
    ['2024-03-05T10:00', '2023-12-09T08:00', '2024-03-05T18:00', '2024-03-12T08:00', '2024-03-05T10:00'].map(
      at,
    ),
    ['12 Mar 2024: 3', '5 Mar 2024: 2,0,4', '9 Dec 2023: 1'],
  ],
  [
    'today leads, also on a phone whose clock is behind',
    [at('2024-04-02T09:00'), at('2024-04-01T00:10')],
    ['Today: 1', '2 Apr 2024: 0'],
  ],
  [
    'rows without a readable time come last, untitled',
    [undefined, at('2024-03-05T10:00'), 'soon 2024', null],
    ['5 Mar 2024: 1', ': 0,2,3'],
  ],
])('%s', (_, times, expected) => {
  const sections = groupSessionsByDate(
    times.map((booked_at, id) => ({ id, booked_at })),
    today,
  );
  expect(sections.map(({ title, data }) => `${title}: ${data.map(({ id }) => id).join()}`)).toEqual(expected);
});
