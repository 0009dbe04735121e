import { getErrorMessage } from '@/core/errors';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { isAnswer, useApi } from '@/core/http/useApi';
import { numberOf, textOf } from '@/core/utils/values';

/** What the server says of a check that has not passed. */
export interface FailedCheck {
  message: string | null;
  description: string | null;
  /** Unknown when the server didn't say. */
  retriesLeft: number | undefined;
}

interface RefusalBody {
  message?: string;
  description?: string;
  remaining_retries?: number;
}

/** Asks whether this name belongs to this PAN. Null: it does. Undefined: nobody waits for the answer any more. */
export function useVerifyKYC() {
  const { API_REQUEST } = useApi();

  return async function verifyKYCDetails(
    name: string,
    panNumber: string,
  ): Promise<FailedCheck | null | undefined> {
    const result = await API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'POST',
      url: '/experts/pan-verification/',
      requestConfig: { data: { name, pan_number: panNumber }, noRepeat: true },
    });
    if (!result) return undefined;
    if (isAnswer(result) && result.status === 200) return null;

    const body = (isAnswer(result) ? result.data : result.response?.data) as RefusalBody | null | undefined;
    const message = textOf(body?.message);
    const description = textOf(body?.description);
    return {
      message,
      description: message || description ? description : getErrorMessage(isAnswer(result) ? null : result),
      retriesLeft: numberOf(body?.remaining_retries),
    };
  };
}
