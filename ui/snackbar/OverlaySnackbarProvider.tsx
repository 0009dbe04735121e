import { useState, type PropsWithChildren } from 'react';
import { TopLayer } from '@/platform/views/TopLayer';
import { InfoBar } from './InfoBar';
import type { Notice } from './notice';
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
  // The time is kept here: on Android the bar is mounted anew whenever a sheet opens or closes under it.
  useNoticeTime(notice, actions.hideOverlaySnackbar);

  return (
    <OverlaySnackbarContext value={actions}>
      {children}
      {notice && (
        <TopLayer>
          <InfoBar {...notice} isVisible showing={notice} keepInView />
        </TopLayer>
      )}
    </OverlaySnackbarContext>
  );
}
