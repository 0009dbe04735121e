import { Image, StyleSheet, type ImageStyle, type StyleProp } from 'react-native';
import { RemoteImage } from '@/platform/views/RemoteImage';

const coinPackage = require('@/assets/images/coin-package.png');

/** The server's picture of a package or an offer. A heap of coins stands in for one that is missing or can't be loaded. */
export const PackagePicture = ({ uri, style }: { uri: string | undefined; style: StyleProp<ImageStyle> }) => (
  <RemoteImage
    uri={uri}
    contentFit="contain"
    style={style}
    standIn={<Image aria-hidden source={coinPackage} resizeMode="contain" style={styles.standIn} />}
  />
);

const styles = StyleSheet.create({ standIn: { width: '100%', height: '100%', maxHeight: 96 } });
