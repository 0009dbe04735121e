import { Fragment, useId, useLayoutEffect, type ReactNode } from 'react';
import { create } from 'zustand';

// On phones every Modal is a window of its own, and nothing outside it can be drawn above it. A further window
// would swallow all touches. So what must lie on top is lent to the window in front, which draws it.

const useWindows = create(() => ({
  open: [] as string[],
  lent: [] as { id: string; content: ReactNode }[],
}));

export const useHasOpenWindow = () => useWindows(({ open }) => open.length > 0);

/** Returns the function that takes the content back. */
export function lendToFrontWindow(id: string, content: ReactNode) {
  useWindows.setState(({ lent }) => ({ lent: [...lent, { id, content }] }));
  return () => useWindows.setState(({ lent }) => ({ lent: lent.filter((loan) => loan.id !== id) }));
}

/** Counts a window among the open ones, in the browser too. Returns its id. */
export function useWindow(isOpen: boolean) {
  const windowId = useId();
  useLayoutEffect(() => {
    if (!isOpen) return undefined;
    useWindows.setState(({ open }) => ({ open: [...open, windowId] }));
    return () => useWindows.setState(({ open }) => ({ open: open.filter((id) => id !== windowId) }));
  }, [windowId, isOpen]);
  return windowId;
}

/** The last child of every modal window on a phone. */
export function LentContent() {
  const windowId = useWindow(true);
  const lent = useWindows(({ open, lent }) => (open.at(-1) === windowId ? lent : null));
  return lent?.map(({ id, content }) => <Fragment key={id}>{content}</Fragment>);
}
