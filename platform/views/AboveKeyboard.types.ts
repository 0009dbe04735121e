import type { ReactNode } from 'react';

export interface AboveKeyboardProps {
  enabled: boolean;
  /** On phones: use React Native's own keyboard-avoiding view instead of keyboard-controller's. */
  usesBuiltInView: boolean;
  isKeyboardOpen: boolean;
  children: ReactNode;
}
