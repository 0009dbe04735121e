import type { PropsWithChildren, ReactNode } from 'react';
import { Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/** Lifts a layer that is mounted after the navigator above all its routes: on iOS, those presented as modals cover it. */
export function AboveRoutes({
  isModal = false,
  children,
}: PropsWithChildren<{ isModal?: boolean }>): ReactNode {
  if (Platform.OS !== 'ios') return children;
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>{children}</FullWindowOverlay>
  );
}
