import { createStore } from 'zustand';
import type { Place } from '@/platform/kits/location/contract';
import type { DeepLinkTrigger } from '../navigation/routeTypes';
import type { StoredUser } from '../models/user';
import type { WalletData } from '../models/wallet';

export const startValues = {
  /** An access token is stored. */
  isLoggedIn: false,
  /** A code of `VERIFICATION_STATUS`; null when none is stored. */
  verificationStatus: 0 as number | null,
  isCameraAccess: false,
  isMicrophoneAccess: false,
  isNotificationAccess: false,
  isBluetoothAccess: false,
  isLocationAccess: false as false | Place,
  /** True for therapists too. */
  isHost: false,
  isTherapist: false,
  walletData: undefined as WalletData | null | undefined,
  walletBalance: undefined as number | null | undefined, // a customer's coins, a host's rupees
  /** The profile id, not the account's `user_id`. */
  userId: null as number | null,
  /** Set only for a changed record: a new object, even with equal fields, makes the offers load again. */
  user: null as StoredUser | null,
  initialRouteName: null as string | null,
  /** A link that waits for the home screen. */
  triggeredDeeplink: null as DeepLinkTrigger | null,
  rechargeCount: 0,
  /** The running trace of the wait for a one-time password. */
  myTrace: null as { stop(): Promise<unknown> } | null,
  missedCallBadgeCount: 0,
  isLanguageSelected: false,
  isUsernameSelected: false,
  isAvatarSelected: false,
  isProfileUsernameUpdate: false,
  /** The home screen's own hints and pop-ups are out of the way. */
  readyToShowTooltip: false,
};

export type GlobalValues = typeof startValues;

/** What the global context shows. Screens use `useGlobalContext`; plain functions may read `getState()`. */
export const globalValues = createStore(() => startValues);

/** Sets several values in one step. Nothing is drawn again unless one of them differs. */
export function setGlobalValues(changes: Partial<GlobalValues>): void {
  const current = globalValues.getState();
  const names = Object.keys(changes) as (keyof GlobalValues)[];
  if (names.some((name) => !Object.is(changes[name], current[name]))) globalValues.setState(changes);
}

export function resetAllGlobalState(): void {
  setGlobalValues({ ...startValues, walletData: null, walletBalance: null });
}
