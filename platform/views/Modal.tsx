import { use, useEffect, useEffectEvent, useRef, useState, type CSSProperties } from 'react';
import { Modal as WebModal, type ModalProps as NativeModalProps } from 'react-native';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { nameByHeading } from '@/libs/ui-kit/sheet/nameByHeading';
import { addModal } from '../kits/backButton/listeners';
import { useWindow } from './modalWindows';

export type ModalProps = Omit<NativeModalProps, 'onRequestClose'> & { onRequestClose?: () => void };

/**
 * A layer above all screens. While it is open, the back key goes to `onRequestClose` and nowhere else. Where it has no
 * heading, give it an `aria-label`.
 */
export function Modal(props: ModalProps) {
  return use(CoveredContext) ? null : <Window {...props} />;
}

function Window({ visible = true, onRequestClose, onDismiss, children, ...props }: ModalProps) {
  // Layers lie in the order in which they were mounted, so a hidden one must not hold a place.
  const [isMounted, setMounted] = useState(visible);
  if (visible && !isMounted) setMounted(true);
  useWindow(visible);

  const requestClose = useEffectEvent(() => onRequestClose?.());
  useEffect(() => (visible ? addModal(() => requestClose()) : undefined), [visible]);

  const content = useRef<HTMLDivElement>(null);
  // After each drawing, as the heading may come late.
  useEffect(() => nameByHeading(content.current?.closest('[aria-modal]')));

  if (!isMounted) return null;
  return (
    <WebModal
      {...props}
      visible={visible}
      onDismiss={() => {
        setMounted(false);
        onDismiss?.();
      }}
    >
      {/* Takes the first focus. Stops clicks, which React would hand to a button around the modal. */}
      <div ref={content} tabIndex={-1} style={fill} onClick={(event) => event.stopPropagation()}>
        {children}
      </div>
    </WebModal>
  );
}

const fill: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minHeight: 0,
  outline: 'none',
};
