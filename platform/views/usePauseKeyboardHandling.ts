/** A browser handles its keyboard by itself. */
export function usePauseKeyboardHandling(_isPaused: boolean): void {}
