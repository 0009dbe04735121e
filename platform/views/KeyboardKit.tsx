/** A browser handles its keyboard by itself. */
export const KeyboardKit = () => null;

export const loadKeyboardKit = (): void => {};

export function usePauseKeyboardHandling(_isPaused: boolean): void {}
