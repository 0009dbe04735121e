// One module, so that in a browser what they share is loaded once.
export { HostEarningsScreen } from './earnings/HostEarningsScreen';
export { KYCVerificationScreen } from './kyc/KYCVerificationScreen';
export { TransactionsScreen } from './passbook/TransactionsScreen';
export { EarningWithdrawalFailedScreen } from './result/EarningWithdrawalFailedScreen';
export { EarningWithdrawalSuccessfulScreen } from './result/EarningWithdrawalSuccessfulScreen';
export { WithdrawVarification } from './verify/WithdrawVarification';
export { EarningWithdrawalScreen } from './withdraw/EarningWithdrawalScreen';
