/** What must hold on phones. Unlike times, these figures hardly differ from run to run, so a missed goal is a failure. */
export const PHONE_GOALS = {
  phoneStart: 1.6,
  phoneSignedIn: 2.2,
  feedAsked: 0.1,
  back: 1.5,
  messageGrowth: 1.2,
};

export type PhoneFigure = keyof typeof PHONE_GOALS;
