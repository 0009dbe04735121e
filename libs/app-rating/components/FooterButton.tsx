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
  const leadsToStore = ratingState === RatingState.HIGH_RATING;
  const isBusy = isSubmitting && !leadsToStore;
  const isDisabled = isBusy || (rating === 0 && !leadsToStore);
  return (
    <Pressable
      role="button"
      aria-label={leadsToStore ? `${Strings.RATE_US_ON} ${store}` : submitButtonLabel}
      aria-busy={isBusy}
      disabled={isDisabled}
      style={({ pressed }) => [
        styles.ctaButton,
        isDisabled && styles.ctaButtonDisabled,
        pressed && { opacity: 0.8 },
      ]}
      onPress={leadsToStore ? onStoreRatingPress : onSubmit}
    >
      {leadsToStore ? (
        <View style={styles.storeButtonContent}>
          <Text style={styles.ctaButtonText}>{Strings.RATE_US_ON}</Text>
          <Image source={storeLogos[store]} resizeMode="contain" style={styles.storeIcon} />
        </View>
      ) : isBusy ? (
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
    </Pressable>
  );
}
