import { createContext, use } from 'react';
import type { NoticeLook } from './notice';
import { useForThisPerson } from './useForThisPerson';

export interface OverlaySnackbarActions {
  showOverlaySnackbar: (message: string, ...look: NoticeLook) => void;
  hideOverlaySnackbar: () => void;
}

export const OverlaySnackbarContext = createContext<OverlaySnackbarActions>({
  showOverlaySnackbar: () => {},
  hideOverlaySnackbar: () => {},
});

/** A notice bar that is seen above open sheets and modals too. */
export function useOverlaySnackbar(): OverlaySnackbarActions {
  const { showOverlaySnackbar, hideOverlaySnackbar } = use(OverlaySnackbarContext);
  return { showOverlaySnackbar: useForThisPerson(showOverlaySnackbar), hideOverlaySnackbar };
}
