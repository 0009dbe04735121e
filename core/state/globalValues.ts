import { createStore } from 'zustand';
import type { Place } from '@/platform/kits/location/contract';
import type { DeepLinkTrigger } from '../navigation/routeTypes';
import type { StoredUser } from '../models/user';
import type { WalletData } from '../models/wallet';

export interface GlobalValues {
  /** An access token is stored. */
  isLoggedIn: boolean;
  /** A code of `VERIFICATION_STATUS`; null when none is stored. */
  verificationStatus: number | null;
  isCameraAccess: boolean;
  isMicrophoneAccess: boolean;
  isNotificationAccess: boolean;
  isBluetoothAccess: boolean;
  isLocationAccess: false | Place;
  /** True for therapists too. */
  isHost: boolean;
  isTherapist: boolean;
  walletData: WalletData | null | undefined;
  walletBalance: number | null | undefined; // a customer's coins, a host's rupees
  /** The profile id, not the account's `user_id`. */
  userId: number | null;
  /** Set only for a changed record: a new object, even with equal fields, makes the offers load again. */
  user: StoredUser | null;
  initialRouteName: string | null;
  /** A link that waits for the home screen. */
  triggeredDeeplink: DeepLinkTrigger | null;
  rechargeCount: number;
  /** The running trace of the wait for a one-time password. */
  myTrace: { stop(): Promise<unknown> } | null;
  missedCallBadgeCount: number;
  isLanguageSelected: boolean;
  isUsernameSelected: boolean;
  isAvatarSelected: boolean;
  isProfileUsernameUpdate: boolean;
  /** The home screen's own hints and pop-ups are out of the way. */
  readyToShowTooltip: boolean;
}

export const startValues: GlobalValues = {
  isLoggedIn: false,
  verificationStatus: 0,
  isCameraAccess: false,
  isMicrophoneAccess: false,
  isNotificationAccess: false,
  isBluetoothAccess: false,
  isLocationAccess: false,
  isHost: false,
  isTherapist: false,
  walletData: undefined,
  walletBalance: undefined,
  userId: null,
  user: null,
  initialRouteName: null,
  triggeredDeeplink: null,
  rechargeCount: 0,
  myTrace: null,
  missedCallBadgeCount: 0,
  isLanguageSelected: false,
  isUsernameSelected: false,
  isAvatarSelected: false,
  isProfileUsernameUpdate: false,
  readyToShowTooltip: false,
};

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
