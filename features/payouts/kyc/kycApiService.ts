import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { KYC_VERSIONS } from '@/constants/kyc';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { changeAccounts } from '../withdraw/requests';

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
}

interface KycFormValues {
  panCardNumber: string;
  upiId: string;
}

export const kycApiService = {
  getFormDetails: async () =>
    (await apiClient.get<KycFormDetails>('/payouts/kyc-verification/form-details/', { expectsRecord: true }))
      .data,

  /** If it passes, that UPI address is also where the money goes from then on. */
  verifyKYC: ({ panCardNumber, upiId }: KycFormValues) =>
    changeAccounts<KycVerificationResponse>(
      KYC_VERSIONS.v2,
      apiClient
        .post(
          '/payouts/kyc-verification/verify/',
          { pan_number: panCardNumber, vpa: upiId },
          { noRepeat: true, expectsRecord: true },
        )
        .then(({ data }) => data),
      ({ isKycVerified, fundAccounts }) => {
        const payee = fundAccounts.data.find((account) => account.default);
        return isKycVerified && payee?.vpa === upiId ? { message: 'KYC verification successful' } : undefined;
      },
    ),
};

/** They are loaded anew each time the screen comes to the front. */
export const useKYCFormDetails = () =>
  useQuery({
    queryKey: [QueryKeys.KycForm],
    queryFn: kycApiService.getFormDetails,
    enabled: useIsFocused(),
    staleTime: 0,
    gcTime: 0,
  }).data;
