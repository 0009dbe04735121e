import { Suspense, use, useEffect, useState, useSyncExternalStore, type ReactNode } from 'react';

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

  // A scroll that came to rest under cover has reported the offset 0. The browser kept the true one: tell it again.
  useEffect(() => {
    if (isHidden || !box) return;
    for (const view of box.querySelectorAll('div'))
      if (view.scrollTop > 0) view.dispatchEvent(new Event('scroll'));
  }, [isHidden, box]);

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
