let changes = 0;
let isChanging = false;
const holds = new Set<Promise<void>>();

/** Runs writes that take several steps. A logout or login waits for them, or the rest would land in the next session. */
export async function holdPerson(write: () => Promise<void>): Promise<void> {
  const writing = write();
  holds.add(writing);
  await writing.finally(() => holds.delete(writing));
}

/**
 * Runs the work that removes one person from the device or stores another, one such work at a time. Meanwhile storage
 * is half the one's and half the other's, so whatever begins then belongs to nobody.
 */
export async function changePerson(work: () => Promise<void>): Promise<void> {
  isChanging = true;
  try {
    await Promise.allSettled(holds);
    await work();
  } finally {
    isChanging = false;
    changes++;
  }
}

/**
 * Call it before an `await`, and ask the function that it gives afterwards. An answer for somebody who has gone would
 * bring them back, or land in the next person's session. A logout is a change, and so is a login, unless that person is
 * stored already.
 */
export function watchPerson(): () => boolean {
  const atStart = changes;
  return () => changes === atStart && !isChanging;
}
