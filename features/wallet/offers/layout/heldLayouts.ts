import { useSyncExternalStore } from 'react';
import {
  OFFER_RENDER_TYPES,
  OfferLayoutConfigurations,
  type OfferLayout,
  type OfferLayouts,
  type OfferRenderType,
} from '@/constants/offerLayouts';
import { GlobalStateConstants, GlobalStateSingleton } from '@/core/state/GlobalStateSingleton';

/** Replaces all layouts, also those that the new map lacks. */
export const holdLayouts = (layouts: OfferLayouts) =>
  GlobalStateSingleton.setValue(GlobalStateConstants.OFFER_LAYOUT_CONFIGURATIONS, layouts);

export function getOfferLayoutConfig(renderType: OfferRenderType): OfferLayout {
  const held = GlobalStateSingleton.getValue(GlobalStateConstants.OFFER_LAYOUT_CONFIGURATIONS);
  return held?.[renderType] ?? held?.[OFFER_RENDER_TYPES.MODAL] ?? OfferLayoutConfigurations[renderType];
}

/** The layouts may arrive after the offers, so whoever draws by them is drawn again. */
export const useOfferLayout = (renderType: OfferRenderType) =>
  useSyncExternalStore(GlobalStateSingleton.subscribe, () => getOfferLayoutConfig(renderType));
