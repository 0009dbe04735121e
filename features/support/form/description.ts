const MIN_LENGTH = 15;

const isDigit = (character: string) => /\p{Nd}/u.test(character);

/** A run of blanks becomes one blank, and a run of equal letters two. Digits stay: they may be an amount. */
export const normalizeSpaces = (text: string) =>
  text
    .replace(/\s{2,}/g, ' ')
    .replace(/(.)\1{2,}/g, (run, character: string) => (isDigit(character) ? run : character + character));

/** Padding doesn't count. It is only measured without: support gets the text as it was written. */
export const isTooShort = (description: string) => normalizeSpaces(description).trim().length < MIN_LENGTH;
