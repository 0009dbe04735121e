import { Text, View } from 'react-native';
import { Lottie } from '@/platform/views/Lottie';
import { useCertificateTheme } from '../theme';
import { AlternativeLoaderAnimation, CertificateLoaderAnimation } from './loaders';

export function CertificateLoading({ label, subLabel }: { label: string; subLabel: string }) {
  const { styles, source } = useCertificateTheme().theme;
  return (
    <View role="status" style={styles.loadingContainer}>
      <View style={styles.loadingLoaderContainer}>
        <Lottie
          loop
          source={source === 'mivo' ? CertificateLoaderAnimation : AlternativeLoaderAnimation}
          style={styles.loadingLottie}
        />
      </View>
      <View style={styles.loadingTextContainer}>
        <Text style={styles.loadingTitle}>{label}</Text>
        <Text style={styles.loadingSubtitle}>{subLabel}</Text>
      </View>
    </View>
  );
}
