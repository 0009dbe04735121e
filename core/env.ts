// Settings come from EXPO_PUBLIC_… variables at build time (see .env.example). The bundler replaces only names that
// are written out in full.
import {
  DEFAULT_JUSPAY_ENVIRONMENT,
  DEFAULT_JUSPAY_MERCHANT_ID,
  JuspayPaymentGatewayConstants,
} from '@/constants/juspay';

const isDevelopment = process.env.EXPO_PUBLIC_ENVIRONMENT === 'development';

// Journeys get the page from the local back end itself.
const localBackEnd = globalThis.location?.origin ?? 'http://localhost:8787';
const address = process.env.EXPO_PUBLIC_API_URL ?? (isDevelopment ? localBackEnd : 'https://api.example.com');
const backEnd = address.replace(/\/*$/, '/');

/** For what isn't set. In development the back end stands in for the outside hosts. */
const fallback = isDevelopment
  ? {
      key: 'placeholder',
      images: `${backEnd}pictures/`,
      animations: backEnd,
      geolocation: `${backEnd}outside/geo/json`,
      publicIp: `${backEnd}outside/ip`,
    }
  : {
      key: '',
      images: 'https://images.example.com/',
      animations: 'https://images.example.com/',
      geolocation: 'https://geo.example.com/json',
      publicIp: 'https://ip.example.com/',
    };

const env = {
  ENVIRONMENT: isDevelopment ? 'development' : 'production',
  /** Ends with "/". */
  BASE_API_URL: backEnd,
  WSS_BASE_URL: new URL('/ws/', backEnd).href.replace(/^http/, 'ws'),
  /** Where the built-in avatars are published. Ends with "/". */
  IMAGE_HOST_URL: process.env.EXPO_PUBLIC_IMAGE_HOST_URL ?? fallback.images,
  /** Where the server's animations are published, with a blank between two. No others are played. */
  ANIMATION_HOST_URLS: process.env.EXPO_PUBLIC_ANIMATION_HOST_URLS ?? fallback.animations,
  GEOLOCATION_API_URL: process.env.EXPO_PUBLIC_GEOLOCATION_API_URL ?? fallback.geolocation,
  /** Answers the caller's public address as `{ ip }`. */
  PUBLIC_IP_URL: process.env.EXPO_PUBLIC_PUBLIC_IP_URL ?? fallback.publicIp,
  APPSFLYER_DEV_KEY: process.env.EXPO_PUBLIC_APPSFLYER_DEV_KEY ?? fallback.key,
  APPSFLYER_APP_ID: process.env.EXPO_PUBLIC_APPLE_APP_ID ?? fallback.key,
  MOENGAGE_APP_ID: process.env.EXPO_PUBLIC_MOENGAGE_APP_ID ?? fallback.key,
  STREAM_API_KEY: process.env.EXPO_PUBLIC_STREAM_API_KEY ?? fallback.key,
  STREAM_PUSH_PROVIDER: 'MivoPushV2',
  TRUECALLER_CLIENT_ID: process.env.EXPO_PUBLIC_TRUECALLER_CLIENT_ID ?? fallback.key,
  /** Juspay's client id too. */
  JUSPAY_MERCHANT_ID: process.env.EXPO_PUBLIC_JUSPAY_MERCHANT_ID ?? DEFAULT_JUSPAY_MERCHANT_ID,
  /** Whether analytics services get chat messages and whatever else people write (analytics/README.md). */
  SHARES_PEOPLES_WORDS: process.env.EXPO_PUBLIC_SHARES_PEOPLES_WORDS === 'true',
  /** Shown on Razorpay's sheet. */
  RAZORPAY_LOGO_URL: process.env.EXPO_PUBLIC_RAZORPAY_LOGO_URL ?? 'https://images.example.com/logo.png',
  /** A Lottie file on one of those hosts, for the foot of the connecting screen; may be empty. */
  CONNECTING_ANIMATION_URL: process.env.EXPO_PUBLIC_CONNECTING_ANIMATION_URL ?? '',
  CASHFREE_ENVIRONMENT: isDevelopment ? 'SANDBOX' : 'PRODUCTION',
  JUSPAY_ENVIRONMENT: isDevelopment ? JuspayPaymentGatewayConstants.SANDBOX : DEFAULT_JUSPAY_ENVIRONMENT,
} as const;

type EnvConfig = typeof env;
export const getEnvVars = (): EnvConfig => env;

export const extraConfig = {
  enableDebugger: isDevelopment,
  disableLogs: !isDevelopment,
  appsFlyerIsDebug: false,
  enableForegroundService: true,
} as const;
