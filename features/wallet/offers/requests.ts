import { ApiEndpoints } from '@/constants/apiEndpoints';
import type { OfferRenderType } from '@/constants/offerLayouts';
import { attempt } from '@/core/errors';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { isAnswer, useApi } from '@/core/http/useApi';
import { languageIdsOf } from '@/core/models/user';
import { globalValues } from '@/core/state/globalValues';
import { checkInternetConnection } from '@/core/utils/device';
import { holdLayouts } from './layout/heldLayouts';
import type { OffersResponse } from './offerState';
import type { ViewedOfferRecord } from './viewedQueue';

const languages = () => ({ preferred_languages: languageIdsOf(globalValues.getState().user) });

export function useOfferData() {
  const { API_REQUEST } = useApi<OffersResponse>();

  /** Null when they can't be had; nothing when a newer request has taken this one's place. */
  async function getOfferList(render_types: OfferRenderType[]): Promise<OffersResponse | null | undefined> {
    if (!(await checkInternetConnection())) return null;
    const result = await API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'GET',
      url: ApiEndpoints.RECHARGE_PACKAGES_OFFERS,
      requestConfig: { params: { ...languages(), render_types }, expectsRecord: true },
    });
    return result && (isAnswer(result) ? result.data : null);
  }
  return { getOfferList };
}

export function useLayoutConfigurations() {
  const { API_REQUEST } = useApi<{ layouts?: unknown }>();

  /** A failure, or an answer without layouts, leaves the held ones. */
  async function getLayoutConfigurations(): Promise<void> {
    const result = await API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'GET',
      url: '/offers/layouts/',
      requestConfig: { params: languages(), expectsRecord: true },
    });
    const sent = isAnswer(result) && result.data.layouts;
    if (sent) await attempt('Error reading the offer layouts:', () => takeLayouts(sent));
  }
  return { getLayoutConfigurations };
}

async function takeLayouts(sent: unknown) {
  const { layoutsOf } = await import('./layout/layoutsOf');
  holdLayouts(layoutsOf(sent));
}

export function useUpdateOfferViewStatus() {
  const { API_REQUEST } = useApi();

  async function updateOfferViewStatus(offers: ViewedOfferRecord[]): Promise<void> {
    if (!(await checkInternetConnection())) return;
    await API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'POST',
      url: '/offers/viewed/',
      requestConfig: { data: { offers } },
    });
  }
  return { updateOfferViewStatus };
}
