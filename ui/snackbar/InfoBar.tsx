import { useNoticeBottom } from './noticePlace';
import { NoticeBar, type NoticeBarProps } from './NoticeBar';

interface InfoBarProps extends Omit<NoticeBarProps, 'bottom'> {
  isVisible: boolean;
  /** Distance from the keyboard or the safe area's edge; 0 leaves free what usually stands there. */
  offsetBottom?: number;
}

/** A notice at the bottom of its parent. Most screens want `useSnackbar` instead. */
export function InfoBar({ isVisible, offsetBottom, ...bar }: InfoBarProps) {
  const bottom = useNoticeBottom(offsetBottom);
  return isVisible && <NoticeBar {...bar} bottom={bottom} />;
}
