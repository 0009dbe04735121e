import type { PropsWithChildren, ReactNode } from 'react';
import { createPortal } from 'react-dom';

/** Fills the window, above open sheets and modals (their z-index is 9999). Touches pass through it. */
export function TopLayer({ children }: PropsWithChildren): ReactNode {
  return createPortal(
    <div
      style={{
        position: 'fixed',
        inset: 0,
        zIndex: 10_000,
        display: 'flex',
        flexDirection: 'column',
        pointerEvents: 'none',
      }}
    >
      {children}
    </div>,
    document.body,
  );
}
