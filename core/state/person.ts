let changes = 0;
let isChanging = false;

/** The signed-in person has changed in one step. Where that takes a while, use `changePerson`. */
export function notePersonChange(): void {
  changes++;
}

/**
 * Runs the work that removes one person from the device or stores another, one such work at a time. Meanwhile storage
 * is half the one's and half the other's, so whatever begins then belongs to nobody.
 */
export async function changePerson(work: () => Promise<void>): Promise<void> {
  isChanging = true;
  try {
    await work();
  } finally {
    isChanging = false;
    notePersonChange();
  }
}

/**
 * Call it before an `await`, and ask the function that it gives afterwards. An answer for somebody who has gone would
 * bring them back, or land in the next person's session. A logout is a change, and so is a login, unless it only
 * renews the same person's expired session.
 */
export function watchPerson(): () => boolean {
  const atStart = changes;
  return () => changes === atStart && !isChanging;
}
