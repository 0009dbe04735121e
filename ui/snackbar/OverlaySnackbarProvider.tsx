import { useEffect, useState, type PropsWithChildren } from 'react';
import { TopLayer } from '@/platform/views/TopLayer';
import { useKeyboardState } from '../useKeyboardState';
import { NOTICE_DURATION, type Notice } from './notice';
import { NoticeBar } from './NoticeBar';
import { OverlaySnackbarContext, type OverlaySnackbarActions } from './useOverlaySnackbar';

const USUAL_OFFSET = 32;

interface PlacedNotice extends Notice {
  bottom: number;
}

export function OverlaySnackbarProvider({ children }: PropsWithChildren) {
  const [notice, setNotice] = useState<PlacedNotice | null>(null);
  // Made once: screens name these functions as dependencies of their effects.
  const [actions] = useState<OverlaySnackbarActions>(() => ({
    showOverlaySnackbar: (message, Icon, iconColor, backgroundColor, bottom = USUAL_OFFSET) =>
      setNotice({ message, Icon, iconColor, backgroundColor, bottom }),
    hideOverlaySnackbar: () => setNotice(null),
  }));

  // Watched all the time: a notice that comes later couldn't tell the height of a keyboard that is open already.
  const keyboard = useKeyboardState();
  const lift = keyboard.isOpen ? keyboard.height : 0;
  return (
    <OverlaySnackbarContext value={actions}>
      {children}
      {notice && (
        <OverlaySnackbar
          notice={{ ...notice, bottom: notice.bottom + lift }}
          onDismiss={actions.hideOverlaySnackbar}
        />
      )}
    </OverlaySnackbarContext>
  );
}

function OverlaySnackbar({ notice, onDismiss }: { notice: PlacedNotice; onDismiss: () => void }) {
  // The time is kept here: on Android the bar is mounted anew whenever a sheet opens or closes under it.
  useEffect(() => {
    const timer = setTimeout(onDismiss, NOTICE_DURATION);
    return () => clearTimeout(timer);
  }, [onDismiss]);

  return (
    <TopLayer>
      <NoticeBar {...notice} keepInView />
    </TopLayer>
  );
}
