import { StyleSheet, Text, View } from 'react-native';
import { SecuredAnimation } from '@/assets/animations/secured';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { gradientStyle } from '@/platform/views/gradientStyle';
import { Lottie } from '@/platform/views/Lottie';

export const SecurityNote = ({ text }: { text: string }) => (
  <View style={[styles.strip, ground]}>
    <Lottie loop source={SecuredAnimation} style={styles.shield} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

const { transparent, white10 } = colors.whiteOpacity;
const ground = gradientStyle(`linear-gradient(to right, ${transparent}, ${white10}, ${transparent})`);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, padding: 10 },
  shield: { width: 24, height: 24 },
  text: { ...typography.body3, flexShrink: 1, color: colors.whiteOpacity.white80 },
});
