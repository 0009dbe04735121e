import { StyleSheet, Text, View } from 'react-native';
import { SecuredAnimation } from '@/assets/animations/secured';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { gradientStyle } from '@/platform/views/gradientStyle';
import { Lottie } from '@/platform/views/Lottie';

export const GradientFooter = () => (
  <View style={styles.footer}>
    <Lottie source={SecuredAnimation} loop style={styles.animation} />
    <Text style={styles.text}>Powered by Mivo Safety Team</Text>
  </View>
);

const { base, success, blackOpacity } = theme.colors;

const styles = StyleSheet.create({
  footer: {
    ...gradientStyle(`linear-gradient(to top, ${success.light300Bg15}, ${blackOpacity.transparent})`),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    padding: 16,
  },
  animation: { width: 32, height: 32 },
  text: { ...typography.label2, color: base.white },
});
