import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { cardStyle } from '@/ui/cardStyle';

/** A titled panel of the host's home. */
export function Panel({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.card}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

export const Divider = () => <View style={styles.divider} />;

const styles = StyleSheet.create({
  card: {
    // As wide as an announcement: 95 % of a carousel that takes 96 % of the window.
    width: '91.2%',
    alignSelf: 'center',
    gap: 12,
    padding: 16,
    ...cardStyle,
  },
  title: { ...typography.title3, color: colors.base.white },
  divider: { height: 1, backgroundColor: colors.whiteOpacity.white10 },
});
