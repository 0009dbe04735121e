import { twoDigits } from '@/core/utils/text';

/** Rests at zero. There is no field for days: the hours count on. */
export function countdownText(msLeft: number): string {
  const seconds = Math.floor(Math.max(0, msLeft) / 1000);
  const minutes = Math.floor(seconds / 60);
  return `${twoDigits(Math.floor(minutes / 60))}h : ${twoDigits(minutes % 60)}m : ${twoDigits(seconds % 60)}s`;
}
