import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';

interface ScreenHeaderProps extends PropsWithChildren {
  /** Of a tab, whose header has no way back. */
  title?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

export function ScreenHeader({ title, children, containerStyle }: ScreenHeaderProps) {
  return (
    <View style={[styles.row, title !== undefined && styles.tab, containerStyle]}>
      {title !== undefined && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
  // As high as the home's, so that the balance keeps its place from tab to tab.
  tab: { height: 50, paddingVertical: 0 },
  title: { ...typography.title2, color: colors.base.white },
});
