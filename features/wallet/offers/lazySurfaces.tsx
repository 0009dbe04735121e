import type { ComponentProps } from 'react';
import { lazyScreen } from '@/ui/lazyScreen';
import { OfferBoundary, type BoundaryProps } from './OfferBoundary';
import type * as Surfaces from './surfaces/allSurfaces';

// All from one file: in a browser each lazily loaded file would bring its own copy of the layout engine.
function lazySurface<Name extends keyof typeof Surfaces>(name: Name) {
  const Loaded = lazyScreen(async () => ({ default: (await import('./surfaces/allSurfaces'))[name] }));
  function Surface({ onBroken, ...props }: ComponentProps<(typeof Surfaces)[Name]> & BoundaryProps) {
    return (
      <OfferBoundary onBroken={onBroken}>
        <Loaded {...props} />
      </OfferBoundary>
    );
  }
  return Object.assign(Surface, { preload: () => Loaded.preload() });
}

export const OffersFactory = lazySurface('OffersFactory');
export const StickyOffersManager = lazySurface('StickyOffersManager');
export const WalletBanners = lazySurface('WalletBanners');
