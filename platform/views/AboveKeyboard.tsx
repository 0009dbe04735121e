import type { ReactNode } from 'react';
import type { AboveKeyboardProps } from './AboveKeyboard.types';

/** A browser makes room for its keyboard by itself. */
export const AboveKeyboard = ({ children }: AboveKeyboardProps): ReactNode => children;
