/** The server's rules for profile fields, as received. Any of them may be missing. */
export interface ProfileConfig {
  isUsernameEditable?: boolean;
  /** A pattern says what is forbidden. */
  validations?: { type: string; config?: { regex: string; error_msg?: string }[] }[];
  /** Lines of advice under a field. */
  rules?: { type: string; rule: string }[];
  interests?: { max?: number };
}

const DEFAULT_MAX_INTERESTS = 4;

export const maxInterestsOf = (config: ProfileConfig | undefined) =>
  config?.interests?.max || DEFAULT_MAX_INTERESTS;

export function ruleLinesOf(config: ProfileConfig | undefined, kind: 'username' | 'interests'): string[] {
  if (!Array.isArray(config?.rules)) return [];
  return config.rules.filter(({ type }) => type === kind).map(({ rule }) => rule);
}

/** The first pattern that matches anywhere in the text refuses it. Length is the caller's matter. */
export function checkPatterns(
  config: ProfileConfig | undefined,
  kind: 'username' | 'aboutYou',
  text: string,
): { isValid: boolean; errorMessage: string } {
  const patterns = config?.validations?.find(({ type }) => type === kind)?.config;
  const broken = patterns?.find(({ regex }) => matches(regex, text));
  return { isValid: !broken, errorMessage: broken?.error_msg ?? '' };
}

function matches(pattern: string, text: string): boolean {
  try {
    return new RegExp(pattern, 'u').test(text);
  } catch {
    // A pattern that this engine can't compile forbids nothing; the server still has the last word.
    return false;
  }
}
