const MIN_LENGTH = 15;

export const isTooShort = (description: string) => description.trim().length < MIN_LENGTH;

const isDigit = (character: string) => /\p{Nd}/u.test(character);

/** One blank is as good as five, and "noooo" says no more than "noo". Digits stay: they may be an amount. */
export const normalizeSpaces = (text: string) =>
  text
    .replace(/\s{2,}/g, ' ')
    .replace(/(.)\1{2,}/g, (run, character: string) => (isDigit(character) ? run : character + character));
