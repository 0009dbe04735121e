import type { Person, World } from './types';

type Listener = (one: Person, other: Person) => void;

// Beside the world, so that they outlast a reset.
const listeners = new WeakMap<World, Listener[]>();

/** Hears of every block and unblock, once it holds. */
export function onBlockChange(world: World, listener: Listener): void {
  listeners.set(world, [...(listeners.get(world) ?? []), listener]);
}

const hasBlocked = ({ blocks }: World, one: Person, other: Person) =>
  blocks.some(({ by, of }) => by === one.id && of === other.id);

/** `is_blocked` as `me` is told it: 0 if I blocked the other, 1 if the other blocked me, else -1. */
export const blockedStatus = (world: World, me: Person, other: Person): -1 | 0 | 1 =>
  hasBlocked(world, me, other) ? 0 : hasBlocked(world, other, me) ? 1 : -1;

export function setBlocked(world: World, me: Person, other: Person, isBlocked: boolean): void {
  if (hasBlocked(world, me, other) === isBlocked) return;
  world.blocks = isBlocked
    ? [{ by: me.id, of: other.id }, ...world.blocks]
    : world.blocks.filter(({ by, of }) => by !== me.id || of !== other.id);
  for (const listener of listeners.get(world) ?? []) listener(me, other);
}
