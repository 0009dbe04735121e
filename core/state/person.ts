import { createStore } from 'zustand';

const newPerson = () => ({ isLeaving: false });

/** Holds another object for every stay of a person, and for the time between two. */
export const currentPerson = createStore(newPerson);

/** The signed-in person has changed in one step. Where that takes a while, use `changePerson`. */
export const notePersonChange = () => currentPerson.setState(newPerson(), true);

/**
 * Runs the work that removes one person from the device or stores another. Meanwhile storage is half the one's and half
 * the other's, so whatever begins then belongs to nobody.
 */
export async function changePerson(work: () => Promise<void>): Promise<void> {
  currentPerson.setState({ isLeaving: true }, true);
  try {
    await work();
  } finally {
    notePersonChange();
  }
}

export const isStillHere = (person: ReturnType<typeof newPerson>) =>
  person === currentPerson.getState() && !person.isLeaving;

/**
 * Call it before an `await`, and ask the function that it gives afterwards. An answer for somebody who has gone would
 * bring them back, or land in the next person's session. A logout ends a stay, and so does a login, unless it only
 * renews the same person's expired session.
 */
export function watchPerson(): () => boolean {
  const person = currentPerson.getState();
  return () => isStillHere(person);
}
