/** What a therapist has beyond a host. */
export interface Practice {
  designation: keyof typeof designations;
  /** In years. */
  experience: number;
  education: string;
  specializations: string[];
  licence: string | null;
  /** One session's length and its price in coins. */
  minutes: number;
  coins: number;
}

export const designations = {
  'Counselling Psychologist':
    'Holds a master’s degree in psychology, and helps with stress, relationships and the turns that life takes.',
  'Clinical Psychologist':
    'Trained in hospitals to assess and treat conditions such as anxiety, depression and trauma.',
  Psychotherapist: 'Works with you, through talk, on the patterns behind your thoughts and feelings.',
};

/** One therapy session, or the attempt at one. */
export interface Appointment {
  id: number;
  /** Profile ids, as in `world.people`. */
  customerId: number;
  therapistId: number;
  /** Codes of `BOOKING_STATUS` and `BOOKING_ENDED_BY`. */
  status: number;
  ended_by: number | null;
  created_on: string;
  ended_on: string | null;
  /** The booked minutes, and their price: charged once, when the therapist accepts. */
  duration: number;
  coins: number;
}

const question = (id: number, title: string, option_selection_limit: number, options: string[]) => ({
  id,
  title,
  option_selection_limit,
  options: options.map((option, index) => ({ id: id * 10 + index + 1, title: option })),
});

/** What a customer is asked before a therapist is matched. */
export type Questionnaire = ReturnType<typeof createQuestionnaire>;
export const createQuestionnaire = () => ({
  questions: [
    question(1, 'Have you been to therapy before?', 1, [
      'No, this is my first time',
      'Yes, some time ago',
      'Yes, I still go',
    ]),
    question(2, 'What would you like help with?', 3, [
      'Anxiety',
      'Low mood',
      'Relationships',
      'Work or studies',
      'Sleep',
      'Loss and grief',
    ]),
    question(3, 'Who would you feel most at ease with?', 1, ['A woman', 'A man', 'Either is fine']),
  ],
  /** How often it has been answered. */
  answers: 0,
});
