import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { CertificateStatus } from '../enums';
import { useCertificateTheme } from '../theme';
import type { ExpertCertificate } from '../transforms';
import { MenuComponent } from './MenuComponent';

type TellOfId = (id: string) => void;

export interface CertificateEvents {
  trackTapCertificateCard?: TellOfId;
  trackTapViewCertificateMenu?: TellOfId;
  trackViewedCertificateActions?: TellOfId;
}

interface CertificateItemProps {
  certificate: ExpertCertificate;
  handleViewPress: (file: string) => void;
  handleDeletePress: TellOfId;
  eventsActions?: CertificateEvents;
}

export function CertificateItem({
  certificate: { id: numericId, title, subtitle, status, file },
  handleViewPress,
  handleDeletePress,
  eventsActions = {},
}: CertificateItemProps) {
  const { styles, colors } = useCertificateTheme().theme;
  const { trackTapCertificateCard, trackTapViewCertificateMenu, trackViewedCertificateActions } =
    eventsActions;
  const id = String(numericId);

  function view(report?: TellOfId) {
    if (!file) return;
    report?.(id);
    handleViewPress(file);
  }

  const menuOptions = [
    { title: 'View', titleColor: colors.text.primary, onPress: () => view(trackTapViewCertificateMenu) },
    {
      title: 'Delete',
      titleColor: colors.text.error,
      disabled: status === CertificateStatus.APPROVED,
      onPress: () => handleDeletePress(id),
    },
  ];

  return (
    <View testID="certificate" style={styles.certificateItem}>
      {/* Behind the rest, not around it: a button can't hold another one, which the menu has. */}
      <Pressable
        role="button"
        aria-label={[title, subtitle].filter(Boolean).join(', ')}
        style={({ pressed }) => [own.cover, pressed && styles.menuActiveBackground]}
        onPress={() => view(trackTapCertificateCard)}
      />
      <View aria-hidden style={[styles.row, own.texts]}>
        <Image source={require('../images/certificate-icon.png')} style={styles.certificateIcon} />
        <View style={styles.certificateTextContainer}>
          <Text style={styles.certificateTitle}>{title}</Text>
          <Text
            style={
              status === CertificateStatus.REJECTED
                ? styles.certificateSubtitleError
                : styles.certificateSubtitle
            }
          >
            {subtitle}
          </Text>
        </View>
      </View>
      <MenuComponent
        menuOptions={menuOptions}
        optionsBackgroundColor={colors.layout.secondary.color2}
        onVisibilityChange={(isOpen) => isOpen && trackViewedCertificateActions?.(id)}
      />
    </View>
  );
}

const own = StyleSheet.create({
  cover: { position: 'absolute', inset: 0, borderRadius: 16 },
  texts: { flex: 1, pointerEvents: 'none' },
});
