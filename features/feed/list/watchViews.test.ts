import { watchViews, type ViewReport } from './watchViews';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function watch() {
  const reports: ViewReport[] = [];
  let offset = 0;
  const views = watchViews(
    () => offset,
    (report) => reports.push(report),
  );
  return {
    pause: () => views.pause(),
    stay: (ids: number[], at: number, ms: number) => {
      offset = at;
      views.see(ids);
      jest.advanceTimersByTime(ms);
    },
    impressions: () => reports.flatMap(({ newIds, direction }) => newIds.map((id) => `${id} ${direction}`)),
  };
}

test('a host counts once each time they come into view, with the direction of the scroll', () => {
  const { stay, impressions } = watch();
  stay([1, 2], 0, 1000);
  stay([2], 100, 50);
  stay([2, 3], 250, 1000);
  stay([1, 2], 0, 1000);
  expect(impressions()).toEqual(['1 down', '2 down', '3 down', '1 up']);
});

test('the second in view must be unbroken', () => {
  const { stay, impressions } = watch();
  stay([1], 0, 400);
  stay([2], 250, 200);
  stay([1], 0, 999);
  expect(impressions()).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(impressions()).toEqual(['1 down']);
});

test('nothing counts while the list is covered, and nothing twice afterwards', () => {
  const { stay, pause, impressions } = watch();
  stay([1], 0, 1000);
  stay([1, 2], 50, 500);
  pause();
  jest.advanceTimersByTime(5000);
  expect(impressions()).toEqual(['1 down']);
  stay([1, 2], 50, 1000);
  expect(impressions()).toEqual(['1 down', '2 down']);
});
