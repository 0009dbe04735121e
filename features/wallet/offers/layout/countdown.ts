const twoDigits = (count: number) => String(Math.floor(count)).padStart(2, '0');

/** Rests at zero. There is no field for days: the hours count on. */
export function countdownText(msLeft: number): string {
  const seconds = Math.max(0, msLeft) / 1000;
  return `${twoDigits(seconds / 3600)}h : ${twoDigits((seconds / 60) % 60)}m : ${twoDigits(seconds % 60)}s`;
}
