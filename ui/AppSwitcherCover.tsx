import { Platform, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { colors } from '@/constants/colors';
import { useAppState } from '@/core/useAppState';
import { AboveRoutes } from '@/platform/views/AboveRoutes';
import { captureGuards } from './ScreenCapturePrevent';

/**
 * Hides a guarded screen in iPhones' app switcher. The capture kit blurs what lies in the navigator, but neither a host's
 * call nor an open sheet: on iOS those lie above it. Android hides the whole window by itself.
 */
export function AppSwitcherCover() {
  const isGuarded = useStore(captureGuards) > 0;
  const { isForeground } = useAppState();
  if (Platform.OS !== 'ios' || isForeground || !isGuarded) return null;
  return (
    <AboveRoutes>
      <View testID="app-switcher-cover" style={styles.cover} />
    </AboveRoutes>
  );
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', inset: 0, backgroundColor: colors.base.black100 },
});
