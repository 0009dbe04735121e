import { act, renderHook } from '@testing-library/react-native';
import { RatingState } from './enums';
import { reasonsFor } from './reasons';
import { nextSheetState, openedWith, type SheetState } from './ratingSheetState';
import type { RatingReason } from './transforms';
import { useRatingState, type RatingStateOptions } from './useRatingState';

const { UNRATED, LOW_RATING, HIGH_RATING } = RatingState;

const low: SheetState = {
  rating: 3,
  ratingState: LOW_RATING,
  selectedReasons: [7],
};

test.each<[string, SheetState, number, number, Partial<SheetState>]>([
  ['the threshold itself is low', openedWith(0, UNRATED), 4, 4, { rating: 4, ratingState: LOW_RATING }],
  ['more is high', openedWith(0, UNRATED), 5, 4, { rating: 5, ratingState: HIGH_RATING }],
  ['a threshold of 5 is never passed', openedWith(0, UNRATED), 5, 5, { ratingState: LOW_RATING }],
  ['other stars have other reasons', low, 2, 4, { ...low, rating: 2, selectedReasons: [] }],
  ['a low rating may become a high one', low, 4, 3, { rating: 4, ratingState: HIGH_RATING }],
  ['a high rating is final', openedWith(5, HIGH_RATING), 2, 4, openedWith(5, HIGH_RATING)],
])('%s', (_, state, rating, threshold, expected) => {
  expect(nextSheetState(state, { type: 'rated', rating, threshold })).toMatchObject(expected);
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
  const reasons = [1, 2].map((rating) => ({ id: rating, label: '', rating }));
  const onRatingStateChange = jest.fn();
  const { result, rerender } = renderHook<ReturnType<typeof useRatingState>, RatingStateOptions>(
    (options) => useRatingState({ onRatingStateChange, ...options }),
    { initialProps: { isVisible: true } },
  );
  const rate = (rating: number) => act(() => result.current.handleRatingChange(rating));

  rate(2);
  expect(result.current.reasons).toEqual([]);
  rerender({ isVisible: true, reasons });
  expect(result.current.reasons).toEqual([reasons[1]]);
  rate(5);
  rate(1);
  expect(result.current).toMatchObject({ rating: 5, ratingState: HIGH_RATING });

  rerender({ isVisible: false });
  expect(result.current.rating).toBe(5);
  rerender({ isVisible: true });
  expect(result.current).toMatchObject({ rating: 0, ratingState: UNRATED });
  expect(onRatingStateChange.mock.calls).toEqual([[LOW_RATING], [HIGH_RATING], [UNRATED]]);
});
