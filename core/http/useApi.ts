import type { AxiosError, AxiosRequestConfig, AxiosResponse } from 'axios';
import { useCallback, useEffect, useRef, useState } from 'react';
import { isCancellation, logError, recordError } from '../errors';
import { retryingApiClient } from './retryingApiClient';

interface ApiRequest {
  /** A POST only asks here, as whether a name is free. A change must not be withdrawn: it goes through core/settle.ts. */
  method: 'GET' | 'POST';
  url: string;
  requestConfig?: AxiosRequestConfig;
}

/** The answer, the failure as a value, or nothing when cancelled. A cancellation is no failure: show nothing. */
type ApiResult<Body> = AxiosResponse<Body> | AxiosError | undefined;

export const isAnswer = <Body>(result: ApiResult<Body>): result is AxiosResponse<Body> =>
  result !== undefined && !(result instanceof Error);

/**
 * One request at a time with its state, through the older client. A newer request, the component's end or a logout cancels
 * the running one.
 */
export function useApi<Body = unknown>() {
  const [loading, setLoading] = useState(false);
  const [error, setError] = useState<AxiosError | null>(null);
  const [data, setData] = useState<Body | null>(null);
  const running = useRef<AbortController>(null);

  useEffect(() => () => running.current?.abort(), []);

  // Effects depend on this function, and the React compiler skips hooks with a `finally`.
  const API_REQUEST = useCallback(
    async ({ method, url, requestConfig }: ApiRequest): Promise<ApiResult<Body>> => {
      setLoading(true);
      setError(null);
      setData(null);
      running.current?.abort();
      running.current = new AbortController();
      const { signal } = running.current;
      try {
        const response = await retryingApiClient.request<Body>({ ...requestConfig, method, url, signal });
        setData(response.data);
        return response;
      } catch (thrown) {
        const failure = thrown as AxiosError;
        if (isCancellation(failure)) {
          recordError(failure);
          return undefined;
        }
        logError(' see error', failure);
        setError(failure);
        return failure;
      } finally {
        if (running.current?.signal === signal) setLoading(false); // else a newer request runs
      }
    },
    [],
  );

  return { loading, error, data, API_REQUEST };
}
