import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { RouteParams } from '@/core/navigation/routeTypes';
import type { AppsFlyerParams } from './authApiService';
import type { PhoneNumber } from './countries';
import type { GeoLocationData } from './geoLocation';

export interface OtpScreenParams extends PhoneNumber {
  /** Only where Firebase sent the code. */
  verificationId?: string;
  /** No answer came to the request for the code. */
  isUnconfirmed?: boolean;
  geoLocationData?: GeoLocationData;
  appsFlyerParams?: AppsFlyerParams;
}

export type LoginStackParams = {
  MobileInputScreen: RouteParams['LoginScreen'];
  OtpVerificationScreen: OtpScreenParams;
};

export type LoginScreenProps<Name extends keyof LoginStackParams> = NativeStackScreenProps<
  LoginStackParams,
  Name
>;
