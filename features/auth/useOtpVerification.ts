import { useEffect, useRef, useState } from 'react';
import { logConversionEvent, logGenericEvent, logScreenEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { Strings } from '@/constants/strings';
import { describeError } from '@/core/errors';
import { useSmsCode } from '@/core/useSmsCode';
import { validateOtp } from '@/core/utils/validators';
import { crashReports } from '@/platform/kits/crashReports';
import { phoneAuth } from '@/platform/kits/phoneAuth';
import { authApiService, isRefusedCode, verificationIdOf, type LoginRequest } from './authApiService';
import { geoLocationAnalytics } from './geoLocation';
import { errorHint, infoHint } from './hints';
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
  const [hint, setHint] = useState(infoHint());
  const [verificationId, setVerificationId] = useState(params.verificationId ?? null);
  const [isAutoFetching, setAutoFetching] = useState(true);
  const [wasReadFromSms, setReadFromSms] = useState(false);
  const [isVerifying, setVerifying] = useState(false);
  const latestCheck = useRef(0);
  const [resendStage, setResendStage] = useState<'counting' | 'allowed' | 'resending'>('counting');

  useEffect(
    () => logScreenEvent(A.VIEWED_OTP_SCREEN, { [A.SCREEN_NAME]: A.OTP_SCREEN, [A.COUNTRY]: cca2 }),
    [cca2],
  );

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

  function verify(otp: string) {
    recordStep('Verify OTP button clicked', selectedCountry);
    setAutoFetching(false);
    setHint(infoHint());
    if (!validateOtp(otp)) {
      logRefusal();
      return setHint(errorHint(Strings.OTP_LENGTH_ERROR));
    }

    crashReports.log('OTP verification initiated');
    const thisCheck = ++latestCheck.current;
    logIn({ otp, verificationId, firebaseUserToken: null, appsflyer_parameters: appsFlyerParams }).catch(
      (error: unknown) => {
        logRefusal();
        // Whoever puts a digit right meanwhile starts another check, which this late answer says nothing about.
        if (thisCheck !== latestCheck.current) return;
        setVerifying(false);
        setHint(errorHint(isRefusedCode(error) ? Strings.INVALID_OTP_ERROR : Strings.NETWORK_ERROR));
      },
    );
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
    setResendStage('allowed');
  }

  async function resend() {
    recordStep('Resend OTP button clicked', selectedCountry);
    setOtpDigits('');
    setHint(infoHint());
    setResendStage('resending');
    const sending = await authApiService.resendOTP(number).catch(() => null);
    if (!sending) return setResendStage('allowed');

    crashReports.log('OTP resent');
    setVerificationId(verificationIdOf(sending) ?? null);
    setAutoFetching(true);
    setResendStage('counting');
  }

  useFirebaseVerification(number, () => {
    logInWithFirebaseUser().catch((error) => {
      crashReports.log(`Error during auto login verification: ${describeError(error)}`);
      setVerifying(false);
    });
  });

  useSmsCode((code) => {
    setAutoFetching(false);
    setHint(infoHint());
    setReadFromSms(true);
    changeDigits(code);
  });

  function submit() {
    if (otpDigits !== '' && !isVerifying) verify(otpDigits);
  }

  return {
    otpDigits,
    hint,
    isAutoFetching,
    isVerifying,
    resendStage,
    changeDigits,
    submit,
    allowResend,
    resend,
  };
}
