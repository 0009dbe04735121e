import { useState, type PropsWithChildren } from 'react';
import { TopLayer } from '@/platform/views/TopLayer';
import { useNoticeBottom } from './foot';
import type { Notice } from './notice';
import { NoticeBar } from './NoticeBar';
import { useNoticeTime } from './useNoticeTime';
import { OverlaySnackbarContext, type OverlaySnackbarActions } from './useOverlaySnackbar';

export function OverlaySnackbarProvider({ children }: PropsWithChildren) {
  const [notice, setNotice] = useState<Notice | null>(null);
  // Made once: screens name these functions as dependencies of their effects.
  const [actions] = useState<OverlaySnackbarActions>(() => ({
    showOverlaySnackbar: (message, Icon, iconColor, backgroundColor) =>
      setNotice({ message, Icon, iconColor, backgroundColor }),
    hideOverlaySnackbar: () => setNotice(null),
  }));

  // Watched all the time: a notice that comes later couldn't tell the height of a keyboard that is open already.
  const bottom = useNoticeBottom();
  return (
    <OverlaySnackbarContext value={actions}>
      {children}
      {notice && <OverlaySnackbar notice={notice} bottom={bottom} onDismiss={actions.hideOverlaySnackbar} />}
    </OverlaySnackbarContext>
  );
}

interface OverlaySnackbarProps {
  notice: Notice;
  bottom: number;
  onDismiss: () => void;
}

function OverlaySnackbar({ notice, bottom, onDismiss }: OverlaySnackbarProps) {
  // The time is kept here: on Android the bar is mounted anew whenever a sheet opens or closes under it.
  useNoticeTime(notice, onDismiss);

  return (
    <TopLayer>
      <NoticeBar {...notice} showing={notice} bottom={bottom} keepInView />
    </TopLayer>
  );
}
