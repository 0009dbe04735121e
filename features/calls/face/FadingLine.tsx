import { View } from 'react-native';
import { gradientStyle } from '@/platform/views/gradientStyle';

/** `color` is one of six hex digits. */
export function FadingLine({ width, color }: { width: number; color: string }) {
  const fading = gradientStyle(`linear-gradient(to right, ${color}00, ${color}, ${color}00)`);
  return <View style={[fading, { width, height: 1.5, marginTop: 8 }]} />;
}
