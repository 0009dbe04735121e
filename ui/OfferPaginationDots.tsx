import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '@/constants/colors';

interface OfferPaginationDotsProps {
  count: number;
  currentIndex: number;
  dotStyle?: StyleProp<ViewStyle>;
  activeDotStyle?: StyleProp<ViewStyle>;
}

export function OfferPaginationDots({
  count,
  currentIndex,
  dotStyle,
  activeDotStyle,
}: OfferPaginationDotsProps) {
  return (
    <View accessible role="img" aria-label={`Page ${currentIndex + 1} of ${count}`} style={styles.row}>
      {Array.from({ length: count }, (_, index) => (
        <View
          key={index}
          style={[styles.dot, dotStyle, index === currentIndex && [styles.active, activeDotStyle]]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 4 },
  dot: {
    width: 4,
    height: 4,
    borderRadius: 4,
    marginHorizontal: 4,
    backgroundColor: colors.whiteOpacity.white20,
  },
  active: { width: 6, height: 6, backgroundColor: colors.base.white },
});
