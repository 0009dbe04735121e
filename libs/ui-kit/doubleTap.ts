/** The second tap of a double comes no later. */
export const DOUBLE_TAP_MS = 400;
