import type { ComponentProps } from 'react';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { lazyScreen } from '@/ui/lazyScreen';
import type * as Surfaces from './surfaces/allSurfaces';

interface BoundaryProps {
  /** It broke, or its code can't be loaded. */
  onBroken?: () => void;
}

/**
 * No offer is worth the screen on which it lies: one that breaks is simply not drawn. All come from one file, as in a
 * browser each lazily loaded file would bring its own copy of the layout engine.
 */
function lazySurface<Name extends keyof typeof Surfaces>(name: Name) {
  const Loaded = lazyScreen(async () => ({ default: (await import('./surfaces/allSurfaces'))[name] }));
  function Surface({ onBroken, ...props }: ComponentProps<(typeof Surfaces)[Name]> & BoundaryProps) {
    return (
      <ErrorBoundary report="An offer broke" onBroken={onBroken}>
        <Loaded {...props} />
      </ErrorBoundary>
    );
  }
  return Object.assign(Surface, { preload: () => Loaded.preload() });
}

export const OffersFactory = lazySurface('OffersFactory');
export const StickyOffersManager = lazySurface('StickyOffersManager');
export const WalletBanners = lazySurface('WalletBanners');
