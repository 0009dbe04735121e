/** The one door to app/dev. In production builds it is shut, and nothing behind it is bundled. */
export const devOnly: typeof import('./dev/development') | undefined =
  process.env.EXPO_PUBLIC_ENVIRONMENT === 'development' ? require('./dev/development') : undefined;
