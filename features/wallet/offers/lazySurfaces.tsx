import { Component, type ComponentProps, type ReactNode } from 'react';
import { recordError } from '@/core/errors';
import { lazyScreen } from '@/ui/lazyScreen';
import type * as Surfaces from './surfaces/allSurfaces';

interface SurfaceProps {
  /** It broke, or its code can't be loaded. */
  onBroken?: () => void;
}

/** No offer is worth the screen on which it lies: one that breaks is simply not drawn. */
class OfferBoundary extends Component<SurfaceProps & { children: ReactNode }, { isBroken: boolean }> {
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

// All from one file: what two lazily loaded files share, here the layout engine, would be loaded at the start.
function lazySurface<Name extends keyof typeof Surfaces>(name: Name) {
  const Loaded = lazyScreen(async () => ({ default: (await import('./surfaces/allSurfaces'))[name] }));
  function Surface({ onBroken, ...props }: ComponentProps<(typeof Surfaces)[Name]> & SurfaceProps) {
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
