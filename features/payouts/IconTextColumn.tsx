import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { cardStyle } from '@/ui/cardStyle';

interface IconTextColumnProps {
  icon: ReactNode;
  title?: string;
  subtitle?: string;
  /** Of the subtitle. */
  textColor?: string;
}

/** A note in a box. */
export function IconTextColumn({
  icon,
  title,
  subtitle,
  textColor = colors.whiteOpacity.white80,
}: IconTextColumnProps) {
  return (
    <View style={styles.box}>
      {icon}
      <View style={styles.column}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        {subtitle ? <Text style={[styles.subtitle, { color: textColor }]}>{subtitle}</Text> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    ...cardStyle,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 12,
  },
  column: { flex: 1, gap: 4 },
  title: { ...typography.label2P, color: colors.base.white },
  subtitle: typography.body3,
});
