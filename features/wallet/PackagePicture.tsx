import { Image, StyleSheet, type ImageStyle, type StyleProp } from 'react-native';
import { RemoteImage } from '@/platform/views/RemoteImage';

const coinPackage = require('@/assets/images/coin-package.png');

/** What the server draws for a package or an offer. Without it, or if it can't be loaded, a heap of coins. */
export const PackagePicture = ({ uri, style }: { uri: string | undefined; style: StyleProp<ImageStyle> }) => (
  <RemoteImage
    uri={uri}
    contentFit="contain"
    style={style}
    standIn={<Image aria-hidden source={coinPackage} resizeMode="contain" style={styles.standIn} />}
  />
);

const styles = StyleSheet.create({ standIn: { width: '100%', height: '100%', maxHeight: 96 } });
