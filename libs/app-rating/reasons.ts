import type { RatingReason } from './transforms';

/** Those of exactly this rating, the most important first. */
export const reasonsFor = (rating: number, reasons: RatingReason[]) =>
  reasons.filter((reason) => reason.rating === rating).sort((a, b) => (b.priority ?? 0) - (a.priority ?? 0));

export const toggled = (selected: number[], id: number) =>
  selected.includes(id) ? selected.filter((other) => other !== id) : [...selected, id];
