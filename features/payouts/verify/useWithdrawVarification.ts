import { useMutation } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { EVENT_NAMES, type EventName } from '@/constants/eventNames';
import { Redirect } from '@/constants/routes';
import { Strings } from '@/constants/strings';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { getErrorMessage, isCancellation } from '@/core/errors';
import { removeScreenFromStack } from '@/core/navigation/navigationService';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { useBackKey } from '@/core/navigation/useBackKey';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { globalValues } from '@/core/state/globalValues';
import { numberOf } from '@/core/utils/values';
import { keyboard } from '@/platform/kits/keyboard';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { ConfirmationPopUp } from './ConfirmationPopUp';
import {
  attemptsLeftAfter,
  payoutsCancelMutation,
  payoutsOtpResendMutation,
  payoutsOtpVerifyMutation,
} from './requests';
import { trackOtpEvent } from './trackOtpEvent';

export const OTP_INPUT_BOX_COUNT = 6;

const DEFAULT_WAIT_SECONDS = 59;
const DEFAULT_RETRIES = 3;

const messageOf = (error: unknown) => getErrorMessage(error, Strings.OOPS_SOMETHING_WENT_WRONG);

/**
 * A payout that waits for its one-time code. Answers are handled by `mutate`'s own callbacks, which are dropped once
 * the screen has gone: a late one leads nobody anywhere.
 */
export function useWithdrawVarification({ navigation, route }: ScreenProps<'WithdrawalVerificationScreen'>) {
  const payout = route.params.withDrawalVerificationData;
  const payoutId = payout.transaction_id ?? '';
  const { showSnackbar } = useSnackbar();
  const isInFront = useIsInFront();

  const [otp, setOtp] = useState('');
  const [otpErrorMessage, setOtpErrorMessage] = useState('');
  const [retryDuration, setRetryDuration] = useState(DEFAULT_WAIT_SECONDS);
  const [retriesLeft, setRetriesLeft] = useState(
    numberOf(payout.otp_verification?.retry_config?.retries_remaining) || DEFAULT_RETRIES,
  );

  const track = (name: EventName, properties?: object) =>
    trackOtpEvent(name, payout, { otp_resend_left: retriesLeft, ...properties });
  const trackViewed = useEffectEvent(() => track(EVENT_NAMES.VIEWED_PAYOUT_OTP_SCREEN));
  useEffect(() => trackViewed(), []);

  const warn = (error: unknown) => {
    if (!isCancellation(error)) showSnackbar(messageOf(error), ...FAILURE_LOOK);
  };
  const verification = useMutation(payoutsOtpVerifyMutation);
  const resending = useMutation(payoutsOtpResendMutation);
  const cancelling = useMutation({
    ...payoutsCancelMutation,
    onError: warn,
    onSettled: () => AppEventEmitter.emit(EventEmitterEvents.PAYOUTS_CHANGED),
  });

  /** Back to the screen that opened the withdrawal. */
  function leavePayout() {
    removeScreenFromStack(navigation, Redirect.BOTTOM_SHEET);
    removeScreenFromStack(navigation, Redirect.EARNING_WITHDRAWAL_SCREEN);
    removeScreenFromStack(navigation, Redirect.WITHDRAWAL_VERIFICATION_SCREEN);
  }

  function verifyOtpPress() {
    track(EVENT_NAMES.TAP_VARIFY_PAYOUT_OTP_CTA);
    verification.mutate(
      { payoutId, otp },
      {
        onSuccess(verdict) {
          if (verdict?.is_valid !== true) return;
          const show_app_rating_modal = verdict.show_app_rating_modal ?? false;
          removeScreenFromStack(navigation, Redirect.BOTTOM_SHEET);
          navigation.replace('EarningWithdrawalSuccessfulScreen', {
            withdrawalData: { ...payout, show_app_rating_modal },
            navigatedFromOtp: true,
          });
        },
        onError(error) {
          if (isCancellation(error)) return;
          setOtpErrorMessage(messageOf(error));
          if (attemptsLeftAfter(error) !== 0) return;
          warn(error);
          leavePayout();
        },
      },
    );
  }

  function handleResendOtp() {
    track(EVENT_NAMES.TAP_RESEND_OTP_CTA);
    setOtpErrorMessage('');
    setOtp('');
    resending.mutate(
      { payoutId },
      {
        onSuccess({ status, data }) {
          if (status !== 200) return;
          setRetryDuration(numberOf(data?.retry_config?.wait_duration_in_secs) || DEFAULT_WAIT_SECONDS);
          setRetriesLeft(numberOf(data?.retry_config?.retries_remaining) ?? DEFAULT_RETRIES);
        },
        onError(error) {
          track(EVENT_NAMES.VIEWED_OTP_LIMIT_TOAST, {
            otp_limit_timer: retryDuration,
            source_screen: Redirect.EARNING_WITHDRAWAL_SCREEN,
          });
          warn(error);
        },
      },
    );
  }

  function handleCancelPress() {
    if (!isInFront()) return; // the second of a double tap
    track(EVENT_NAMES.TAP_CANCEL_PAYOUT_OTP);
    keyboard.dismiss();
    ConfirmationPopUp.open(
      {
        closeBottomSheet() {
          track(EVENT_NAMES.TAP_CONFIRM_CANCEL_PAYOUT_OTP);
          ConfirmationPopUp.close();
        },
        navigateBack() {
          trackOtpEvent(EVENT_NAMES.TAP_CONFIRM_BACK_PAYOUT_OTP, payout, {
            user_id: globalValues.getState().user?.id ?? '',
          });
          cancelling.mutate({ payoutId });
          leavePayout();
        },
      },
      { swipeToClose: true },
    );
  }
  useBackKey(handleCancelPress);

  return {
    otpErrorMessage,
    retryDuration,
    retriesLeft,
    isDisabled: otp.length !== OTP_INPUT_BOX_COUNT,
    isLoading: verification.isPending,
    isResendLoading: resending.isPending,
    verifyOtpPress,
    handleResendOtp,
    handleCancelPress,
    handleOtpChange: setOtp,
    handleSetOtp: (code: string) => {
      setOtpErrorMessage('');
      setOtp(code);
    },
  };
}
