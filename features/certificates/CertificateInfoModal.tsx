import { Text, View } from 'react-native';
import { openUrl } from '@/core/utils/openUrl';
import type { CertificateInfo } from '@/libs/experts-certificates';
import { RemoteImage } from '@/platform/views/RemoteImage';
import { TavunBottomSheet } from '@/ui/TavunBottomSheet';
import { certificateTheme } from '@/ui/theme/certificateTheme';

const { styles } = certificateTheme;

interface CertificateInfoModalProps {
  modalVisible: boolean;
  hideModal: () => void;
  certificateInfo: CertificateInfo | null | undefined;
  onCertificateTap?: (hyperlink: string, title: string) => void;
}

/** Tells a customer which of a host's certificates have been verified. */
export function CertificateInfoModal({
  modalVisible,
  hideModal,
  certificateInfo,
  onCertificateTap,
}: CertificateInfoModalProps) {
  if (!certificateInfo) return null;
  const { header, subtitle, certificates } = certificateInfo;

  function openLink(hyperlink: string | undefined, title: string) {
    if (!hyperlink) return;
    onCertificateTap?.(hyperlink, title);
    void openUrl(hyperlink, 'Failed to open URL:');
  }

  return (
    <TavunBottomSheet modalVisible={modalVisible} hideModal={hideModal} height={250}>
      <View style={styles.infoSheetModalContent}>
        <View style={styles.infoSheetTopDividerLine} />
        <View style={styles.infoSheetHeaderSection}>
          <RemoteImage uri={header.imageUri} style={styles.infoSheetHeaderImage} />
          <Text role="heading" style={styles.infoSheetHeaderText}>
            {header.text}
          </Text>
        </View>
        <View style={styles.infoSheetSubtitleSection}>
          <Text style={styles.infoSheetSubtitleText}>{subtitle}</Text>
        </View>
        <View style={styles.infoSheetDividerLine} />
        <View style={styles.infoSheetCertificatesContainer}>
          {certificates.map((certificate, position) => (
            <View key={position} style={styles.infoSheetCertificateCard}>
              <View style={styles.infoSheetLogoContainer}>
                <RemoteImage
                  uri={certificate.logoUri}
                  contentFit="contain"
                  style={styles.infoSheetCertificateLogo}
                />
              </View>
              <View style={styles.infoSheetCertificateDetails}>
                <Text
                  role="link"
                  style={styles.infoSheetCertificateTitle}
                  onPress={() => openLink(certificate.hyperlink, certificate.title)}
                >
                  {certificate.title}
                </Text>
                <Text style={styles.infoSheetCertificateSubtitle}>{certificate.subtitle}</Text>
                <Text style={styles.infoSheetVerifiedAt}>{certificate.reviewedAt}</Text>
              </View>
            </View>
          ))}
        </View>
      </View>
    </TavunBottomSheet>
  );
}
