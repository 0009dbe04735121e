import type { AxiosResponse } from 'axios';
import { setAppsFlyerUser } from '@/analytics/attribution/appsFlyerUser';
import { Redirect } from '@/constants/routes';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { fetchAdvertisingId } from '@/core/advertisingId';
import { describeError, isRefusal, logError, serverMessageOf } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import type { UserProfile } from '@/core/models/user';
import { fetchData } from '@/core/storage/storage';
import { crashReports } from '@/platform/kits/crashReports';
import { device } from '@/platform/kits/device';
import { phoneAuth } from '@/platform/kits/phoneAuth';
import type { PhoneConfirmation } from '@/platform/kits/phoneAuth/contract';
import { storeLogin } from '../session/storeLogin';
import { fullNumberOf, usesFirebase, type Country, type PhoneNumber } from './countries';
import type { GeoLocationData } from './geoLocation';
import { recordStep } from './recordStep';

export type AppsFlyerParams = Partial<Record<'af_adgroup' | 'af_campaign' | 'af_creative', string | null>>;

export interface LoginRequest extends PhoneNumber {
  otp: string | null;
  verificationId: string | null;
  /** From Firebase's automatic verification; no code is needed then. */
  firebaseUserToken: string | null;
  geoLocationData?: GeoLocationData;
  /** Without them, the stored ones are sent. */
  appsflyer_parameters?: AppsFlyerParams;
}

interface TruecallerLoginRequest {
  authorization_code: string;
  code_verifier: string;
  geo_location_data: GeoLocationData;
}

type LoginAnswer = AxiosResponse<UserProfile>;
type Sending = PhoneConfirmation | AxiosResponse;

const FIREBASE_FAILED = 'Firebase authentication error: ';

/**
 * Every arrival sends an SMS or uses up a code, also one whose answer gets lost. And the last person's logout may end
 * while the next one signs in.
 */
const SIGN_IN_REQUEST = { noRepeat: true, outlivesPerson: true };

class FirebaseRefusal extends Error {}

/** Our server or Firebase has judged the code. Any other failure of a login says nothing about it. */
export function isRefusedCode(error: unknown): boolean {
  return error instanceof FirebaseRefusal || isRefusal(error);
}

/** Only 200 counts here, not the other successful statuses. */
export const isAccepted = <Result extends object>(result: Result): result is Extract<Result, AxiosResponse> =>
  'status' in result && result.status === 200;

export const verificationIdOf = (result: Sending | Error) =>
  'verificationId' in result ? result.verificationId : undefined;

const asError = (error: unknown) => (error instanceof Error ? error : new Error(describeError(error)));

async function sendCode(path: string, number: PhoneNumber): Promise<Sending> {
  const { cca2, otp_provider } = number.selectedCountry;
  crashReports.log(`Asking for an OTP, country - ${cca2}, provider - ${otp_provider}`);
  if (usesFirebase(number.selectedCountry)) return phoneAuth.startSignIn(fullNumberOf(number));
  return apiClient.post(path, { mobile_no: fullNumberOf(number), country: cca2 }, SIGN_IN_REQUEST);
}

/** Answers a failure instead of throwing it. */
async function sendOtpToUser(number: PhoneNumber): Promise<Sending | Error> {
  try {
    const sending = await sendCode('/login/otp/generate/', number);
    if (!usesFirebase(number.selectedCountry)) recordStep('otp generated response', number.selectedCountry);
    return sending;
  } catch (error) {
    crashReports.log(`Error in OTP Generation, error message: ${describeError(error)}`);
    return asError(error);
  }
}

async function resendOTP(number: PhoneNumber): Promise<Sending> {
  try {
    return await sendCode('/login/otp/resend/', number);
  } catch (error) {
    logError('Error in OTP Resend', error);
    throw new Error('Number limit exceeded');
  }
}

/** Stores the person and their first route, or throws and stores nothing. */
async function loginUser(request: LoginRequest): Promise<LoginAnswer> {
  const { selectedCountry, otp } = request;
  const { versionName, buildNumber } = device.app();
  const advertisingId = await fetchAdvertisingId();
  try {
    const token = usesFirebase(selectedCountry) ? await handleFirebaseAuthentication(request) : null;
    return await logIn('/login/otp/verify/', {
      otp_provider: selectedCountry.otp_provider,
      mobile_no: fullNumberOf(request),
      app_version: versionName,
      app_version_code: Number(buildNumber),
      country: selectedCountry.cca2,
      geo_location_data: request.geoLocationData,
      appsflyer_parameters: request.appsflyer_parameters ?? (await storedAppsFlyerParams()),
      advertising_id: advertisingId ?? undefined,
      ...(token ? { firebase_id_token: token } : { otp }),
    });
  } catch (error) {
    handleLoginError(error, selectedCountry);
    throw error;
  }
}

/** As `loginUser`, but answers a failure instead of throwing it. */
async function loginTrueCallerUser(request: TruecallerLoginRequest): Promise<LoginAnswer | Error> {
  try {
    return await logIn('login/truecaller/', {
      ...request,
      advertising_id: (await fetchAdvertisingId()) ?? undefined,
      appsflyer_parameters: await storedAppsFlyerParams(),
    });
  } catch (error) {
    logError('Truecaller login error:', error);
    return asError(error);
  }
}

/** The server's part only; `tavunLogOut` does the device's. Answers a failure instead of throwing it. */
async function logOut(): Promise<AxiosResponse | Error> {
  try {
    return await apiClient.post('/login/otp/logout/', undefined, { isRepeatable: true });
  } catch (error) {
    logError('Logout error:', error);
    return asError(error);
  }
}

async function logIn(path: string, body: object): Promise<LoginAnswer> {
  const response = await apiClient.post<UserProfile>(path, body, { ...SIGN_IN_REQUEST, expectsRecord: true });
  if (response.status !== 200) throw new Error('Error in login');
  const profile = response.data;
  await storeLogin(profile, firstRouteOf(profile));
  setAppsFlyerUser(String(profile.id));
  return response;
}

function firstRouteOf({ gender, preferred_languages }: UserProfile) {
  if (gender === null) return Redirect.GENDER_SELECTION_SCREEN;
  return Array.isArray(preferred_languages) ? Redirect.HOME_SCREEN : Redirect.LANGUAGE_SELECTION_SCREEN;
}

const storedAppsFlyerParams = async () =>
  (await fetchData<AppsFlyerParams>(STORAGE_KEYS.APPSFLYER_QUERY_PARAMS)) ?? {};

async function handleFirebaseAuthentication({ firebaseUserToken, verificationId, otp }: LoginRequest) {
  if (firebaseUserToken) return firebaseUserToken;
  try {
    await phoneAuth.signInWithCode(verificationId ?? '', otp ?? '');
    return await phoneAuth.idToken();
  } catch (error) {
    const message = FIREBASE_FAILED + describeError(error);
    const isOffline = (error as { code?: unknown } | undefined)?.code === 'auth/network-request-failed';
    throw isOffline ? new Error(message) : new FirebaseRefusal(message);
  }
}

function handleLoginError(error: unknown, country: Country) {
  const [prefix, cause] = usesFirebase(country)
    ? [FIREBASE_FAILED, error]
    : ['API Error: ', serverMessageOf(error) ?? error];
  crashReports.log(prefix + describeError(cause));
  logError(prefix.trimEnd(), cause);
}

export const authApiService = { sendOtpToUser, loginUser, loginTrueCallerUser, resendOTP, logOut };
