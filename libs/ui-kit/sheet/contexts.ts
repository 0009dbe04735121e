import { createContext, use, type ReactNode } from 'react';
import type { Animated } from 'react-native';

/** Subscribes to the back key and returns the way to unsubscribe. A handler returns true to keep the press. */
export type OnBackPress = (handler: () => boolean) => () => void;

export interface HostedSheet {
  id: string;
  view: ReactNode;
  dismiss: () => void;
}

interface SheetStack {
  /** Dismisses the sheet in front. */
  dismiss: () => void;
  dismissAll: () => void;
}

interface SheetHost extends SheetStack {
  onBackPress: OnBackPress;
  /** Adds the sheet on top, or redraws it in its place. */
  show: (sheet: HostedSheet) => void;
  remove: (id: string) => void;
}

interface SheetControls {
  /** The stop that the sheet has reached: -1 while it opens or closes. */
  index: number;
  /** Moves with the sheet: -1 when it is closed, 0 at its first stop. */
  animatedIndex: Animated.AnimatedInterpolation<number>;
  close: () => void;
}

export const SheetHostContext = createContext<SheetHost | null>(null);
export const SheetControlsContext = createContext<SheetControls | null>(null);

function required<T>(value: T | null, around: string): T {
  if (!value) throw new Error(`This must be used inside a ${around}`);
  return value;
}

export const useSheetHost = () => required(use(SheetHostContext), 'BottomSheetModalProvider');

/** The controls of the stack of open sheets. */
export const useBottomSheetModal = (): SheetStack => useSheetHost();

/** The controls of the sheet around the caller. */
export const useBottomSheet = () => required(use(SheetControlsContext), 'BottomSheetModal');
