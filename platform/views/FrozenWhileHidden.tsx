import { Suspense, use, useState, useSyncExternalStore, type ReactNode } from 'react';

const NEVER = new Promise<never>(() => {});

/**
 * In a browser a covered screen has no size. FlashList would measure that, draw every row it has and forget its
 * place. So the children draw nothing new while hidden; they keep their state, and catch up when shown.
 */
export function FrozenWhileHidden({ children }: { children?: ReactNode }) {
  const [box, setBox] = useState<HTMLElement | null>(null);

  function onResize(notify: () => void) {
    const observer = new ResizeObserver(notify);
    if (box) observer.observe(box);
    return () => observer.disconnect();
  }
  const isHidden = useSyncExternalStore(onResize, () => box?.clientWidth === 0);

  return (
    <div ref={setBox} style={{ display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 }}>
      <Suspense>
        <Gate isClosed={isHidden}>{children}</Gate>
      </Suspense>
    </div>
  );
}

function Gate({ isClosed, children }: { isClosed: boolean; children: ReactNode }) {
  if (isClosed) use(NEVER);
  return children;
}
