import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Icon } from '@/ui/Icon';
import { Ripple } from '@/ui/Ripple';

export function ClosablePanel({ onClose, children }: PropsWithChildren<{ onClose: () => void }>) {
  return (
    <View style={panelStyles.panel}>
      <Ripple aria-label="Close" hitSlop={8} style={panelStyles.close} onPress={onClose}>
        <Icon name="X" />
      </Ripple>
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
  close: { alignSelf: 'flex-end' },
});
