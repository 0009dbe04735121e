import { useCallback, useMemo } from 'react';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { isAnswer, useApi } from '@/core/http/useApi';
import { languageIdsOf } from '@/core/models/user';
import type { RechargePackage } from '@/core/models/wallet';
import { globalValues } from '@/core/state/globalValues';
import { listOf, numberOf } from '@/core/utils/values';

export interface RechargeCatalogue {
  balance: number | undefined;
  packages: RechargePackage[];
  banners: { data: unknown[]; version?: string };
  exchange_rate_info?: { is_visible?: boolean; coins?: number; diamonds?: number } | null;
}

export type LowBalanceSource = 'audio' | 'video' | 'chat';

export interface LowBalancePackages {
  packages: Partial<Record<LowBalanceSource, RechargePackage | null>>;
  /** For every place; `primaryOffersOf` reads them. */
  offers: unknown[];
  /** Seconds between two offers. */
  offer_delay: number;
}

export interface InCallPackage extends RechargePackage {
  /** The one to preselect. */
  default?: boolean;
  /** The call time that it buys, in words. */
  duration_info?: string;
}

type Sent<Body> = Partial<Body> | null;

/** A package that doesn't tell its coins can't be sold. */
const packagesOf = <Sold extends RechargePackage>(sent: Sold[] | undefined) =>
  listOf<Sold>(sent).filter(({ coins }) => numberOf(coins) !== undefined);

const toCatalogue = (sent: Sent<RechargeCatalogue>): RechargeCatalogue => ({
  balance: numberOf(sent?.balance),
  packages: packagesOf(sent?.packages),
  banners: { data: listOf(sent?.banners?.data), version: sent?.banners?.version },
  exchange_rate_info: sent?.exchange_rate_info,
});

const toLowBalancePackages = (sent: Sent<LowBalancePackages>): LowBalancePackages => ({
  packages: sent?.packages ?? {},
  offers: listOf(sent?.offers),
  offer_delay: sent?.offer_delay ?? 0,
});

const toInCallPackages = (sent: Sent<{ packages: InCallPackage[] }>) => ({
  packages: packagesOf(sent?.packages),
});

/** `request` ends with the answer, with null after a failure, or with nothing when it was cancelled. */
function usePackagesRequest<Body>(path: string, shape: (sent: Sent<Body>) => Body) {
  const { loading, error, data: sent, API_REQUEST } = useApi<Sent<Body>>();
  const data = useMemo(() => (sent === null ? null : shape(sent)), [sent, shape]);

  const request = useCallback(
    async (query?: Record<string, number | string | undefined>) => {
      const preferred_languages = languageIdsOf(globalValues.getState().user);
      const result = await API_REQUEST({
        HttpInstance: retryingApiClient,
        method: 'GET',
        url: `/wallets/recharge-packages/${path}/`,
        requestConfig: { params: { preferred_languages, ...query } },
      });
      return result && (isAnswer(result) ? shape(result.data) : null);
    },
    [API_REQUEST, path, shape],
  );

  return { loading, error, data, request };
}

export function useGetRechargePackages() {
  const { request, ...state } = usePackagesRequest('v2', toCatalogue);
  return { ...state, getRechargePackages: () => request() };
}

export function useLowBalanceRechargePackages() {
  const { request, ...state } = usePackagesRequest('v2/default', toLowBalancePackages);
  return {
    ...state,
    fetchLowBalanceRechargePackages: (triggerSource?: number) => request({ trigger_source: triggerSource }),
  };
}

export function useGetInCallRechargePackages() {
  const { request, ...state } = usePackagesRequest('in-call', toInCallPackages);
  function getInCallRechargePackages(bookingId: number | string) {
    console.log('getInCallRechargePackages', bookingId);
    return request({ booking_id: bookingId });
  }
  return { ...state, getInCallRechargePackages };
}
