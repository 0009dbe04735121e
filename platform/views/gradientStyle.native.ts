import type { ViewStyle } from 'react-native';

export const gradientStyle = (...gradients: string[]): ViewStyle => ({
  experimental_backgroundImage: gradients.join(', '),
});
