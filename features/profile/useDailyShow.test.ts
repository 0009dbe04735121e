import { act, renderHook } from '@testing-library/react-native';
import { GlobalProvider } from '@/core/state/GlobalContext';
import { resetAllGlobalState, setGlobalValues } from '@/core/state/globalValues';
import { fetchDataWithoutParse, saveData } from '@/core/storage/storage';
import { useDailyShow } from './useDailyShow';

const COUNT = 'daily_show_count_home';
const DATE = 'last_show_date_home';
const localTime = (day: number, hour: number, minute = 0) => new Date(2025, 4, day, hour, minute);

beforeEach(() => {
  jest.useFakeTimers({ now: localTime(2, 12) });
  resetAllGlobalState();
});
afterEach(() => jest.useRealTimers());

async function mount(maxCount: number, enabled = true, active = true) {
  const { result, rerender } = renderHook(
    (props: { enabled: boolean }) => useDailyShow('home', maxCount, props.enabled, active),
    { wrapper: GlobalProvider, initialProps: { enabled } },
  );
  const settle = () => act(() => jest.advanceTimersByTimeAsync(0));
  await settle();
  async function leaveAndReturn() {
    rerender({ enabled: false });
    rerender({ enabled: true });
    await settle();
  }
  return { hook: result, leaveAndReturn };
}

test.each([
  ['nothing is stored', null, null, true, '0'],
  ['the limit was reached just before local midnight', localTime(1, 23, 59).toISOString(), '5', true, '0'],
  ['the limit was reached just after local midnight', localTime(2, 0, 1).toISOString(), '2', false, '2'],
  ['today has a showing left', localTime(2, 9).toISOString(), '1', true, '1'],
  ['the date is unreadable', 'soon', '5', true, '0'],
  ['the count is unreadable', localTime(2, 9).toISOString(), 'many', false, 'many'],
])('when %s', async (_, date, count, shouldShow, countAfter) => {
  await saveData(DATE, date);
  await saveData(COUNT, count);
  const { hook } = await mount(2);
  expect(hook.current.shouldShow).toBe(shouldShow);
  expect(await fetchDataWithoutParse(COUNT)).toBe(countAfter);
});

test('only counted showings use up the day, and the next day starts anew', async () => {
  await mount(2);
  const { hook, leaveAndReturn } = await mount(2);
  await act(hook.current.incrementAndHide);
  expect(hook.current.shouldShow).toBe(true);
  await act(hook.current.incrementAndHide);
  expect(hook.current.shouldShow).toBe(false);

  jest.setSystemTime(localTime(3, 0, 1));
  await leaveAndReturn();
  expect(hook.current.shouldShow).toBe(true);
});

test.each([
  ['not active', true, false, false],
  ['not enabled', false, true, false],
  ['a username is chosen', true, true, true],
])('%s: the answer is no, and storage is left alone', async (_, enabled, active, hasUsername) => {
  setGlobalValues({ isProfileUsernameUpdate: hasUsername });
  const { hook } = await mount(1, enabled, active);
  expect(hook.current.shouldShow).toBe(false);
  expect(await fetchDataWithoutParse(DATE)).toBeNull();
});

test('a count that ends after the username was chosen does not bring the pop-up back', async () => {
  const { hook } = await mount(3);
  const counting = hook.current.incrementAndHide();
  act(() => setGlobalValues({ isProfileUsernameUpdate: true }));
  await act(() => counting);
  expect(hook.current.shouldShow).toBe(false);
});
