import { create } from 'zustand';
import type { Choice, Dialogs } from './contract';

interface Drawn {
  toast: string | null;
  alert: { title: string; message: string; choices: Choice[] } | null;
}

/** What views/SystemDialogs draws where the system has no toast or alert of its own. */
export const useDrawnDialogs = create<Drawn>(() => ({ toast: null, alert: null }));

export const drawnDialogs: Dialogs = {
  toast: (toast) => useDrawnDialogs.setState({ toast }),
  alert: (title, message = '', choices = [{ text: 'OK' }]) =>
    useDrawnDialogs.setState({ alert: { title, message, choices } }),
};
