import type { PropsWithChildren } from 'react';
import { ActivityIndicator, Image, Pressable, Text, View } from 'react-native';
import { RatingState } from '../enums';
import { Strings } from '../strings';
import { useAppRatingTheme } from '../theme';

const storeLogos = {
  'the App Store': require('../images/AppStoreLogo.png'),
  'Google Play': require('../images/PlayStoreLogo.png'),
};

export type Store = keyof typeof storeLogos;

interface FooterButtonProps {
  ratingState: RatingState;
  /** 0 is none, and can't be submitted. */
  rating: number;
  submitButtonLabel: string;
  /** Where a high rating leads. */
  store?: Store;
  onStoreRatingPress?: () => void;
  onSubmit: () => void;
  isSubmitting?: boolean;
  showWhenUnrated?: boolean;
}

/** Leads to the store after a high rating, and else submits. */
export function FooterButton({
  ratingState,
  rating,
  submitButtonLabel,
  store = 'Google Play',
  onStoreRatingPress,
  onSubmit,
  isSubmitting = false,
  showWhenUnrated = false,
}: FooterButtonProps) {
  const styles = useAppRatingTheme().theme.styles.footerButton;

  if (ratingState === RatingState.UNRATED && !showWhenUnrated) return null;
  if (ratingState === RatingState.HIGH_RATING) {
    return (
      <CtaButton label={`${Strings.RATE_US_ON} ${store}`} onPress={onStoreRatingPress}>
        <View style={styles.storeButtonContent}>
          <Text style={styles.ctaButtonText}>{Strings.RATE_US_ON}</Text>
          <Image source={storeLogos[store]} resizeMode="contain" style={styles.storeIcon} />
        </View>
      </CtaButton>
    );
  }
  return (
    <CtaButton
      label={submitButtonLabel}
      isBusy={isSubmitting}
      disabled={isSubmitting || rating === 0}
      onPress={onSubmit}
    >
      {isSubmitting ? (
        <ActivityIndicator
          size="small"
          color={styles.ctaButtonTextDisabled?.color}
          style={{ height: styles.ctaButtonText?.lineHeight }}
        />
      ) : (
        <Text style={[styles.ctaButtonText, rating === 0 && styles.ctaButtonTextDisabled]}>
          {submitButtonLabel}
        </Text>
      )}
    </CtaButton>
  );
}

interface CtaButtonProps {
  label: string;
  disabled?: boolean;
  isBusy?: boolean;
  onPress?: () => void;
}

function CtaButton({ label, disabled, isBusy, onPress, children }: PropsWithChildren<CtaButtonProps>) {
  const styles = useAppRatingTheme().theme.styles.footerButton;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={isBusy}
      disabled={disabled}
      style={({ pressed }) => [
        styles.ctaButton,
        disabled && styles.ctaButtonDisabled,
        pressed && { opacity: 0.8 },
      ]}
      onPress={onPress}
    >
      {children}
    </Pressable>
  );
}
