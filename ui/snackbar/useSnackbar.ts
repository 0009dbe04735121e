import { createContext, use } from 'react';
import type { NoticeLook } from './notice';
import { useForThisPerson } from './useForThisPerson';

export interface Snackbar {
  showSnackbar: (
    message: string,
    ...lookAndMotion: [...NoticeLook, bottomOffset?: number, inOutDuration?: number]
  ) => void;
  hideSnackbar: () => void;
}

export const SnackbarContext = createContext<Snackbar>({ showSnackbar: () => {}, hideSnackbar: () => {} });

/** The app's one notice bar. An open sheet covers it; from there, use `useOverlaySnackbar`. */
export function useSnackbar(): Snackbar {
  const { showSnackbar, hideSnackbar } = use(SnackbarContext);
  return { showSnackbar: useForThisPerson(showSnackbar), hideSnackbar };
}
