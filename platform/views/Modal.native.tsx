import { use } from 'react';
import { Modal as NativeModal, Platform, StyleSheet, View, type ModalProps } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { useSystemPicker } from '../kits/pickers/systemPicker';
import { LentContent } from './modalWindows';

export type { ModalProps };

/** A layer above all screens. While it is open, the back key goes to `onRequestClose` and nowhere else. */
export function Modal({ children, ...props }: ModalProps) {
  const isPickerOpen = useSystemPicker(({ isOpen }) => isOpen);
  if (use(CoveredContext)) return null;
  if (Platform.OS !== 'ios') {
    return (
      <NativeModal {...props}>
        {children}
        <LentContent />
      </NativeModal>
    );
  }

  // iOS refuses to present a second modal beside an open or closing one, as a first start does with a hint and the
  // guidelines. Overlays simply stack.
  if (props.visible === false) return null;
  return (
    // Takes the touches that nothing inside wants, or a button around the modal would get them.
    <View
      style={{ position: 'absolute', display: isPickerOpen ? 'none' : 'flex' }}
      onStartShouldSetResponder={() => true}
    >
      <FullWindowOverlay>
        <View
          testID={props.testID}
          style={StyleSheet.absoluteFill}
          onAccessibilityEscape={props.onRequestClose as () => void}
        >
          {children}
          <LentContent />
        </View>
      </FullWindowOverlay>
    </View>
  );
}
