import type { AxiosError } from 'axios';
import { useState } from 'react';
import { logConversionEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { EventEmitterEvents } from '@/constants/appEvents';
import { FundAccountTypes } from '@/constants/kyc';
import { Strings } from '@/constants/strings';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { navigateTo } from '@/core/navigation/navigationService';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { settle } from '@/core/settle';
import { globalValues } from '@/core/state/globalValues';
import { useOneAtATime } from '@/core/useOneAtATime';
import { numberOf, textOf } from '@/core/utils/values';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useFailureNotice } from '@/ui/snackbar/useFailureNotice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { useFetchHostEarnings } from '../earnings/useFetchHostEarnings';
import { validatePanNumber } from '../fieldRules';
import { isOnStack } from '../isOnStack';
import { useUpiAddress } from '../upi/useUpiAddress';
import { flowProperties, statusProperties, type KycFacts } from './events';
import { kycApiService, type KycFormDetails, type KycVerificationResponse } from './kycApiService';
import { useKYCFormDetails } from './useKYCFormDetails';

const DEFAULT_ATTEMPTS = 2;

const refusalIn = (error: unknown) =>
  (error as AxiosError<KycVerificationResponse | null>).response?.data ?? {};

type View =
  | { name: 'form' }
  | { name: 'verifying' }
  | { name: 'success'; answer: KycVerificationResponse }
  | { name: 'failure'; message: string; description: string };

const payeeProperties = () => {
  const { user } = globalValues.getState();
  return {
    [A.SCREEN_NAME]: A.VERIFY_KYC_SCREEN,
    [A.TRANSFER_TYPE]: FundAccountTypes.vpa,
    [A.HOST_USER_NAME]: user?.name,
    [A.HOST_LOCALE]: user?.preferred_languages,
  };
};

/** The identity check by PAN and UPI address. */
export function useKycVerification({ navigation, route }: ScreenProps<'KYCVerificationScreen'>) {
  const { upiId, source } = route.params ?? {};
  const { showSnackbar } = useSnackbar();
  const { balance, kycConfig } = useFetchHostEarnings();
  const upi = useUpiAddress(upiId);
  const [pan, setPan] = useState({ number: '', holder: '', isEditable: true });
  const [attemptsLeft, setAttemptsLeft] = useState(DEFAULT_ATTEMPTS);
  const [view, setView] = useState<View>({ name: 'form' });
  const notice = useFailureNotice();

  /** They come again with each return to the screen, and must not replace what the host has typed. */
  function takeIn({ pan_details, vpa, remaining_retries }: KycFormDetails) {
    if (pan_details) {
      const isEditable = pan_details.is_editable ?? true;
      const onRecord = {
        number: textOf(pan_details.pan_number) ?? '',
        holder: textOf(pan_details.name) ?? '',
        isEditable,
      };
      setPan((typed) => (isEditable && typed.number ? typed : onRecord));
    }
    upi.prefill(textOf(vpa) ?? '');
    setAttemptsLeft((left) => numberOf(remaining_retries) ?? left);
  }
  const details = useKYCFormDetails(takeIn);

  const facts: KycFacts = { version: kycConfig?.version, details, upiId: upi.address };
  const isPanValid = validatePanNumber(pan.number);

  function verifyUpi() {
    logTapEvent(A.VERIFY_VPA, payeeProperties());
    void upi.verify();
  }

  function showRefusal(error: unknown) {
    if (!isOnStack(route)) return;
    const { message, description, remaining_retries } = refusalIn(error);
    const retries = numberOf(remaining_retries);
    if (retries === 0) {
      navigation.goBack();
      return showSnackbar(Strings.KYC_LIMIT_EXHAUSTED, ...FAILURE_LOOK);
    }
    setAttemptsLeft((left) => retries ?? Math.max(left - 1, 0));
    setView({
      name: 'failure',
      message: textOf(message) || Strings.KYC_FAILED,
      description: textOf(description) ?? '',
    });
  }

  const [submit] = useOneAtATime(async () => {
    const flow = flowProperties(facts);
    logTapEvent(A.KYC_VERIFICATION_SUBMIT_CTA, {
      ...flow,
      [A.SCREEN_NAME]: A.VERIFY_KYC_SCREEN,
      [A.HOST_WALLET_BALANCE]: balance,
      [A.REMAINING_RETRIES]: details?.remaining_retries,
      [A.SOURCE]: source,
      [A.VPA]: upi.address,
    });
    logConversionEvent(A.ADD_VPA, {
      ...payeeProperties(),
      [A.KYC_VERIFICATION_VERSION]: facts.version,
      [A.LABEL]: A.KYC_VERIFICATION_FLOW,
    });
    setView({ name: 'verifying' });
    await settle(kycApiService.verifyKYC({ panCardNumber: pan.number, upiId: upi.address }), {
      done: (answer) => setView({ name: 'success', answer }),
      refused: showRefusal,
      unknown() {
        if (!isOnStack(route)) return;
        setView({ name: 'form' });
        notice.unknown();
      },
    });
    // Whoever has gone back meanwhile is still asked for the check.
    AppEventEmitter.emit(EventEmitterEvents.PAYOUTS_CHANGED);
  });

  /** The withdrawal screen may lie beneath: then it comes back, and learns what has changed. */
  function handleSuccessContinue() {
    logTapEvent(A.TAP_CONTINUE, {
      ...statusProperties(facts),
      ...(pan.holder && { [A.PAN_CARD_NAME]: pan.holder }),
      [A.PAN_VERIFICATION]: true,
    });
    navigation.goBack();
    navigateTo('EarningWithdrawalScreen', {
      availableBalanceForWithdrawal: balance,
      kycVersion: facts.version ?? '',
    });
  }

  function tryAgain() {
    logTapEvent(A.TAP_TRY_AGAIN_CTA, {
      ...statusProperties(facts),
      [A.KYC_FAILURE_REASON]: view.name === 'failure' ? view.description : '',
      [A.HOST_WALLET_BALANCE]: balance,
    });
    if (attemptsLeft !== 0) setView({ name: 'form' });
  }

  return {
    facts,
    upi: { ...upi, verify: verifyUpi },
    pan: { ...pan, isValid: isPanValid },
    typePan: (text: string) => setPan({ number: text.toUpperCase(), holder: '', isEditable: true }),
    canSubmit: isPanValid && upi.status === 'verified',
    attemptsLeft,
    view,
    submit,
    handleSuccessContinue,
    tryAgain,
  };
}

export type KycVerification = ReturnType<typeof useKycVerification>;
