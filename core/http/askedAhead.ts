import { watchPerson } from '../state/person';

/** An answer that is asked for before anything is drawn. Whoever needs it first takes it, unless the person has changed. */
export function createAskedAhead<Answer>() {
  let asked: { answer: Promise<Answer>; isSamePerson: () => boolean } | undefined;
  return {
    ask(answer: Promise<Answer>) {
      asked = { answer, isSamePerson: watchPerson() };
      answer.catch(() => {}); // whoever takes the answer hears of it
    },
    take() {
      const taken = asked;
      asked = undefined;
      return taken?.isSamePerson() ? taken.answer : undefined;
    },
  };
}
