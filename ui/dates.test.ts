import {
  formatDayMonthYear,
  convertTimestampToSeconds,
  formatDateTimeWithSuffix,
  formatDateWithFullMonthAndTime,
  formatDateWithSuffix,
  getDaySuffix,
  getTimeFromSeconds,
  handleCountdownOrDate,
  readTime,
} from './dates';

/** As the server would send this local time. */
const sent = (localTime: string) => new Date(localTime).toISOString();

test.each([
  [0, '00:00'],
  [125, '02:05'],
  [3599, '59:59'],
  [3600, '01:00:00'],
  [3725, '01:02:05'],
  [360_000, '100:00:00'],
])('%i seconds read %s', (seconds, text) => expect(getTimeFromSeconds(seconds)).toBe(text));

test.each([
  ['st', [1, 21, 31]],
  ['nd', [2, 22]],
  ['rd', [3, 23]],
  ['th', [0, 4, 11, 12, 13, 20, 24, 30]],
])('"%s" follows the days %j', (suffix, days) =>
  expect(days.map(getDaySuffix)).toEqual(days.map(() => suffix)),
);

test.each([
  [sent('2031-01-01T21:05'), '09:05 PM, Jan 1st', '1st Jan', '1st January, 9:05 PM', '1st January'],
  [sent('2031-09-22T12:00'), '12:00 PM, Sep 22nd', '22nd Sep', '22nd September, 12:00 PM', '22nd September'],
  ['2031-12-13', '12:00 AM, Dec 13th', '13th Dec', '13th December, 12:00 AM', '13th December'],
  ['', '', '', '', ''],
  ['ticket 5', '', '', '', ''],
  ['ticket 2024', '', '', '', ''],
  [new Date('2031-05-03T09:05').toUTCString(), '09:05 AM, May 3rd', '3rd May', '3rd May, 9:05 AM', '3rd May'],
  ['2031-13-45T10:00:00Z', '', '', '', ''],
  [null, '', '', '', ''],
])('the date forms of %j', (time, timeFirst, short, long, longWithoutTime) => {
  expect(formatDateTimeWithSuffix(time)).toBe(timeFirst);
  expect(formatDateWithSuffix(time)).toBe(short);
  expect(formatDateWithFullMonthAndTime(time)).toBe(long);
  expect(formatDateWithFullMonthAndTime(time, false)).toBe(longWithoutTime);
});

test.each(['0000-00-00 00:00:00', '2031-13-45T10:00:00Z'])('%s is no day on phones either', (time) => {
  // Their engine turns both into another one.
  const otherDay = new Date();
  const spy = jest.spyOn(globalThis, 'Date').mockImplementation(() => otherDay);
  const read = readTime(time);
  spy.mockRestore();
  expect(read).toBeNull();
});

describe('counting down', () => {
  const now = new Date('2030-12-31T21:05').getTime();
  beforeEach(() => jest.useFakeTimers({ now }));
  afterEach(() => jest.useRealTimers());

  test.each([
    [86_400_000, 86_400, 'Jan 1st at 9:05 PM'],
    [86_399_999, 86_399, '23hr\u00A0:\u00A059m\u00A0:\u00A059s'],
    [65_000, 65, '00hr\u00A0:\u00A001m\u00A0:\u00A005s'],
    [-500, 0, '00hr\u00A0:\u00A000m\u00A0:\u00A000s'],
    [-2500, -2, '00hr\u00A0:\u00A000m\u00A0:\u00A000s'],
  ])('%i ms ahead', (ahead, seconds, text) => {
    expect(convertTimestampToSeconds(now + ahead)).toBe(seconds);
    expect(handleCountdownOrDate(new Date(now + ahead).toISOString())).toBe(text);
  });

  test('a ban without an end has no countdown', () => {
    expect(convertTimestampToSeconds('')).toBe(0);
    expect(handleCountdownOrDate('')).toBe('');
  });
});

test.each([
  ['7/3/1995', '07 Mar 1995'],
  ['29/02/2000', '29 Feb 2000'],
  ['29/02/2001', ''],
  ['01/13/2001', ''],
  ['1995-03-07', ''],
])('the day "%s" is shown as "%s"', (text, shown) => expect(formatDayMonthYear(text)).toBe(shown));
