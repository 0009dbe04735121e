import { StyleSheet } from 'react-native';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';

export const fieldStyles = StyleSheet.create({
  field: { gap: 12 },
  title: { ...typography.title3, color: theme.colors.base.white },
});
