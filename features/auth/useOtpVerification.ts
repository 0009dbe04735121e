import { useRef, useState } from 'react';
import { logConversionEvent, logGenericEvent, logTapEvent } from '@/analytics/events';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { Strings } from '@/constants/strings';
import { describeError, serverMessageOf } from '@/core/errors';
import { settle } from '@/core/settle';
import { useOneAtATime } from '@/core/useOneAtATime';
import { awaitSms, useSmsCode } from '@/core/useSmsCode';
import { crashReports } from '@/platform/kits/crashReports';
import { phoneAuth } from '@/platform/kits/phoneAuth';
import { authApiService, verificationIdOf, type LoginRequest } from './authApiService';
import { validateOtp } from './fieldRules';
import { geoLocationAnalytics } from './geoLocation';
import { errorHint, infoHint, type Hint } from './hints';
import type { OtpScreenParams } from './loginRoutes';
import { stopOtpTrace } from './otpTrace';
import { recordStep } from './recordStep';
import { useEnterApp } from './useEnterApp';
import { useFirebaseVerification } from './useFirebaseVerification';

export const OTP_LENGTH = 6;

const CAMPAIGN_KEYS = [A.APPSFLYER_ADGROUP, A.APPSFLYER_CAMPAIGN, A.APPSFLYER_CREATIVE] as const;

type Proof = Omit<LoginRequest, 'mobile' | 'selectedCountry'>;

/** The three ways from a sent code to a login: it is typed, it is read from the SMS, or Firebase vouches without it. */
export function useOtpVerification(params: OtpScreenParams) {
  const { mobile, selectedCountry, geoLocationData = {}, appsFlyerParams } = params;
  const number = { mobile, selectedCountry };
  const { cca2 } = selectedCountry;

  const [otpDigits, setOtpDigits] = useState('');
  const [hint, setHint] = useState(infoHint(params.isUnconfirmed ? Strings.OTP_MAY_COME : ''));
  const [verificationId, setVerificationId] = useState(params.verificationId ?? null);
  const [isAutoFetching, setAutoFetching] = useState(!params.isUnconfirmed);
  const [wasReadFromSms, setReadFromSms] = useState(false);
  const [isVerifying, setVerifying] = useState(false);
  const codeUnderWay = useRef<string>(undefined);
  const unansweredCode = useRef<string>(undefined);
  const [mayResend, setMayResend] = useState(false);

  useViewEvent(A.VIEWED_OTP_SCREEN, { [A.SCREEN_NAME]: A.OTP_SCREEN, [A.COUNTRY]: cca2 });

  const enterApp = useEnterApp('OtpVerificationScreen', () => {
    recordStep('Login Successful, setting global user properties', selectedCountry);
    const campaign = CAMPAIGN_KEYS.map((key) => [key, appsFlyerParams?.[key]]).filter(([, value]) => value);
    logConversionEvent(A.LOGIN, {
      [A.TYPE]: A.OTP,
      [A.SCREEN_NAME]: A.OTP_SCREEN,
      [A.OTP_VALID]: true,
      [A.REDIRECTION_POSSIBLE]: true,
      [A.AUTO_OTP_FETCHED]: wasReadFromSms,
      [A.OTP_PROVIDER]: selectedCountry.otp_provider,
      ...geoLocationAnalytics(geoLocationData),
      ...Object.fromEntries(campaign),
    });
  });

  /** After a success the button keeps its spinner until the next screen is there. */
  async function logIn(proof: Proof) {
    setVerifying(true);
    await authApiService.loginUser({ ...number, geoLocationData, ...proof });
    crashReports.log('User successfully logged in');
    await enterApp();
  }

  const logRefusal = () =>
    logTapEvent(A.VERIFY_OTP, {
      [A.SCREEN_NAME]: A.OTP_SCREEN,
      [A.OTP_VALID]: false,
      [A.REDIRECTION_POSSIBLE]: false,
    });

  function endCheck(otp: string, outcome: Hint) {
    logRefusal();
    // The person may have corrected a digit and started another check, which this late answer says nothing about.
    if (otp !== codeUnderWay.current) return;
    codeUnderWay.current = undefined;
    setVerifying(false);
    setHint(outcome);
    if (otp === unansweredCode.current) allowResend();
  }

  function verify(otp: string) {
    if (otp === codeUnderWay.current) return;
    recordStep('Verify OTP button clicked', selectedCountry);
    setAutoFetching(false);
    setHint(infoHint());
    if (!validateOtp(otp)) {
      logRefusal();
      return setHint(errorHint(Strings.OTP_LENGTH_ERROR));
    }

    crashReports.log('OTP verification initiated');
    codeUnderWay.current = otp;
    const proof = { otp, verificationId, firebaseUserToken: null, appsflyer_parameters: appsFlyerParams };
    void settle(logIn(proof), {
      done() {},
      // A code can be used once. If the first answer got lost, the code may have been right, and is used up now.
      refused() {
        const isFirstCheck = otp !== unansweredCode.current;
        endCheck(
          otp,
          errorHint(isFirstCheck ? Strings.INVALID_OTP_ERROR : 'This OTP is wrong or used. Resend it.'),
        );
      },
      unknown() {
        unansweredCode.current = otp;
        endCheck(otp, infoHint('No answer came. Try again or resend it.'));
      },
    });
  }

  async function logInWithFirebaseUser() {
    const firebaseUserToken = await phoneAuth.idToken();
    logGenericEvent(A.AUTOMATIC_LOGIN_WITH_FIREBASE, { [A.SCREEN_NAME]: A.OTP_SCREEN, [A.COUNTRY]: cca2 });
    await logIn({ otp: null, verificationId: null, firebaseUserToken });
  }

  function changeDigits(digits: string) {
    setOtpDigits(digits);
    if (digits === otpDigits || digits.length !== OTP_LENGTH) return;
    stopOtpTrace();
    verify(digits);
  }

  function allowResend() {
    crashReports.log('User can now resend OTP');
    setAutoFetching(false);
    setMayResend(true);
  }

  function awaitNewCode() {
    setOtpDigits('');
    setMayResend(false);
  }

  const [resend, isResending] = useOneAtATime(async () => {
    recordStep('Resend OTP button clicked', selectedCountry);
    setHint(infoHint());
    awaitSms();
    await settle(authApiService.resendOTP(number), {
      done(sending) {
        crashReports.log('OTP resent');
        setVerificationId(verificationIdOf(sending) ?? null);
        setAutoFetching(true);
        awaitNewCode();
      },
      refused: (error) => setHint(errorHint(serverMessageOf(error) ?? Strings.PLEASE_TRY_AGAIN_LATER)),
      // Only a few may be sent, and this one may be on its way.
      unknown() {
        setHint(infoHint(Strings.OTP_MAY_COME));
        awaitNewCode();
      },
    });
  });

  useFirebaseVerification(number, () => {
    function giveUp(error: unknown) {
      crashReports.log(`Error during auto login verification: ${describeError(error)}`);
      setVerifying(false);
    }
    void settle(logInWithFirebaseUser(), { done() {}, refused: giveUp, unknown: giveUp });
  });

  useSmsCode((code) => {
    setAutoFetching(false);
    setHint(infoHint());
    setReadFromSms(true);
    changeDigits(code);
  });

  function submit() {
    if (otpDigits !== '') verify(otpDigits);
  }

  return {
    otpDigits,
    hint,
    isAutoFetching,
    isVerifying,
    mayResend,
    isResending,
    changeDigits,
    submit,
    allowResend,
    resend,
  };
}
