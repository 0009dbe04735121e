import { Component, type PropsWithChildren, type ReactNode } from 'react';
import { recordError } from '@/core/errors';

interface ErrorBoundaryProps extends PropsWithChildren {
  /** Heads the crash report. */
  report: string;
  onBroken?: () => void;
  /** Drawn in the children's place; `retry` builds them anew. Without it, nothing is drawn. */
  fallback?: (retry: () => void) => ReactNode;
}

export class ErrorBoundary extends Component<ErrorBoundaryProps, { isBroken: boolean }> {
  state = { isBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true });

  componentDidCatch(error: Error) {
    recordError(error, this.props.report);
    this.props.onBroken?.();
  }

  render() {
    if (!this.state.isBroken) return this.props.children;
    return this.props.fallback?.(() => this.setState({ isBroken: false }));
  }
}
