import { createContext, use, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { OFFER_RENDER_TYPES } from '@/constants/offerLayouts';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { isAnswer, useApi } from '@/core/http/useApi';
import { languageIdsOf } from '@/core/models/user';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { GlobalStateConstants, GlobalStateSingleton } from '@/core/state/GlobalStateSingleton';
import { globalValues } from '@/core/state/globalValues';
import { useAppEvent } from '@/core/useAppEvent';
import { network } from '@/platform/kits/network';
import {
  afterInitialOffers,
  NO_OFFERS,
  whileLoading,
  withAnswer,
  type OffersResponse,
  type OfferState,
} from './offerState';

export interface OfferContextValue extends OfferState {
  handleInitialOffersCompletion: () => void;
}

const OfferContext = createContext<OfferContextValue | null>(null);

export function useOfferContext(): OfferContextValue {
  const value = use(OfferContext);
  if (!value) throw new Error('useOfferContext must be used within an OfferProvider');
  return value;
}

const { MODAL, BOTTOM_SHEET, STICKY_BOTTOM_BANNER } = OFFER_RENDER_TYPES;

/** Holds a customer's offers and the feeds' banners, which come in the same answer. */
export function OfferProvider({ children }: { children?: ReactNode }) {
  const { user, isHost, isLoggedIn } = useGlobalContext('user', 'isHost', 'isLoggedIn');
  const { API_REQUEST } = useApi<OffersResponse>();
  const [state, setState] = useState(NO_OFFERS);
  const customer = isLoggedIn && !isHost && user?.preferred_languages?.length ? user : null;

  // The next person on this device must not meet these offers.
  if (!customer && state !== NO_OFFERS) setState(NO_OFFERS);

  const load = async () => {
    if (!customer) return;
    setState(whileLoading);
    const result = await API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'GET',
      url: '/wallets/recharge-packages/offers/',
      requestConfig: {
        params: {
          preferred_languages: languageIdsOf(customer),
          render_types: [MODAL, BOTTOM_SHEET, STICKY_BOTTOM_BANNER],
        },
      },
    });
    if (!result || globalValues.getState().user?.id !== customer.id) return;
    const answer = (isAnswer(result) && result.data) || {};
    GlobalStateSingleton.setValue(GlobalStateConstants.OFFER_VERSION, answer.version);
    setState((current) => withAnswer(current, answer));
  };

  const loadFirst = useEffectEvent(load);
  useEffect(() => {
    if (!customer) return undefined;
    let hasAsked = false;
    return network.onConnection((isConnected) => {
      if (!isConnected || hasAsked) return;
      hasAsked = true;
      void loadFirst();
    });
  }, [customer]);
  useAppEvent(EventEmitterEvents.CALL_SCREEN_UNMOUNTED, () => void load());
  useAppEvent(EventEmitterEvents.REFRESH_OFFERS, () => void load());

  const handleInitialOffersCompletion = () => setState(afterInitialOffers);
  return <OfferContext value={{ ...state, handleInitialOffersCompletion }}>{children}</OfferContext>;
}
