import { useEffect, useEffectEvent, useState } from 'react';
import { Strings } from '@/constants/strings';
import { useOneAtATime } from '@/core/useOneAtATime';
import { isIOS } from '@/core/utils/device';
import { openUrl } from '@/core/utils/openUrl';
import {
  buildExperienceTitle,
  FEEDBACK_TYPE,
  RATING_STATUS,
  RatingState,
  ThemedRatingBottomSheet,
  TRIGGER_SOURCE,
  useSubmitAppRating,
  useSubmitAppStoreRating,
  type AppRatingRequest,
} from '@/libs/app-rating';
import { TavunBottomSheet } from '@/ui/TavunBottomSheet';
import { appRatingTheme } from '@/ui/theme/appRatingTheme';
import { ratingConfig, signedInUserId, triggerFields } from './ratingRequest';
import { createTriggerData, useAppRatingStore, type RatingPrompt } from './useAppRatingStore';
import { useAppRatingTracking } from './useAppRatingTracking';
import { useReasons } from './useReasons';
import { useSubmission } from './useSubmission';
import { useThanks } from './useThanks';

const { UNRATED, LOW_RATING, HIGH_RATING } = RatingState;
const { SUBMITTED, DISMISSED } = RATING_STATUS;

/**
 * Each step's; the second has room for two rows of reasons. More would scroll, out of sight: whatever is added to a
 * step needs its height here.
 */
const HEIGHTS = { [UNRATED]: 220, [LOW_RATING]: 302, [HIGH_RATING]: 366 };

/** The sheet is gone before the store comes up. */
const STORE_OPENS_AFTER_MS = 300;

const NO_TRIGGER = createTriggerData(TRIGGER_SOURCE.BOOKING, 0);

export interface AppRatingBottomSheetProps extends Partial<
  Pick<RatingPrompt, 'currentRating' | 'currentRatingState'>
> {
  /** Must also clear the prompt. */
  hideModal: () => void;
  screenName: string;
}

/** Asks for a rating of the app. It is open as long as it is mounted. */
export function AppRatingBottomSheet({
  hideModal,
  currentRating = 0,
  currentRatingState = UNRATED,
  screenName,
}: AppRatingBottomSheetProps) {
  const trigger = useAppRatingStore((prompt) => prompt.trigger);
  const { setCurrentRating, setCurrentRatingState } = useAppRatingStore.getState();
  const [rating, setRating] = useState(currentRating);
  const [step, setStep] = useState<RatingState>(currentRatingState);

  const reasons = useReasons(FEEDBACK_TYPE.APP);
  const { submitAppRating, submitAppRatingAsync } = useSubmitAppRating(ratingConfig);
  const { submitAppStoreRating } = useSubmitAppStoreRating(ratingConfig);
  const thank = useThanks();
  const tracking = useAppRatingTracking({
    screen_name: screenName,
    reference_type: trigger?.entityType,
    reference_id: trigger?.entityId,
    rating_flow_type: Strings.RATING_FLOW_APP_RATING,
  });

  function logStep(shown: RatingState) {
    if (shown === UNRATED) tracking.trackViewedAppRatingBs();
    if (shown === LOW_RATING) tracking.trackViewedAppRatingFeedbackBs(rating);
    if (shown === HIGH_RATING) tracking.trackViewedStoreRatingBs(rating);
  }

  const open = useEffectEvent(() => {
    // Both: this screen may not have taken the prompt's own, and the next one must not mix them.
    setCurrentRating(rating);
    setCurrentRatingState(step);
    logStep(step);
    void reasons.refetch({ cancelRefetch: false });
  });
  useEffect(() => open(), []);

  function rate(given: number) {
    tracking.trackTapRating(given);
    setRating(given);
    setCurrentRating(given);
  }

  const requestOf = (user: number, status: AppRatingRequest['status']): AppRatingRequest => ({
    feedbackMessageIds: [],
    user,
    rating,
    ...triggerFields(trigger ?? NO_TRIGGER),
    status,
  });

  async function send(_rating: number, selectedIds: number[]) {
    tracking.trackTapAppRatingSubmit({ rating_value: rating, selected_tags: selectedIds });
    const user = signedInUserId();
    if (!user) return console.warn('User ID not available');
    const request = { ...requestOf(user, SUBMITTED), feedbackMessageIds: selectedIds, otherText: '' };
    const { transformed } = await submitAppRatingAsync(request);
    thank(transformed.message);
    tracking.trackViewedAppFeedbackReceivedToast(rating);
  }
  const { submit, isSubmitting, isSent } = useSubmission(send, hideModal);

  const [goToStore] = useOneAtATime(() => {
    tracking.trackTapRateUsOnStore();
    hideModal();
    const user = signedInUserId();
    if (!user) return console.warn('User ID not available');
    submitAppRating(requestOf(user, SUBMITTED));
    submitAppStoreRating({ status: SUBMITTED });
    const page = isIOS() ? Strings.APP_STORE_URL : Strings.PLAY_STORE_URL;
    setTimeout(() => void openUrl(page, 'Failed to open store:'), STORE_OPENS_AFTER_MS);
  });

  function dismiss() {
    if (step === HIGH_RATING) tracking.trackCloseStoreRatingBs(rating);
    else tracking.trackCloseAppRatingBs(rating);
    const user = signedInUserId();
    if (!user || step === UNRATED) return;
    submitAppRating({ ...requestOf(user, DISMISSED), otherText: '' });
    if (step === HIGH_RATING) submitAppStoreRating({ status: DISMISSED });
  }

  const [close] = useOneAtATime(() => {
    if (!isSent) dismiss();
    hideModal();
  });

  return (
    <TavunBottomSheet modalVisible hideModal={close} height={HEIGHTS[step]}>
      <ThemedRatingBottomSheet
        theme={appRatingTheme}
        state={{
          title: buildExperienceTitle(Strings.MIVO_APP_NAME),
          store: isIOS() ? 'the App Store' : 'Google Play',
          threshold: reasons.threshold,
          currentRating,
          currentRatingState,
          isVisible: true,
          reasons: reasons.reasons,
          isFetching: reasons.isFetching,
          isSubmitting,
        }}
        actions={{
          onRatingChange: rate,
          onRatingStateChange: (next) => {
            setStep(next);
            logStep(next);
          },
          onSubmitPress: (...low) => void submit(...low),
          onStoreRatingPress: () => void goToStore(),
        }}
      />
    </TavunBottomSheet>
  );
}
