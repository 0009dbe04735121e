// Loaded on first use, and only by ../lazySurfaces.tsx.
export { OffersFactory } from './OffersFactory';
export { StickyOffersManager } from './StickyOffersManager';
export { WalletBanners } from './WalletBanners';
