import { numberOf } from '@/core/utils/values';

const SHORTEST_RING_MS = 5000;
const USUAL_RING_MS = 15_000;

/** How long a side rings, given what the booking asks for it. */
export function ringTime(asked: unknown): number {
  const ms = numberOf(asked) ?? 0;
  return ms > SHORTEST_RING_MS ? ms : USUAL_RING_MS;
}
