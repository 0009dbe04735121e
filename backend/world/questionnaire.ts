/** What a customer is asked before a therapist is matched. */
export interface Questionnaire {
  questions: {
    id: number;
    title: string;
    option_selection_limit: number;
    options: { id: number; title: string }[];
  }[];
  /** As they were sent. */
  responses: { id: number; personId: number; answers: unknown[] }[];
}

const question = (id: number, title: string, option_selection_limit: number, options: string[]) => ({
  id,
  title,
  option_selection_limit,
  options: options.map((option, index) => ({ id: id * 10 + index + 1, title: option })),
});

export const createQuestionnaire = (): Questionnaire => ({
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
  responses: [],
});
