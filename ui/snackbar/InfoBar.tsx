import { use } from 'react';
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useKeyboardState } from '../useKeyboardState';
import { NoticeBar, type NoticeBarProps } from './NoticeBar';

const USUAL_OFFSET = 32;

interface InfoBarProps extends Omit<NoticeBarProps, 'bottom'> {
  isVisible: boolean;
  /** Distance from the keyboard or the safe area's edge; 0 stands for the usual one. */
  offsetBottom?: number;
}

/** A notice at the bottom of its parent. Most screens want `useSnackbar` instead. */
export function InfoBar({ isVisible, offsetBottom = 0, ...bar }: InfoBarProps) {
  const keyboard = useKeyboardState();
  // The app-wide bar stands outside the safe-area provider.
  const insets = use(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets;
  if (!isVisible) return null;

  const covered = keyboard.isOpen ? keyboard.height : (insets?.bottom ?? 0);
  return <NoticeBar {...bar} bottom={covered + (offsetBottom || USUAL_OFFSET)} />;
}
