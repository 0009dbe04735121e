import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { borderRadius, spacing } from '@/constants/tokens';
import { typography } from '@/constants/typography';
import { SpokenHeading } from '@/libs/SpokenHeading';
import { ThemedButton } from '@/ui/ThemedButton';
import { TitledScreen } from '@/ui/TitledScreen';
import { ContactCustomerSupport } from '../contact/ContactCustomerSupport';
import { ContactSupportButton } from '../contact/ContactSupportButton';
import { ButtonVariant, ButtonVariantStyleMap, type PaymentConfig } from './paymentConfig';

export function PaymentScreen({ paymentConfig: config }: { paymentConfig: PaymentConfig }) {
  const { title, subtitle, customerSupportText, buttonLabel, buttonFn } = config;
  const contact = customerSupportText && `${customerSupportText} ${Strings.CONTACT_SUPPORT_EMAIL}`;

  return (
    <TitledScreen variant="tertiary" hasHeader={config.showHeader === true}>
      <View style={styles.column}>
        {config.showActivityIndicator && <ActivityIndicator size={112} color={colors.base.white} />}
        {config.iconComponent && <View style={styles.badge}>{config.iconComponent}</View>}
        {(title || subtitle || customerSupportText) && (
          <View style={styles.texts}>
            {title && (
              <SpokenHeading detail={subtitle ?? contact} style={styles.title}>
                {title}
              </SpokenHeading>
            )}
            {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
            {config.showCustomerSupportBtn && <ContactSupportButton style={styles.supportButton} />}
            {customerSupportText && (
              <ContactCustomerSupport
                message={customerSupportText}
                typographyStyle={typography.body2}
                messageColor={colors.whiteOpacity.white70}
              />
            )}
          </View>
        )}
        {buttonLabel && buttonFn && (
          <ThemedButton
            title={buttonLabel}
            onPress={buttonFn}
            buttonStyle={styles.button}
            {...ButtonVariantStyleMap[config.buttonVariant ?? ButtonVariant.DEFAULT]}
          />
        )}
      </View>
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  column: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xxl,
    paddingHorizontal: spacing.xxxl,
  },
  badge: {
    padding: spacing.lg,
    borderRadius: borderRadius.full,
    backgroundColor: colors.whiteOpacity.white20,
  },
  texts: { alignItems: 'center', alignSelf: 'stretch', gap: spacing.md },
  title: { ...typography.headline2, color: colors.base.white, textAlign: 'center' },
  subtitle: { ...typography.body2, maxWidth: 296, color: colors.whiteOpacity.white70, textAlign: 'center' },
  supportButton: { marginTop: spacing.md },
  button: { alignSelf: 'stretch', borderWidth: 1, borderColor: colors.base.white },
});
