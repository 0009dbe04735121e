import { StyleSheet, Text, View } from 'react-native';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { DynamicIcon } from '@/ui/DynamicIcon';
import { Icon } from '@/ui/Icon';
import { Ripple } from '@/ui/Ripple';

interface HelpAndSupportActionItemProps {
  title: string | null | undefined;
  iconName: string;
  iconColor: string;
  onPress: () => void;
}

/** One question of a list. */
export function HelpAndSupportActionItem({
  title,
  iconName,
  iconColor,
  onPress,
}: HelpAndSupportActionItemProps) {
  return (
    <Ripple aria-label={title || undefined} style={styles.row} onPress={onPress}>
      <View style={styles.icon}>
        <DynamicIcon name={iconName} size={28} color={iconColor} />
      </View>
      {title ? <Text style={styles.title}>{title}</Text> : null}
      <Icon name="CaretRight" weight="bold" size={16} style={styles.caret} />
    </Ripple>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  icon: { alignItems: 'center', justifyContent: 'center', width: 32, height: 32 },
  title: { ...typography.label2, flex: 1, color: theme.colors.base.white },
  caret: { marginLeft: 'auto' },
});
