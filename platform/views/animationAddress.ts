const ALLOWED = process.env.EXPO_PUBLIC_ENVIRONMENT === 'development' ? /^https?:\/\//i : /^https:\/\//i;

/** The server names these files, and a player would also read the phone's own. */
export const isAnimationAddress = (address: string) => ALLOWED.test(address);
