import { StyleSheet } from 'react-native';
import { circlePop } from '@/assets/animations/circlePop';
import { Lottie } from '@/platform/views/Lottie';

export function OngoingSessionDot() {
  return <Lottie loop source={circlePop} style={styles.dot} />;
}

// It overhangs its line, so that the tabs keep their height.
const styles = StyleSheet.create({ dot: { width: 24, height: 24, marginVertical: -2 } });
