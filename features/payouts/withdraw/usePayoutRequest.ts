import { useRef } from 'react';
import { logConversionEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { Redirect } from '@/constants/routes';
import { isCancellation, logError } from '@/core/errors';
import { removeScreenFromStack } from '@/core/navigation/navigationService';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { hostProperties } from '../events';
import { useWithdrawEarnings } from './requests';
import type { FundAccount, WithdrawScreenConfig } from './withdrawalConfig';

/** Asks for a payout, once for each tap, and goes on to whatever its answer calls for. */
export function usePayoutRequest({ navigation, route }: ScreenProps<'EarningWithdrawalScreen'>) {
  const { availableBalanceForWithdrawal: walletBalance } = route.params;
  const { withdrawEarnings, withdrawingEarnings } = useWithdrawEarnings();
  const isInFront = useIsInFront();
  const isSending = useRef(false);

  function handleWithdraw(config: WithdrawScreenConfig, account: FundAccount, amount: number) {
    // A second tap may come before the button shows its spinner, or after the answer, before the next screen.
    if (isSending.current || !isInFront()) return;
    isSending.current = true;
    logConversionEvent(A.WITHDRAWN_AMOUNT, {
      [A.TDS_PERCENTAGE]: config.withdrawConfig.default.tdsPercentage,
      [A.AMOUNT_WITHDRAWN]: amount,
      [A.IS_KYC_VERIFIED]: config.isKycVerified,
      [A.TRANSFER_TYPE]: account.type,
      ...hostProperties(walletBalance),
    });
    // The identity check may have been opened meanwhile, and would cover the next screen.
    const uncover = () => removeScreenFromStack(navigation, Redirect.KYC_VERIFICATION_SCREEN);
    withdrawEarnings(
      { account, amount },
      {
        onSuccess(payout) {
          uncover();
          if (payout.otp_verification?.is_required) {
            navigation.push('WithdrawalVerificationScreen', {
              withDrawalVerificationData: { ...payout, walletBalance },
            });
          } else {
            navigation.replace('EarningWithdrawalSuccessfulScreen', { withdrawalData: payout });
          }
        },
        onError(error) {
          if (isCancellation(error)) return;
          logError('Withdrawal failed:', error);
          uncover();
          navigation.replace('EarningWithdrawalFailedScreen');
        },
        onSettled() {
          isSending.current = false;
        },
      },
    );
  }

  return { handleWithdraw, withdrawingEarnings };
}
