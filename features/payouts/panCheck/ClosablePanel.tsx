import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { cardStyle } from '@/ui/cardStyle';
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
  panel: { ...cardStyle, gap: 12, padding: 16 },
});
