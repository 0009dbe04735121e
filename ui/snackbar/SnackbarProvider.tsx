import { useState, type PropsWithChildren } from 'react';
import { InfoBar } from './InfoBar';
import type { Notice } from './notice';
import { SnackbarContext, type Snackbar } from './useSnackbar';

interface PlacedNotice extends Notice {
  offsetBottom?: number;
  inOutDuration?: number;
}

const NO_NOTICE: Notice = { message: '', iconColor: '', backgroundColor: '' };

export function SnackbarProvider({ children }: PropsWithChildren) {
  const [notice, setNotice] = useState<PlacedNotice | null>(null);
  // Made once: screens name these functions as dependencies of their effects.
  const [snackbar] = useState<Snackbar>(() => ({
    showSnackbar: (message, Icon, iconColor, backgroundColor, offsetBottom, inOutDuration) =>
      setNotice({ message, Icon, iconColor, backgroundColor, offsetBottom, inOutDuration }),
    hideSnackbar: () => setNotice(null),
  }));

  return (
    <SnackbarContext value={snackbar}>
      {children}
      {/* Mounted all the time, or it would miss the height of a keyboard that is open already. */}
      <InfoBar {...(notice ?? NO_NOTICE)} isVisible={notice !== null} onDismiss={snackbar.hideSnackbar} />
    </SnackbarContext>
  );
}
