import { recorded } from '../recorded';
import type { BackButton } from './contract';
import { addHandler, press } from './listeners';

// The app has one address, so the browser's Back would leave it. We keep one spare entry in the history: Back takes
// it away, a handler answers, and we lay a new one. Escape is the same key for people at a keyboard.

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
  onPress: addHandler,
  ...recorded('backButton', { exitApp: leave }),
};
