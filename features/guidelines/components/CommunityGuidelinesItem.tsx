import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import type { Guideline } from '../configs';
import { CommunityGuidelinesItemIcon } from './CommunityGuidelinesItemIcon';

export function CommunityGuidelinesItem({ icon, title, description }: Guideline) {
  return (
    <View role="listitem" style={styles.row}>
      <CommunityGuidelinesItemIcon name={icon} size={24} color={colors.base.white} />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.description}>{description}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
  title: { ...typography.label2P, color: colors.base.white },
  description: { ...typography.body4, color: colors.whiteOpacity.white80 },
});
