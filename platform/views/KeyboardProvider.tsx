export { Fragment as KeyboardProvider } from 'react';

/** A browser handles its keyboard by itself. */
export function usePauseKeyboardHandling(_isPaused: boolean): void {}
