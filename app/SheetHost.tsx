import type { PropsWithChildren } from 'react';
import { BottomSheetModalProvider } from '@/libs/ui-kit/sheet/BottomSheetModalProvider';
import { backButton } from '@/platform/kits/backButton';
import { useKeyboardState } from '@/ui/useKeyboardState';

const onBackPress = (handler: () => boolean) => backButton.onPress(handler);

/** Where the kit's modal sheets are drawn. Their content sees the providers above this place, not a screen's own. */
export function SheetHost({ children }: PropsWithChildren) {
  const keyboard = useKeyboardState();
  return (
    <BottomSheetModalProvider onBackPress={onBackPress} keyboardHeight={keyboard.height}>
      {children}
    </BottomSheetModalProvider>
  );
}
