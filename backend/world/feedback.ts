import { FEEDBACK_TYPE } from '@/libs/app-rating/enums';

const ABOUT_CALLS = [
  ['Rude behaviour', 'Not listening', 'Poor sound', 'Asked for money'],
  ['Distracted', 'Poor sound', 'Call dropped', 'Hard to understand'],
  ['Little to say', 'Poor sound', 'Felt rushed'],
  ['Good listener', 'Could be warmer', 'Small sound issues'],
  ['Great listener', 'Kind', 'Fun to talk to', 'Good advice'],
];
const ABOUT_THE_APP = [
  ['It crashes', 'Calls drop', 'Payment trouble', 'Too expensive'],
  ['Calls drop', 'Slow', 'Hard to use', 'Too expensive'],
  ['Slow', 'Few listeners online', 'Too many messages'],
  ['Few listeners online', 'I miss a feature'],
  ['Easy to use', 'Good listeners'],
];

/** The reasons offered with each number of stars. In no order, as servers send them: the app sorts by priority. */
const chipsOf = (type: number, perRating: string[][]) =>
  perRating.flatMap((messages, star) =>
    messages
      .map((feedback_message, index) => ({
        id: type * 100 + star * 10 + index + 1,
        type,
        feedback_message,
        rating: star + 1,
        priority: messages.length - index,
        is_host_feedback_message: type === FEEDBACK_TYPE.BOOKING,
      }))
      .reverse(),
  );

export type Feedback = ReturnType<typeof createFeedback>;
export const createFeedback = () => ({
  /** Better app ratings are sent on to the store. */
  app_store_rating_threshold: 4,
  /** The answer to a call's rating asks for one of the app. */
  show_app_rating_modal: false,
  /** What people are thanked with. */
  message: 'Thank you, we read every rating',
  chips: [...chipsOf(FEEDBACK_TYPE.BOOKING, ABOUT_CALLS), ...chipsOf(FEEDBACK_TYPE.APP, ABOUT_THE_APP)],
});
