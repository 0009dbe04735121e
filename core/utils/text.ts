import { currencySymbols } from '@/constants/currencySymbols';
import { textOf } from './values';

type MaybeText = string | null | undefined;

/** Leaves the other letters as they were typed: "AJ99 McKay". */
export const upperCaseInitials = (text: string) => text.replace(/(^|\s)\S/g, (start) => start.toUpperCase());

export function truncateText(text: MaybeText, maxLength: number, suffix = '..'): string {
  if (!text) return '';
  return text.length <= maxLength ? text : text.slice(0, maxLength) + suffix;
}

export const getCurrencySymbol = (code: MaybeText) =>
  currencySymbols[textOf(code)?.toUpperCase() ?? ''] ?? '';

export const twoDigits = (value: number) => String(value).padStart(2, '0');
