import type { Speak, UseSpoken } from './useSpoken.types';

const LIVE_REGION = { 'aria-live': 'polite' } as const;

export const useSpoken: UseSpoken = () => LIVE_REGION;

/** A browser says only what it shows. */
export const speak: Speak = () => {};
