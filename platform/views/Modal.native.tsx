import { Modal as NativeModal, type ModalProps } from 'react-native';
import { LentContent } from './modalWindows';

export type { ModalProps };

/** A layer above all screens. While it is open, the back key goes to `onRequestClose` and nowhere else. */
export function Modal({ children, ...props }: ModalProps) {
  return (
    <NativeModal {...props}>
      {children}
      <LentContent />
    </NativeModal>
  );
}
