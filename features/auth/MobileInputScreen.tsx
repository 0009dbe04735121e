import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { sendUserPII } from '@/analytics/attribution/userPII';
import { logScreenEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { serverMessageOf } from '@/core/errors';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { settle } from '@/core/settle';
import { useOneAtATime } from '@/core/useOneAtATime';
import { crashReports } from '@/platform/kits/crashReports';
import { TavunActivityIndicator } from '@/ui/TavunActivityIndicator';
import { ThemedButton } from '@/ui/ThemedButton';
import { authApiService, verificationIdOf } from './authApiService';
import { LoginPage } from './components/LoginPage';
import { MivoMobileNumberInput } from './components/MivoMobileNumberInput';
import { ThemedCheckboxWithHyperlink } from './components/ThemedCheckboxWithHyperlink';
import { defaultCountry } from './countries';
import { validateMobileNumber } from './fieldRules';
import { errorHint, infoHint } from './hints';
import type { LoginScreenProps, OtpScreenParams } from './loginRoutes';
import { startOtpTrace, stopOtpTrace } from './otpTrace';
import { recordStep } from './recordStep';
import { useLocation } from './useLocation';
import { useTruecallerLogin } from './useTruecallerLogin';

/** No control chooses another one. */
const selectedCountry = defaultCountry;
const { cca2, phoneNumberRegex } = selectedCountry;

const termsLabel = [
  { text: Strings.TERMS_AND_CONDITIONS_LABEL_PART_1, url: null },
  { text: Strings.TERMS_AND_CONDITIONS, url: Strings.TERMS_AND_CONDITIONS_URL },
  { text: Strings.TERMS_AND_CONDITIONS_LABEL_PART_2, url: null },
  { text: Strings.COMMUNITY_GUIDLINES, url: Strings.COMMUNITY_GUIDLINES_URL },
  { text: Strings.TERMS_AND_CONDITIONS_LABEL_PART_3, url: null },
];

export default function MobileInputScreen({ navigation, route }: LoginScreenProps<'MobileInputScreen'>) {
  const source = route.params?.source;
  const [mobile, setMobile] = useState('');
  const [areTermsAccepted, setTermsAccepted] = useState(true);
  const [hint, setHint] = useState(infoHint(Strings.OTP_RECEIVE_MESSAGE));
  const { geoLocationData } = useLocation();
  const truecaller = useTruecallerLogin(selectedCountry, geoLocationData, () =>
    setHint(errorHint('The sign-in with Truecaller didn’t finish. Please enter your number.')),
  );
  const isInFront = useIsInFront();
  const isFilledIn = mobile !== '' && areTermsAccepted;

  useEffect(() => crashReports.log(`Default country taken, country - ${cca2}`), []);
  useEffect(() => {
    crashReports.log(`Viewing Mobile Input Screen, source - ${source}, country - ${cca2}`);
    logScreenEvent(A.VIEWED_LOGIN_SCREEN, { [A.SOURCE]: source, [A.COUNTRY]: cca2 });
  }, [source]);

  function toggleTerms() {
    crashReports.log(`User toggled Terms and Conditions checkbox to ${!areTermsAccepted}`);
    setTermsAccepted(!areTermsAccepted);
  }

  function typeNumber(text: string) {
    setMobile(text);
    setHint(infoHint(Strings.OTP_RECEIVE_MESSAGE));
  }

  function goOn(params: Pick<OtpScreenParams, 'verificationId' | 'isUnconfirmed'>) {
    if (isInFront())
      navigation.push('OtpVerificationScreen', { mobile, selectedCountry, geoLocationData, ...params });
  }

  const [handleVerifyNumber, isRequesting] = useOneAtATime(async () => {
    if (!isFilledIn) return;
    recordStep('login_initiated', selectedCountry);
    if (!validateMobileNumber(mobile, selectedCountry)) {
      recordStep('Regex validation failed', selectedCountry, `pattern - ${phoneNumberRegex}`);
      setHint(errorHint(Strings.INVALID_PHONE_NUMBER_ERROR));
      return;
    }
    setHint(infoHint(Strings.OTP_RECEIVE_MESSAGE, colors.whiteOpacity.white40));
    void sendUserPII(mobile);
    logTapEvent(A.LOGIN_INITIATED, { [A.SCREEN_NAME]: A.LOGIN_SCREEN, [A.COUNTRY]: cca2 });

    await startOtpTrace(selectedCountry);
    await settle(authApiService.sendOtpToUser({ mobile, selectedCountry }), {
      done(sending) {
        recordStep('otp generated response', selectedCountry);
        goOn({ verificationId: verificationIdOf(sending) });
      },
      refused(error) {
        stopOtpTrace();
        setHint(errorHint(serverMessageOf(error) ?? Strings.PLEASE_TRY_AGAIN_LATER));
      },
      // The SMS may come all the same, and its code needs a field.
      unknown: () => goOn({ isUnconfirmed: true }),
    });
  });

  return (
    <LoginPage
      footer={
        <>
          <ThemedCheckboxWithHyperlink
            isChecked={areTermsAccepted}
            labelParts={termsLabel}
            onToggleCheck={toggleTerms}
          />
          <ThemedButton
            labelStyle={typography.label1P}
            title={Strings.GET_OTP}
            disabled={!isFilledIn}
            loading={isRequesting}
            onPress={handleVerifyNumber}
          />
        </>
      }
    >
      <Text role="heading" style={styles.title}>
        {Strings.LOGIN_TITLE}
      </Text>
      <MivoMobileNumberInput
        value={mobile}
        helperText={hint}
        // The keyboard would rise against Truecaller's sheet.
        autoFocus={!truecaller.isEnabled}
        onChangeText={typeNumber}
        onSubmitEditing={handleVerifyNumber}
      />
      <TavunActivityIndicator isLoading={truecaller.isLoggingIn} />
    </LoginPage>
  );
}

const styles = StyleSheet.create({
  title: { ...typography.headline1, marginBottom: 32, textAlign: 'center', color: colors.base.white },
});
