import { StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';
import { gradientStyle } from '@/platform/views/gradientStyle';

interface HorizontalSeparatorProps {
  thickness?: number;
  topSpace?: number;
  bottomSpace?: number;
}

/** A line that fades towards its ends. */
export function HorizontalSeparator({
  thickness = 1,
  topSpace = 8,
  bottomSpace = 8,
}: HorizontalSeparatorProps) {
  return (
    <View style={[styles.line, { height: thickness, marginTop: topSpace, marginBottom: bottomSpace }]} />
  );
}

const { white10, white60 } = colors.whiteOpacity;

const styles = StyleSheet.create({
  line: {
    ...gradientStyle(`linear-gradient(to right, ${white10}, ${white60}, ${white10})`),
    alignSelf: 'center',
    width: '99%',
  },
});
