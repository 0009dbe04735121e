import { GlobalStateConstants, GlobalStateSingleton } from '../state/GlobalStateSingleton';

/** Where an offer was seen, behind the version of the offers that the server last sent. */
export function handleOfferSource(source: string): string {
  const version = GlobalStateSingleton.getValue(GlobalStateConstants.OFFER_VERSION);
  return version ? `${version}_${source}` : source;
}
