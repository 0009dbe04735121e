/**
 * Screen readers say a text that appears by itself, once. Spread what this gives over the view that shows it.
 *
 * Each new `occasion` is said, also with the same words; it is the text itself unless told. One that is an object is said
 * once, however often its view is mounted.
 */
export type UseSpoken = (
  text: string | false | null | undefined,
  occasion?: unknown,
) => { 'aria-live'?: 'polite' };

/** The same outside of drawing. */
export type Speak = (text: string) => void;
