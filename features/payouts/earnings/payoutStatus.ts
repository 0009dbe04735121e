import { colors } from '@/constants/colors';
import { WithdrawalStatus as Status } from '@/constants/enums';
import { Strings } from '@/constants/strings';

const processing = { label: Strings.STATUS_PROCESSING, color: colors.primary.primary500 };
const failed = { label: Strings.STATUS_FAILED, color: colors.error.light500 };

const looks: Partial<Record<number, { label: string; color: string }>> = {
  [Status.PENDING]: processing,
  [Status.PROCESSING]: processing,
  [Status.OTP_VERIFICATION_PENDING]: processing,
  [Status.SUCCESSFUL]: { label: Strings.STATUS_WITHDRAWN, color: colors.success.success500 },
  [Status.FAILED]: failed,
  [Status.REJECTED]: failed,
  [Status.REVERSED]: failed,
  [Status.ERROR_IN_PAYOUT_CREATION]: failed,
  [Status.OTP_VERIFICATION_FAILED]: failed,
  [Status.EXPIRED]: failed,
  [Status.FAILED_DUE_TO_INSUFFICIENT_BALANCE]: failed,
};

/** A status that the app doesn't know yet is still under way, but without the colour. */
export const payoutStatus = (status: number | undefined) =>
  looks[status ?? -1] ?? { label: Strings.STATUS_PROCESSING, color: colors.base.white };

/** Its money is back in the balance. */
export const hasFailed = (status: number | undefined) => payoutStatus(status) === failed;
