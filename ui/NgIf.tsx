import type { PropsWithChildren } from 'react';

export function NgIf({ show, children }: PropsWithChildren<{ show?: boolean }>) {
  return show ? children : null;
}
