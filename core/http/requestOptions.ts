import type { InternalAxiosRequestConfig } from 'axios';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** For requests that move money, place a booking or use up an attempt: a lost answer must not send them twice. */
    noRepeat?: boolean;
    /** The caller reads the answer's fields, so any other body (`null`, a text, a list) is a failed request. */
    expectsRecord?: boolean;
    /** For requests that belong to nobody, as the sign-in's do. Any other is cancelled once the signed-in person has changed. */
    outlivesPerson?: boolean;
    /** The person has waited long enough: not even the cache tries again after a time-out. */
    timeoutIsFinal?: boolean;
  }
}

export type Request = InternalAxiosRequestConfig;
