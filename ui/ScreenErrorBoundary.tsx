import { Component, type PropsWithChildren } from 'react';
import { Strings } from '@/constants/strings';
import { recordError } from '@/core/errors';
import { Layout } from './Layout';
import { StatusMessage } from './StatusMessage';

interface ScreenErrorBoundaryProps extends PropsWithChildren {
  onBroken?: () => void;
  /** Runs before the children are built anew. */
  onRetry?: () => void;
}

/** A screen that breaks, or whose code can't be loaded, says so and leaves the rest of the app alive. */
export class ScreenErrorBoundary extends Component<ScreenErrorBoundaryProps, { isBroken: boolean }> {
  state = { isBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true });

  componentDidCatch(error: Error) {
    recordError(error, 'A screen broke');
    this.props.onBroken?.();
  }

  retry = () => {
    this.props.onRetry?.();
    this.setState({ isBroken: false });
  };

  render() {
    if (!this.state.isBroken) return this.props.children;
    return (
      <Layout>
        <StatusMessage
          icon="WarningCircle"
          title={Strings.SOMETHING_WENT_WRONG}
          action={{ title: Strings.TRY_AGAIN, onPress: this.retry }}
        />
      </Layout>
    );
  }
}
