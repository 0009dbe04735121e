declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    HostEarningsScreen: undefined;
    TransactionsScreen: undefined;
    EarningWithdrawalScreen: undefined;
    EarningWithdrawalSuccessfulScreen: undefined;
    EarningWithdrawalFailedScreen: undefined;
    KYCVerificationScreen: undefined;
    WithdrawalVerificationScreen: undefined;
  }
}

export {};
