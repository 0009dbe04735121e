import { act, renderHook } from '@testing-library/react-native';
import { RatingState } from './enums';
import { reasonsFor } from './reasons';
import type { RatingReason } from './transforms';
import { useRatingState, type RatingStateOptions } from './useRatingState';

const { UNRATED, LOW_RATING, HIGH_RATING } = RatingState;

const reasons = [1, 2].map((rating) => ({ id: rating, label: '', rating }));

function show(initialProps: RatingStateOptions) {
  const { result, rerender } = renderHook((options: RatingStateOptions) => useRatingState(options), {
    initialProps,
  });
  const rate = (rating: number) => act(() => result.current.handleRatingChange(rating));
  return { result, rerender, rate };
}

const opened = { currentRating: 0, currentRatingState: UNRATED };
const low = { currentRating: 3, currentRatingState: LOW_RATING };
const high = { currentRating: 5, currentRatingState: HIGH_RATING };

test.each<[string, RatingStateOptions, number, number, object]>([
  ['the threshold itself is low', opened, 4, 4, { rating: 4, ratingState: LOW_RATING }],
  ['more is high', opened, 5, 4, { rating: 5, ratingState: HIGH_RATING }],
  ['a threshold of 5 is never passed', opened, 5, 5, { ratingState: LOW_RATING }],
  ['other stars have other reasons', low, 2, 4, { rating: 2, ratingState: LOW_RATING, selectedReasons: [] }],
  ['a low rating may become a high one', low, 4, 3, { rating: 4, ratingState: HIGH_RATING }],
  ['a high rating is final', high, 2, 4, { rating: 5, ratingState: HIGH_RATING, selectedReasons: [7] }],
])('%s', (_, options, rating, threshold, expected) => {
  const { result, rate } = show({ ...options, threshold });
  act(() => result.current.handleReasonToggle(7));
  rate(rating);
  expect(result.current).toMatchObject(expected);
});

test('the reasons of a rating come by priority, and else as they were sent', () => {
  const reason = (id: number, priority?: number, rating = 2): RatingReason => ({
    id,
    label: '',
    rating,
    priority,
  });
  const sent = [reason(1, 1), reason(2, 3), reason(3), reason(4, 3), reason(5, 9, 1)];
  expect(reasonsFor(2, sent).map(({ id }) => id)).toEqual([2, 4, 1, 3]);
});

test('a sheet shows reasons that come after the stars, and starts afresh when it is shown again', () => {
  const onRatingStateChange = jest.fn();
  const { result, rerender, rate } = show({ onRatingStateChange, isVisible: true });

  rate(2);
  expect(result.current.reasons).toEqual([]);
  rerender({ onRatingStateChange, isVisible: true, reasons });
  expect(result.current.reasons).toEqual([reasons[1]]);
  rate(5);
  rate(1);
  expect(result.current).toMatchObject({ rating: 5, ratingState: HIGH_RATING });

  rerender({ onRatingStateChange, isVisible: false });
  expect(result.current.rating).toBe(5);
  rerender({ onRatingStateChange, isVisible: true });
  expect(result.current).toMatchObject({ rating: 0, ratingState: UNRATED });
  expect(onRatingStateChange.mock.calls).toEqual([[LOW_RATING], [HIGH_RATING], [UNRATED]]);
});
