import type { ReactNode } from 'react';

/** On phones a covered screen keeps its size, so there is nothing to guard against. */
export const FrozenWhileHidden = ({ children }: { children?: ReactNode }) => children;
