import { View } from 'react-native';
import bundledIcons from '@/constants/generated/bundledIcons';
import { openUrl } from '@/core/utils/openUrl';
import type { Parts } from '@/libs/ui-kit/parts';
import { files } from '@/platform/kits/files';
import { links } from '@/platform/kits/links';
import { FormScrollView } from '@/platform/views/FormScrollView';
import { Glyph } from '@/platform/views/Glyph';
import { gradientStyle } from '@/platform/views/gradientStyle';
import { Lottie } from '@/platform/views/Lottie';
import { Modal } from '@/platform/views/Modal';
import { Pdf } from '@/platform/views/Pdf';
import { RemoteImage } from '@/platform/views/RemoteImage';
import { SpokenHeading } from './SpokenHeading';

/** What the libraries in libs/ work with. */
export const parts: Parts = {
  Icon: ({ icon, size = 24, color = 'white' }) => (
    <View aria-hidden>
      <Glyph path={bundledIcons[icon]} size={size} color={color} />
    </View>
  ),
  SpokenHeading,
  Gradient: ({ colors, towards, style, children }) => (
    <View style={[style, gradientStyle(`linear-gradient(to ${towards}, ${colors.join(', ')})`)]}>
      {children}
    </View>
  ),
  Image: RemoteImage,
  // Drawn by functions of their own: on phones, their kits then wait for the first animation or document.
  Animation: (props) => <Lottie {...props} />,
  Pdf: (props) => <Pdf {...props} />,
  Modal: ({ label, onClose, children }) => (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={label}
      onRequestClose={onClose}
    >
      {children}
    </Modal>
  ),
  FormScrollView,
  canOpenUrl: (url) => links.canOpen(url),
  openUrl,
  attachFile: (form, part, file) => files.attach(form, part, file),
};
