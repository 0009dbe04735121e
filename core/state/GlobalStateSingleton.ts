import { OfferLayoutConfigurations, type OfferLayouts } from '@/constants/offerLayouts';
import type { StoredUser } from '../models/user';

export const GlobalStateConstants = {
  IS_HOST: 'IS_HOST',
  IS_THERAPIST: 'IS_THERAPIST',
  RECHARGE_COUNT: 'rechargeCount',
  APP_OPEN_COUNT: 'app_open_count',
  ACTIVE_CALL: 'active_call',
  ACTIVE_CHAT_CHANNEL_ID: 'active_chat_channel_id',
  USER: 'user',
  ROUTING_HANDLER: 'routing_handler',
  OFFER_LAYOUT_CONFIGURATIONS: 'offerLayoutConfigurations',
  OFFER_VERSION: 'offerVersion',
} as const;

interface GlobalState {
  IS_HOST?: boolean;
  IS_THERAPIST?: boolean;
  rechargeCount?: number;
  app_open_count?: number;
  active_call?: unknown;
  active_chat_channel_id?: string | null;
  user?: StoredUser | null;
  /** Left by a notification that was tapped before navigation was ready; the home screen runs it once. */
  routing_handler?: () => void;
  offerLayoutConfigurations?: OfferLayouts;
  offerVersion?: string;
}

const globalStateDefaults: Readonly<GlobalState> = {
  rechargeCount: 0,
  offerLayoutConfigurations: OfferLayoutConfigurations,
  offerVersion: 'N/A',
  app_open_count: 0,
};

const state: GlobalState = { ...globalStateDefaults };

/** Values for code outside screens. Nobody is told of a change; its copies of the context lag by one render. */
export const GlobalStateSingleton = {
  getValue: <Key extends keyof GlobalState>(key: Key): GlobalState[Key] => state[key],
  setValue<Key extends keyof GlobalState>(key: Key, value: GlobalState[Key]): void {
    state[key] = value;
  },
  /** Removes the value; its start value does not come back. */
  resetValue(key: keyof GlobalState): void {
    delete state[key];
  },
};
