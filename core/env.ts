// Settings come from EXPO_PUBLIC_… variables at build time (see .env.example). The bundler replaces only names that
// are written out in full.
import {
  DEFAULT_JUSPAY_ENVIRONMENT,
  DEFAULT_JUSPAY_MERCHANT_ID,
  JuspayPaymentGatewayConstants,
} from '@/constants/juspay';

export interface EnvConfig {
  ENVIRONMENT: 'development' | 'production';
  /** Ends with "/". */
  BASE_API_URL: string;
  WSS_BASE_URL: string;
  /** Where the built-in avatars are published. Ends with "/". */
  IMAGE_HOST_URL: string;
  /** Where the server's animations are published, with a blank between two. No others are played. */
  ANIMATION_HOST_URLS: string;
  GEOLOCATION_API_URL: string;
  /** Answers the caller's public address as `{ ip }`. */
  PUBLIC_IP_URL: string;
  APPSFLYER_DEV_KEY: string;
  APPSFLYER_APP_ID: string;
  MOENGAGE_APP_ID: string;
  STREAM_API_KEY: string;
  STREAM_PUSH_PROVIDER: string;
  TRUECALLER_CLIENT_ID: string;
  /** Juspay's client id too. */
  JUSPAY_MERCHANT_ID: string;
  /** Whether analytics services get chat messages and whatever else people write (analytics/README.md). */
  SHARES_PEOPLES_WORDS: boolean;
  /** Shown on Razorpay's sheet. */
  RAZORPAY_LOGO_URL: string;
  /** A Lottie file on one of those hosts, for the foot of the connecting screen; may be empty. */
  CONNECTING_ANIMATION_URL: string;
  CASHFREE_ENVIRONMENT: 'SANDBOX' | 'PRODUCTION';
  JUSPAY_ENVIRONMENT: 'sandbox' | 'production';
}

function backEndAt(address: string) {
  const root = address.replace(/\/*$/, '/');
  return { BASE_API_URL: root, WSS_BASE_URL: new URL('/ws/', root).href.replace(/^http/, 'ws') };
}

const serviceKeys = (fallback: string) => ({
  APPSFLYER_DEV_KEY: process.env.EXPO_PUBLIC_APPSFLYER_DEV_KEY ?? fallback,
  APPSFLYER_APP_ID: process.env.EXPO_PUBLIC_APPLE_APP_ID ?? fallback,
  MOENGAGE_APP_ID: process.env.EXPO_PUBLIC_MOENGAGE_APP_ID ?? fallback,
  STREAM_API_KEY: process.env.EXPO_PUBLIC_STREAM_API_KEY ?? fallback,
  TRUECALLER_CLIENT_ID: process.env.EXPO_PUBLIC_TRUECALLER_CLIENT_ID ?? fallback,
  JUSPAY_MERCHANT_ID: process.env.EXPO_PUBLIC_JUSPAY_MERCHANT_ID ?? DEFAULT_JUSPAY_MERCHANT_ID,
  RAZORPAY_LOGO_URL: process.env.EXPO_PUBLIC_RAZORPAY_LOGO_URL ?? 'https://images.example.com/logo.png',
  CONNECTING_ANIMATION_URL: process.env.EXPO_PUBLIC_CONNECTING_ANIMATION_URL ?? '',
  STREAM_PUSH_PROVIDER: 'MivoPushV2',
  SHARES_PEOPLES_WORDS: process.env.EXPO_PUBLIC_SHARES_PEOPLES_WORDS === 'true',
});

function development(): EnvConfig {
  // Journeys get the page from the local back end itself, which also stands in for the two outside look-ups.
  const backEnd = backEndAt(
    process.env.EXPO_PUBLIC_API_URL ?? globalThis.location?.origin ?? 'http://localhost:8787',
  );
  return {
    ENVIRONMENT: 'development',
    ...backEnd,
    ...serviceKeys('placeholder'),
    IMAGE_HOST_URL: process.env.EXPO_PUBLIC_IMAGE_HOST_URL ?? `${backEnd.BASE_API_URL}pictures/`,
    ANIMATION_HOST_URLS: process.env.EXPO_PUBLIC_ANIMATION_HOST_URLS ?? backEnd.BASE_API_URL,
    GEOLOCATION_API_URL:
      process.env.EXPO_PUBLIC_GEOLOCATION_API_URL ?? `${backEnd.BASE_API_URL}outside/geo/json`,
    PUBLIC_IP_URL: process.env.EXPO_PUBLIC_PUBLIC_IP_URL ?? `${backEnd.BASE_API_URL}outside/ip`,
    CASHFREE_ENVIRONMENT: 'SANDBOX',
    JUSPAY_ENVIRONMENT: JuspayPaymentGatewayConstants.SANDBOX,
  };
}

function production(): EnvConfig {
  return {
    ENVIRONMENT: 'production',
    ...backEndAt(process.env.EXPO_PUBLIC_API_URL ?? 'https://api.example.com'),
    ...serviceKeys(''),
    IMAGE_HOST_URL: process.env.EXPO_PUBLIC_IMAGE_HOST_URL ?? 'https://images.example.com/',
    ANIMATION_HOST_URLS: process.env.EXPO_PUBLIC_ANIMATION_HOST_URLS ?? 'https://images.example.com/',
    GEOLOCATION_API_URL: process.env.EXPO_PUBLIC_GEOLOCATION_API_URL ?? 'https://geo.example.com/json',
    PUBLIC_IP_URL: process.env.EXPO_PUBLIC_PUBLIC_IP_URL ?? 'https://ip.example.com/',
    CASHFREE_ENVIRONMENT: 'PRODUCTION',
    JUSPAY_ENVIRONMENT: DEFAULT_JUSPAY_ENVIRONMENT,
  };
}

const env = process.env.EXPO_PUBLIC_ENVIRONMENT === 'development' ? development() : production();

export const getEnvVars = (): Readonly<EnvConfig> => env;

export const extraConfig = {
  enableDebugger: env.ENVIRONMENT !== 'production',
  disableLogs: env.ENVIRONMENT === 'production',
  appsFlyerIsDebug: false,
  enableForegroundService: true,
} as const;
