export { Button, type ButtonProps } from './Button';
export { BottomSheetBackdrop } from './sheet/BottomSheetBackdrop';
export { BottomSheetHandle } from './sheet/BottomSheetHandle';
export { BottomSheetModal, type BottomSheetModalProps } from './sheet/BottomSheetModal';
export { BottomSheetModalProvider } from './sheet/BottomSheetModalProvider';
export {
  BottomSheetFlatList,
  BottomSheetKeyboardAvoidingView,
  BottomSheetScrollView,
  BottomSheetSectionList,
  BottomSheetTextInput,
  BottomSheetView,
} from './sheet/content';
export { useBottomSheet, useBottomSheetModal } from './sheet/contexts';
export { useBottomSheetBackHandler } from './sheet/useBottomSheetBackHandler';
export { useModal, type BottomSheetController } from './sheet/useModal';
export { Switch, type SwitchProps } from './Switch';
export { TabNavigator, type TabNavigatorProps } from './tabs/TabNavigator';
export type { TabDefinition } from './tabs/types';
export { createTheme, mivoDefaultTheme, tavunDefaultTheme, type UiKitTheme } from './theme';
