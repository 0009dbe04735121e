import { useSyncExternalStore } from 'react';
import {
  OFFER_RENDER_TYPES,
  OfferLayoutConfigurations,
  type OfferLayout,
  type OfferLayouts,
  type OfferRenderType,
} from '@/constants/offerLayouts';
import { GlobalStateConstants, GlobalStateSingleton } from '@/core/state/GlobalStateSingleton';

const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Replaces all layouts, also those that the new map lacks. */
export function holdLayouts(layouts: OfferLayouts): void {
  GlobalStateSingleton.setValue(GlobalStateConstants.OFFER_LAYOUT_CONFIGURATIONS, layouts);
  for (const listener of listeners) listener();
}

export function getOfferLayoutConfig(renderType: OfferRenderType): OfferLayout {
  const held = GlobalStateSingleton.getValue(GlobalStateConstants.OFFER_LAYOUT_CONFIGURATIONS);
  return held?.[renderType] ?? held?.[OFFER_RENDER_TYPES.MODAL] ?? OfferLayoutConfigurations[renderType];
}

/** The layouts may arrive after the offers, and a compiled component never asks a plain function a second time. */
export const useOfferLayout = (renderType: OfferRenderType) =>
  useSyncExternalStore(subscribe, () => getOfferLayoutConfig(renderType));
