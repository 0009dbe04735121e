import type { AxiosError, AxiosResponse } from 'axios';
import { apiClient } from '@/core/http/apiClient';

/** What the server prepares the form with. The screen has a default for each. */
export interface KycFormDetails {
  title?: string | null;
  description?: string | null;
  vpa?: string | null;
  /** The tax card on record. */
  pan_details?: { pan_number?: string | null; name?: string | null; is_editable?: boolean | null } | null;
  remaining_retries?: number | null;
  /** Each with its "@". */
  vpa_provider_suggestions?: (string | null)[] | null;
  footer_help_message?: { text?: string | null } | null;
}

export interface KycVerificationResponse {
  message?: string | null;
  description?: string | null;
  footer_help_message?: { text?: string; color?: string } | null;
  /** Of a refusal. With 0, the host may not try again for now. */
  remaining_retries?: number | null;
}

interface KycFormValues {
  panCardNumber: string;
  upiId: string;
}

/** A refusal has the server's words, unless there was no answer at all. */
export type KycServiceResult<Body> = { success: true; data: Body } | { success: false; error?: Body | null };

const resultOf = <Body>(request: Promise<AxiosResponse<Body>>): Promise<KycServiceResult<Body>> =>
  request.then(
    ({ data }) => ({ success: true, data }),
    (error: AxiosError<Body | null>) => ({ success: false, error: error.response?.data }),
  );

/** Neither call ever fails: every outcome is a result. */
export const kycApiService = {
  getFormDetails: () =>
    resultOf<KycFormDetails>(
      apiClient.get('/payouts/kyc-verification/form-details/', { expectsRecord: true }),
    ),
  verifyKYC: ({ panCardNumber, upiId }: KycFormValues) =>
    resultOf<KycVerificationResponse>(
      apiClient.post(
        '/payouts/kyc-verification/verify/',
        { pan_number: panCardNumber, vpa: upiId },
        { noRepeat: true, expectsRecord: true },
      ),
    ),
};
