import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { getEnvVars } from '@/core/env';
import { SpokenHeading } from '@/libs/SpokenHeading';
import { useColumn } from '@/libs/ui-kit/column';
import { Lottie } from '@/platform/views/Lottie';
import { RemoteImage } from '@/platform/views/RemoteImage';
import { balanced } from '@/ui/balanced';
import { ConnectingBackdrop } from './ConnectingBackdrop';
import { OutlinedButton } from './OutlinedButton';

const PICTURE = 100;

interface FindingWellnessBuddyLayoutProps {
  title: string;
  subtitle: string;
  image?: string | null;
  buttonName?: string;
  onPress?: () => void;
  /** The subtitle stands above the title. */
  titleReversed?: boolean;
}

/** Every wait for a host. */
export function FindingWellnessBuddyLayout({
  title,
  subtitle,
  image,
  buttonName,
  onPress,
  titleReversed = false,
}: FindingWellnessBuddyLayoutProps) {
  const banner = getEnvVars().CONNECTING_ANIMATION_URL;
  return (
    <View style={styles.screen}>
      <ConnectingBackdrop raisedBy={100} />
      {image ? <RemoteImage uri={image} contentFit="contain" style={styles.picture} /> : null}
      <View style={[styles.block, useColumn()]}>
        <View style={[styles.texts, titleReversed && styles.reversed]}>
          <SpokenHeading detail={subtitle} {...balanced} style={styles.title}>
            {title}
          </SpokenHeading>
          <Text style={styles.subtitle}>{subtitle}</Text>
        </View>
        {buttonName ? <OutlinedButton title={buttonName} onPress={onPress} /> : null}
        <View style={styles.banner}>
          {banner ? <Lottie source={banner} loop contentFit="cover" style={StyleSheet.absoluteFill} /> : null}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: {
    width: PICTURE,
    height: PICTURE,
    borderRadius: PICTURE / 2,
    borderWidth: 1,
    borderColor: colors.whiteOpacity.white40,
    transform: [{ translateY: -98 }],
  },
  block: { position: 'absolute', top: '50%', alignItems: 'center', gap: 24 },
  texts: { gap: 8, paddingHorizontal: 16 },
  reversed: { flexDirection: 'column-reverse' },
  title: { ...typography.headline2, color: colors.base.white, textAlign: 'center' },
  subtitle: { ...typography.body2, color: colors.whiteOpacity.white70, textAlign: 'center' },
  banner: { width: '90%', height: 80, marginTop: 30, borderRadius: 16, overflow: 'hidden' },
});
