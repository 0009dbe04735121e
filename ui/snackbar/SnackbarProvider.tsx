import { Fragment, use, useState, type PropsWithChildren } from 'react';
import { useStore } from 'zustand';
import { callLayer } from '@/core/navigation/callLayer';
import { AboveRoutes } from '@/platform/views/AboveRoutes';
import { InfoBar } from './InfoBar';
import type { Notice } from './notice';
import { OverlaySnackbarContext } from './useOverlaySnackbar';
import { SnackbarContext, type Snackbar } from './useSnackbar';

interface PlacedNotice extends Notice {
  offsetBottom?: number;
  inOutDuration?: number;
}

export function SnackbarProvider({ children }: PropsWithChildren) {
  const { hideOverlaySnackbar } = use(OverlaySnackbarContext);
  const [notice, setNotice] = useState<PlacedNotice | null>(null);
  // Made once: screens name these functions as dependencies of their effects.
  const [snackbar] = useState<Snackbar>(() => ({
    showSnackbar: (message, Icon, iconColor, backgroundColor, offsetBottom, inOutDuration) => {
      hideOverlaySnackbar(); // "Please try again" no longer holds beside "Thank you"
      setNotice({ message, Icon, iconColor, backgroundColor, offsetBottom, inOutDuration });
    },
    hideSnackbar: () => setNotice(null),
  }));
  // On iOS the call's layer lies above everything that isn't lifted after it.
  const Lift = useStore(callLayer, ({ isUp }) => isUp) ? AboveRoutes : Fragment;

  return (
    <SnackbarContext value={snackbar}>
      {children}
      {notice && (
        <Lift>
          <InfoBar {...notice} isVisible showing={notice} onDismiss={snackbar.hideSnackbar} />
        </Lift>
      )}
    </SnackbarContext>
  );
}
