import type { PropsWithChildren, ReactNode } from 'react';

/** Lifts a layer that is mounted after the navigator above all its routes. A browser draws it there anyway. */
export const AboveRoutes = ({ children }: PropsWithChildren<{ isModal?: boolean }>): ReactNode => children;
