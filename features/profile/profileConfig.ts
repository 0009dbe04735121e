import { refusalOf, type ForbiddenPattern } from '@/core/utils/forbiddenPatterns';
import { listOf, textOf } from '@/core/utils/values';

/** The server's rules for profile fields, as received. Any of them may be missing. */
export interface ProfileConfig {
  isUsernameEditable?: boolean;
  /** A pattern says what is forbidden. */
  validations?: { type: string; config?: ForbiddenPattern[] }[];
  /** Lines of advice under a field. */
  rules?: { type: string; rule: string }[];
  interests?: { max?: number };
}

const DEFAULT_MAX_INTERESTS = 4;

export const maxInterestsOf = (config: ProfileConfig | undefined) =>
  config?.interests?.max || DEFAULT_MAX_INTERESTS;

export function ruleLinesOf(config: ProfileConfig | undefined, kind: 'username' | 'interests'): string[] {
  return listOf(config?.rules).flatMap(({ type, rule }) => (type === kind && textOf(rule)) || []);
}

/** The first pattern that matches anywhere in the text refuses it. Length is the caller's matter. */
export function checkPatterns(
  config: ProfileConfig | undefined,
  kind: 'username' | 'aboutYou',
  text: string,
): { isValid: boolean; errorMessage: string } {
  const patterns = listOf(config?.validations).find(({ type }) => type === kind)?.config;
  const refusal = refusalOf(patterns, text);
  return { isValid: refusal === null, errorMessage: refusal ?? '' };
}
