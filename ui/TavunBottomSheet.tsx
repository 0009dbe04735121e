import { use, useEffect, useEffectEvent, useState } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/constants/colors';
import { useAnimatedValue } from '@/libs/ui-kit/animation';
import { useColumn } from '@/libs/ui-kit/column';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { useDeafAtFirst } from '@/libs/ui-kit/sheet/useDeafAtFirst';
import { dragSurface, useVerticalDrag } from '@/libs/ui-kit/sheet/useVerticalDrag';
import { AboveKeyboard } from '@/platform/views/AboveKeyboard';
import { Modal, type ModalProps } from '@/platform/views/Modal';
import { useNoticesAbove } from './snackbar/noticePlace';
import { useKeyboardState } from './useKeyboardState';

const OPEN_MS = 200;
const CLOSE_MS = 300;
const BORDER = 1;
/** The share of the window's height by which the panel sinks behind an open keyboard. */
const KEYBOARD_OVERLAP = 0.05;

export interface TavunBottomSheetProps extends Omit<ModalProps, 'visible'> {
  modalVisible: boolean;
  /** The user asks to close: backdrop, back key, or a drag past a third of the height. */
  hideModal: () => void;
  /** The panel's, with letters of the usual size: larger ones make it grow. An open keyboard may leave it less. */
  height?: number;
  /** The height was measured from the content, so larger letters are in it already. */
  isFitted?: boolean;
  /** Space under the panel while the keyboard is closed; the bottom safe-area inset by default. */
  bottomOffset?: number;
  needsKeyboardAvoidView?: boolean;
  /** Avoid the keyboard with React Native's own view instead of keyboard-controller's. */
  shouldRenderRNKeyboardView?: boolean;
}

/**
 * The app's own sheet, of a given height. The caller owns whether it is open.
 * Content that scrolls belongs in the kit's `BottomSheetScrollView`: on iOS the drag would block a plain one.
 */
export function TavunBottomSheet(props: TavunBottomSheetProps) {
  // Unmounted while covered: a slide that loses its view stops half way, and a closing one would never end.
  const isCovered = use(CoveredContext);
  const [wasMounted, setMounted] = useState(false);
  const isMounted = !isCovered && (props.modalVisible || wasMounted);
  if (isMounted !== wasMounted) setMounted(isMounted);
  return isMounted ? <MountedSheet {...props} onClosed={() => setMounted(false)} /> : null;
}

function MountedSheet({
  modalVisible,
  hideModal,
  onClosed,
  height: usualHeight = 300,
  isFitted = false,
  bottomOffset,
  needsKeyboardAvoidView = true,
  shouldRenderRNKeyboardView = false,
  children,
  ...modalProps
}: TavunBottomSheetProps & { onClosed: () => void }) {
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  const column = useColumn();
  const keyboard = useKeyboardState();
  const panelHeight = useAnimatedValue(0);
  const dragOffset = useAnimatedValue(0);

  const grownHeight = isFitted ? usualHeight : Math.min(usualHeight * window.fontScale, 0.9 * window.height);
  const room = window.height - insets.top - (needsKeyboardAvoidView ? keyboard.height : 0);
  const height = Math.min(Math.max(grownHeight, usualHeight), room);

  useNoticesAbove(modalVisible ? height + (bottomOffset ?? insets.bottom) : 0);
  const deafAtFirst = useDeafAtFirst(modalVisible);
  const endSlide = useEffectEvent(() => {
    if (!modalVisible) onClosed();
  });
  useEffect(() => {
    const animation = Animated.timing(panelHeight, {
      toValue: modalVisible ? height : 0,
      duration: modalVisible ? OPEN_MS : CLOSE_MS,
      useNativeDriver: false,
    });
    animation.start(({ finished }) => {
      if (finished) endSlide();
    });
    return () => animation.stop();
  }, [modalVisible, height, panelHeight]);

  // Opened again while it was closing after a drag.
  useEffect(() => {
    if (modalVisible) dragOffset.setValue(0);
  }, [modalVisible, dragOffset]);

  const askToClose = () => {
    if (modalVisible) hideModal();
  };
  const springBack = () =>
    Animated.spring(dragOffset, { toValue: 0, overshootClamping: true, useNativeDriver: false }).start();
  const drag = useVerticalDrag({
    onMove: (distance) => {
      if (distance > 0) dragOffset.setValue(distance);
    },
    onRelease: (distance) => (distance > height / 3 ? askToClose() : springBack()),
    onCancel: springBack,
  });

  const covered = keyboard.isOpen ? KEYBOARD_OVERLAP * window.height : 0;
  const marginBottom = keyboard.isOpen ? -covered : (bottomOffset ?? insets.bottom);

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={askToClose}
      {...modalProps}
    >
      <AboveKeyboard
        enabled={modalVisible && needsKeyboardAvoidView}
        usesBuiltInView={shouldRenderRNKeyboardView}
        isKeyboardOpen={keyboard.isOpen}
      >
        <View style={[styles.layer, deafAtFirst]}>
          <View testID="backdrop" style={[styles.backdrop, !keyboard.isOpen && styles.dimmed]}>
            <Pressable role="button" aria-label="Dismiss" style={styles.touchArea} onPress={askToClose} />
          </View>
          <Animated.View
            {...drag}
            testID="sheet"
            style={[
              styles.panel,
              column,
              dragSurface,
              { height: panelHeight, marginBottom, transform: [{ translateY: dragOffset }] },
            ]}
          >
            {/* At its full height from the start, so that the content is not laid out anew in every frame. */}
            <View style={{ height: height - BORDER, paddingBottom: covered }}>{children}</View>
          </Animated.View>
        </View>
      </AboveKeyboard>
    </Modal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { position: 'absolute', inset: 0 },
  touchArea: { flex: 1, cursor: 'auto' },
  dimmed: { backgroundColor: 'rgba(0, 0, 0, 0.75)' },
  panel: {
    overflow: 'hidden',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    borderWidth: BORDER,
    borderBottomWidth: 0,
    borderColor: colors.whiteOpacity.white20,
    backgroundColor: colors.secondary.secondary800,
  },
});
