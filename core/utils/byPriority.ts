/** A sorted copy: the highest priority first, equal ones as they came. */
export const byPriority = <Item extends { priority?: number }>(items: readonly Item[]) =>
  [...items].sort((a, b) => (b.priority ?? 0) - (a.priority ?? 0));
