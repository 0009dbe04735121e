import { createContext, use } from 'react';
import type { NoticeLook } from './notice';

export interface OverlaySnackbarActions {
  showOverlaySnackbar: (message: string, ...look: NoticeLook) => void;
  hideOverlaySnackbar: () => void;
}

export const OverlaySnackbarContext = createContext<OverlaySnackbarActions>({
  showOverlaySnackbar: () => {},
  hideOverlaySnackbar: () => {},
});

/** A notice bar that is seen above open sheets and modals too. */
export const useOverlaySnackbar = () => use(OverlaySnackbarContext);
