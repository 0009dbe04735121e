import { listOf, textOf } from './values';

/** A rule from the server: its pattern says what a text must not hold. */
export interface ForbiddenPattern {
  regex?: string | null;
  error_msg?: string;
}

/** The words of the first rule whose pattern matches anywhere in the text; null when none does. */
export function refusalOf(
  rules: readonly ForbiddenPattern[] | null | undefined,
  text: string,
): string | null {
  // A missing pattern would compile to one that forbids every text.
  const broken = listOf(rules).find(
    ({ regex }) => regex && typeof regex === 'string' && matches(regex, text),
  );
  return broken ? (textOf(broken.error_msg) ?? '') : null;
}

function matches(pattern: string, text: string): boolean {
  try {
    return new RegExp(pattern, 'u').test(text);
  } catch {
    // A pattern that this engine can't compile forbids nothing; the server still has the last word.
    return false;
  }
}
