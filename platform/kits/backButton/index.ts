import { recorded } from '../recorded';
import type { BackButton } from './contract';

// The app has one address, so the browser's Back would leave it. We keep one spare entry in the history: Back takes
// it away, a handler answers, and we lay a new one. Escape is the same key for people at a keyboard.

const handlers = new Set<{ handle: () => boolean }>();
let leaving = false;

const onSpareEntry = () => history.state?.spare === true;

function laySpareEntry() {
  leaving = false;
  if (!onSpareEntry()) history.pushState({ spare: true }, '');
}

function leave() {
  leaving = true;
  history.go(onSpareEntry() ? -2 : -1);
}

const press = () => [...handlers].reverse().some(({ handle }) => handle());

if (typeof history !== 'undefined') {
  laySpareEntry();
  window.addEventListener('popstate', () => {
    if (onSpareEntry() || leaving) return;
    if (!press()) leave();
    if (!leaving) laySpareEntry();
  });
  // Captured, because text fields keep their keys to themselves.
  window.addEventListener('keydown', (event) => event.key === 'Escape' && !event.repeat && press(), true);
  // There may have been no page to leave for, or the person has come back.
  window.addEventListener('pointerdown', laySpareEntry, true);
}

export const backButton: BackButton = {
  onPress(handle) {
    const entry = { handle };
    handlers.add(entry);
    return () => void handlers.delete(entry);
  },
  ...recorded('backButton', { exitApp: leave }),
};
