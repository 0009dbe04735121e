export { Fragment as KeyboardProvider, Fragment as WithKeyboardKit } from 'react';

export function startKeyboardKit(): void {}

export function usePauseKeyboardHandling(_isPaused: boolean): void {}
