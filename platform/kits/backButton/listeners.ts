// Who hears the browser's back presses.

const handlers = new Set<{ handle: () => boolean }>();
const modals = new Set<{ close: () => void }>();

export function addHandler(handle: () => boolean) {
  const entry = { handle };
  handlers.add(entry);
  return () => void handlers.delete(entry);
}

/** As on Android, the modal in front gets the press, even before handlers that were added after it opened. */
export function addModal(close: () => void) {
  const entry = { close };
  modals.add(entry);
  return () => void modals.delete(entry);
}

/** Whether somebody dealt with the press. */
export function press(): boolean {
  const frontModal = [...modals].at(-1);
  if (!frontModal) return [...handlers].reverse().some(({ handle }) => handle());
  frontModal.close();
  return true;
}
