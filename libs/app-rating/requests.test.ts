import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import {
  createDuviZovRatingConfig,
  FEEDBACK_TYPE,
  RATING_STATUS,
  TRIGGER_SOURCE,
  useFetchFeedbackChips,
  useSubmitAppRating,
  useSubmitListenerFeedback,
  type AppRatingRequest,
} from '.';

function mount<Result>(hook: () => Result) {
  const once = { retry: false, gcTime: Infinity };
  const client = new QueryClient({ defaultOptions: { queries: once, mutations: once } });
  const wrapper = (props: PropsWithChildren) => createElement(QueryClientProvider, { client, ...props });
  return renderHook(hook, { wrapper }).result;
}

const request: AppRatingRequest = {
  user: 7,
  status: RATING_STATUS.SUBMITTED,
  triggerSource: TRIGGER_SOURCE.BOOKING,
  triggerSourceEntityId: 9,
  triggerSourceEntityType: 'booking',
};

const chip = { id: 3, feedbackMessage: 'Slow', rating: 2, priority: 0, isHostFeedbackMessage: false };

test.each([
  [{ data: [{ id: 3, feedback_message: 'Slow', rating: 2, priority: null }] }, [chip], 4],
  [{ data: {}, config: { app_store_rating_threshold: 3 } }, [], 3],
  [{ data: 'odd', config: { app_store_rating_threshold: {} } }, [], 4],
  [null, [], 4],
])('the chips’ answer %j has a shape that views can rely on', async (data, feedbackChips, threshold) => {
  const client = jest.fn(async () => ({ data }));
  const chips = mount(() =>
    useFetchFeedbackChips(createDuviZovRatingConfig(client), { type: FEEDBACK_TYPE.APP }),
  );
  await waitFor(() =>
    expect(chips.current.data?.transformed).toEqual({ feedbackChips, appStoreRatingThreshold: threshold }),
  );
  expect(client.mock.calls).toEqual([[{ method: 'get', url: 'feedbacks/?type=2' }]]);
});

test.each([
  [{}, { message: '', showAppRatingModal: false, favouriteListener: null }],
  [
    { message: 'Thanks', show_app_rating_modal: true, favourite_listener: {} },
    {
      message: 'Thanks',
      showAppRatingModal: true,
      favouriteListener: { showAddToFavourite: false, expertName: '' },
    },
  ],
])('a call’s rating is answered with %j', async (data, transformed) => {
  const client = jest.fn(async () => ({ data }));
  const rating = mount(() => useSubmitListenerFeedback(createDuviZovRatingConfig(client)));
  const feedback = { ...request, booking: 9, rating: 2, feedbackMessageIds: [3], otherText: '' };
  await act(() => rating.current.submitListenerFeedbackAsync(feedback));
  await waitFor(() => expect(rating.current.data).toEqual({ raw: data, transformed }));
  expect(client.mock.calls).toMatchObject([
    [
      {
        method: 'post',
        url: 'bookings/feedback/',
        data: { feedback_message_ids: [3], trigger_source_entity_id: 9 },
      },
    ],
  ]);
});

test('a failed request leaves its message on the console, and not its headers', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const failure = Object.assign(new Error('Network Error'), { config: { headers: { token: 'secret' } } });
  const rating = mount(() => useSubmitAppRating(createDuviZovRatingConfig(() => Promise.reject(failure))));
  act(() => rating.current.submitAppRating(request));
  await waitFor(() => expect(rating.current.error).toBe(''));
  expect(log.mock.calls).toEqual([['Failed to submit app rating:', 'Network Error']]);
  log.mockRestore();
});
