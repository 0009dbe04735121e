import type { record } from '../dev/recorder';

/**
 * Wraps the browser half of a kit. In development builds every call is noted and tests can set its answer
 * (platform/dev/recorder.ts); in production builds the kit stays as it is, and the recorder is not bundled.
 */
export const recorded: typeof record =
  process.env.EXPO_PUBLIC_ENVIRONMENT === 'development'
    ? require('../dev/recorder').record
    : (_name, kit) => kit;

/** Stands for a method that takes a listener last: no service calls it here, but `recorder.emit` does. */
export const listens = Object.assign(() => () => {}, { listens: true });
