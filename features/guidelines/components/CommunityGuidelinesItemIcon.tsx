import { StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';
import { DynamicIcon } from '@/ui/DynamicIcon';

interface CommunityGuidelinesItemIconProps {
  name?: string;
  size: number;
  color: string;
}

export function CommunityGuidelinesItemIcon({ name, size, color }: CommunityGuidelinesItemIconProps) {
  if (!name) return null;
  return (
    <View style={styles.circle}>
      <DynamicIcon name={name} fallback="Smiley" weight="regular" size={size} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.whiteOpacity.white10,
  },
});
