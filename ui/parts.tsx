import { View } from 'react-native';
import bundledIcons from '@/constants/generated/bundledIcons';
import type { Parts } from '@/libs/ui-kit/parts';
import { FormScrollView } from '@/platform/views/FormScrollView';
import { Glyph } from '@/platform/views/Glyph';
import { gradientStyle } from '@/platform/views/gradientStyle';
import { Lottie } from '@/platform/views/Lottie';
import { RemoteImage } from '@/platform/views/RemoteImage';

/** What the libraries in libs/ draw with: hand it to a `PartsProvider` above their views. */
export const parts: Parts = {
  Icon: ({ icon, size = 24, color = 'white' }) => (
    <View aria-hidden>
      <Glyph path={bundledIcons[icon]} size={size} color={color} />
    </View>
  ),
  Gradient: ({ colors: [from, to], towards, style, children }) => (
    <View style={[style, gradientStyle(`linear-gradient(to ${towards}, ${from}, ${to})`)]}>{children}</View>
  ),
  Image: RemoteImage,
  Animation: Lottie,
  FormScrollView,
};
