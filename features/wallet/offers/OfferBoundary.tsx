import type { PropsWithChildren } from 'react';
import { ErrorBoundary } from '@/ui/ErrorBoundary';

export interface BoundaryProps {
  /** It broke, or its code can't be loaded. */
  onBroken?: () => void;
}

/** No offer is worth the screen on which it lies: one that breaks is simply not drawn. */
export const OfferBoundary = (props: PropsWithChildren<BoundaryProps>) => (
  <ErrorBoundary report="An offer broke" {...props} />
);
