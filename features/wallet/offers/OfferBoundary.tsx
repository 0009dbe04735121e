import { Component, type ReactNode } from 'react';
import { recordError } from '@/core/errors';

export interface BoundaryProps {
  /** It broke, or its code can't be loaded. */
  onBroken?: () => void;
}

/** No offer is worth the screen on which it lies: one that breaks is simply not drawn. */
export class OfferBoundary extends Component<BoundaryProps & { children: ReactNode }, { isBroken: boolean }> {
  state = { isBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true });

  componentDidCatch(error: Error) {
    recordError(error, 'An offer broke');
    this.props.onBroken?.();
  }

  render() {
    return this.state.isBroken ? null : this.props.children;
  }
}
