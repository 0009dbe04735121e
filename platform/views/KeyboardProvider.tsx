export { Fragment as KeyboardProvider, Fragment as WithKeyboardKit } from 'react';

export function startKeyboardKit(): void {}
