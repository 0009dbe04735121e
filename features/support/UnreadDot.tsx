import { StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';

/** On the picture of a row whose ticket the person has not opened yet. */
export const UnreadDot = () => <View aria-label="New" role="img" style={styles.dot} />;

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 12,
    height: 12,
    borderWidth: 2,
    borderColor: colors.layout_color,
    borderRadius: 6,
    backgroundColor: colors.error.light400,
  },
});
