const MIN_LENGTH = 15;

const isDigit = (character: string) => /\p{Nd}/u.test(character);

/** One blank is as good as five, and "noooo" says no more than "noo". Digits count: they may be an amount. */
export const normalizeSpaces = (text: string) =>
  text
    .replace(/\s{2,}/g, ' ')
    .replace(/(.)\1{2,}/g, (run, character: string) => (isDigit(character) ? run : character + character));

/** Padding doesn't make it longer. It is only left out here: an order's number or an address stays as it was written. */
export const isTooShort = (description: string) => normalizeSpaces(description).trim().length < MIN_LENGTH;
