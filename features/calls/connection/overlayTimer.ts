import { createStore } from 'zustand';

export interface OverlayDisplay {
  /** Null hides the overlay. */
  overlayMessage: string | null;
  /** Whole seconds; null for a message without a countdown. */
  timerValue: number | null;
}

const HIDDEN: OverlayDisplay = { overlayMessage: null, timerValue: null };

export type OverlayTimer = ReturnType<typeof createOverlayTimer>;

/** Shows one thing at a time. A countdown that is replaced or cleared never acts. */
export function createOverlayTimer() {
  const display = createStore(() => HIDDEN);
  let end: ReturnType<typeof setTimeout> | undefined;
  let tick: ReturnType<typeof setInterval> | undefined;

  function show(next: OverlayDisplay) {
    clearTimeout(end);
    clearInterval(tick);
    display.setState(next);
  }

  return {
    display,
    clearAllTimers: () => show(HIDDEN),
    showOverlayMessage: (overlayMessage: string) => show({ overlayMessage, timerValue: null }),
    startCountdown(ms: number, overlayMessage: string, action: () => void) {
      const endTime = performance.now() + ms;
      const secondsLeft = () => Math.max(0, Math.round((endTime - performance.now()) / 1000));
      show({ overlayMessage, timerValue: secondsLeft() });
      end = setTimeout(() => {
        show(HIDDEN);
        action();
      }, ms);
      tick = setInterval(() => display.setState({ timerValue: secondsLeft() }), 1000);
    },
  };
}
