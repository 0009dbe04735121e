import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, type ReactNode } from 'react';
import { createStore } from 'zustand';
import { attempt } from '@/core/errors';
import { screen } from '@/platform/kits/screen';

const DELAY_MS = 20;

/** How many components ask for the guard. The end of a call must not lift it from a guarded screen beneath. */
export const captureGuards = createStore(() => 0);
const count = (change: number) => captureGuards.setState((holders) => holders + change, true);

function hold(): () => void {
  count(1);
  const timer = setTimeout(
    () => attempt('Error preventing screen capture:', () => screen.preventCapture()),
    DELAY_MS,
  );
  return () => {
    clearTimeout(timer);
    count(-1);
    if (captureGuards.getState() === 0)
      void attempt('Error allowing screen capture:', () => screen.allowCapture());
  };
}

/**
 * Blocks screenshots, recordings and the app switcher's picture while its screen is focused; outside any screen, for as
 * long as it is shown.
 */
export function ScreenCapturePrevent({ children }: { children?: ReactNode }): ReactNode {
  const navigation = use(NavigationContext);

  useEffect(() => {
    if (!navigation) return hold();
    let release: (() => void) | undefined;
    const focus = () => void (release ??= hold());
    const blur = () => {
      release?.();
      release = undefined;
    };
    if (navigation.isFocused()) focus();
    const stops = [navigation.addListener('focus', focus), navigation.addListener('blur', blur), blur];
    return () => stops.forEach((stop) => stop());
  }, [navigation]);

  return children;
}
