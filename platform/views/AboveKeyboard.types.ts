import type { ReactNode } from 'react';

export interface AboveKeyboardProps {
  enabled: boolean;
  /** On phones: use React Native's own keyboard-avoiding view instead of keyboard-controller's. */
  usesBuiltInView?: boolean;
  /** Only the built-in view asks. */
  isKeyboardOpen?: boolean;
  children: ReactNode;
}
