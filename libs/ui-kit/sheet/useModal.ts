import { useRef, useState } from 'react';

export interface BottomSheetController<Data = unknown> {
  present: (data?: Data) => void;
  dismiss: () => void;
}

/** Opens and closes a `BottomSheetModal`: hand it `ref` and `onDismiss`. The functions never change. */
export function useModal<Data = unknown>() {
  const ref = useRef<BottomSheetController<Data>>(null);
  const [isOpen, setOpen] = useState(false);

  const [actions] = useState(() => ({
    present: (data?: Data) => {
      if (!ref.current) return;
      setOpen(true);
      ref.current.present(data);
    },
    dismiss: () => ref.current?.dismiss(),
    onDismiss: () => setOpen(false),
  }));

  return { ref, isOpen, ...actions };
}
