import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/routeTypes';

/** The transparent route behind `showBottomSheet`. */
export default function BottomSheetWrapper({ route }: ScreenProps<'BottomSheet'>) {
  const children = route.params?.children;
  return <View style={{ flex: 1 }}>{typeof children === 'function' ? children() : null}</View>;
}
