import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';

interface HomeSectionProps extends PropsWithChildren {
  title: string | null;
  /** Beside the title. */
  aside?: ReactNode;
}

export function HomeSection({ title, aside, children }: HomeSectionProps) {
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        {title ? (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        ) : null}
        {aside}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, paddingHorizontal: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { ...typography.title3, flexShrink: 1, color: colors.base.white },
});
