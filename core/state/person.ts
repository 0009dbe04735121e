let changes = 0;

/** Said by the logout, and so also before somebody else's login is stored. */
export function notePersonChange(): void {
  changes++;
}

/**
 * Call it before an `await`, and ask the function that it gives afterwards. An answer for somebody who has gone would
 * bring them back, or land in the next person's session.
 */
export function watchPerson(): () => boolean {
  const atStart = changes;
  return () => changes === atStart;
}
