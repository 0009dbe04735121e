import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';
import { CloseButton } from '@/ui/CloseButton';

export function ClosablePanel({ onClose, children }: PropsWithChildren<{ onClose: () => void }>) {
  return (
    <View style={panelStyles.panel}>
      <CloseButton onPress={onClose} />
      {children}
    </View>
  );
}

export const panelStyles = StyleSheet.create({
  panel: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderColor: colors.whiteOpacity.white10,
    borderRadius: 16,
    backgroundColor: colors.whiteOpacity.white5,
  },
});
