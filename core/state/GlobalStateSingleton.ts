import { createStore } from 'zustand';
import { OfferLayoutConfigurations, type OfferLayouts } from '@/constants/offerLayouts';

export const GlobalStateConstants = {
  ACTIVE_CALL: 'active_call',
  ACTIVE_CHAT_CHANNEL_ID: 'active_chat_channel_id',
  ROUTING_HANDLER: 'routing_handler',
  OFFER_LAYOUT_CONFIGURATIONS: 'offerLayoutConfigurations',
  OFFER_VERSION: 'offerVersion',
} as const;

interface GlobalState {
  active_call?: unknown;
  active_chat_channel_id?: string | null;
  /** Left by a notification that was tapped before navigation was ready; the home screen runs it once. */
  routing_handler?: () => void;
  offerLayoutConfigurations?: OfferLayouts;
  offerVersion?: string;
}

const globalStateDefaults: Readonly<GlobalState> = {
  offerLayoutConfigurations: OfferLayoutConfigurations,
  offerVersion: 'N/A',
};

const state = createStore<GlobalState>(() => globalStateDefaults);

/** What hardly any screen draws. The session is in `globalValues`, also for code outside screens. */
export const GlobalStateSingleton = {
  getValue: <Key extends keyof GlobalState>(key: Key): GlobalState[Key] => state.getState()[key],
  setValue: <Key extends keyof GlobalState>(key: Key, value: GlobalState[Key]): void =>
    state.setState({ [key]: value }),
  /** Removes the value; its start value does not come back. */
  resetValue: (key: keyof GlobalState): void => state.setState({ [key]: undefined }),
  subscribe: state.subscribe,
};
