import type { PropsWithChildren } from 'react';
import { Strings } from '@/constants/strings';
import { ErrorBoundary } from './ErrorBoundary';
import { Layout } from './Layout';
import { StatusMessage } from './StatusMessage';

interface ScreenErrorBoundaryProps extends PropsWithChildren {
  onBroken?: () => void;
  /** Runs before the children are built anew. */
  onRetry?: () => void;
}

/** A screen that breaks, or whose code can't be loaded, says so and leaves the rest of the app alive. */
export function ScreenErrorBoundary({ onBroken, onRetry, children }: ScreenErrorBoundaryProps) {
  function fallback(retry: () => void) {
    const onPress = () => {
      onRetry?.();
      retry();
    };
    return (
      <Layout>
        <StatusMessage
          icon="WarningCircle"
          title={Strings.SOMETHING_WENT_WRONG}
          action={{ title: Strings.TRY_AGAIN, onPress }}
        />
      </Layout>
    );
  }

  return (
    <ErrorBoundary report="A screen broke" onBroken={onBroken} fallback={fallback}>
      {children}
    </ErrorBoundary>
  );
}
