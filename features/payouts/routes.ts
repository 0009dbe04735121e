/** The server's answer to a payout, handed from screen to screen. */
export interface PayoutResult {
  transaction_id?: number | string;
  amount?: number;
  tds_percentage?: number;
  is_kyc_verified?: boolean;
  account_details?: { vpa?: string; type?: string } | null;
  show_app_rating_modal?: boolean;
  otp_verification?: {
    is_required?: boolean;
    retry_config?: { retries_remaining?: number | null } | null;
  } | null;
}

declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    EarningWithdrawalScreen: {
      /** In rupees, if known. */
      availableBalanceForWithdrawal: number | undefined;
      /** Empty when the host's identity check has none. */
      kycVersion?: string;
    };
    EarningWithdrawalSuccessfulScreen: { withdrawalData: PayoutResult; navigatedFromOtp?: boolean };
    KYCVerificationScreen: { upiId?: string; source?: string } | undefined;
    WithdrawalVerificationScreen: {
      withDrawalVerificationData: PayoutResult & { walletBalance: number | undefined };
    };
  }
}
