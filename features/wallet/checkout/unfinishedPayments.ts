import { STORAGE_KEYS } from '@/constants/storageKeys';
import { Strings } from '@/constants/strings';
import { attempt } from '@/core/errors';
import { serverNow } from '@/core/serverClock';
import { globalValues } from '@/core/state/globalValues';
import { rawStore } from '@/core/storage/rawStore';
import { parseStoredText, saveData } from '@/core/storage/storage';
import { takeTurns } from '@/core/utils/takeTurns';
import { listOf } from '@/core/utils/values';
import { dialogs } from '@/platform/kits/dialogs';
import { getRunningCall, untilCallIsConnected } from '../runningCall';
import { storePurchase } from '../watchWallet';
import { announcePurchase, logPaymentFailed, refreshStartupConfiguration } from './afterPurchase';
import { noticeOf } from './landing';
import { validatePayment, type PaymentData } from './requests';
import type { Verdict } from './states';

/** Money that a gateway has or may have taken, and on which the server has given no verdict yet. */
export interface UnfinishedPayment {
  /** The payer's `userId`. */
  payer: number | null;
  /** The validation's body. It gives no rights to whoever reads it: the server credits the order's own person. */
  data: NonNullable<PaymentData>;
  /** By the gateway. Without that, nobody may have paid. */
  isReported: boolean;
  /** When it was opened or reported, by the server's clock. */
  at: number;
  /** For the purchase's events. */
  label?: string;
}

/** A checkout that is still in memory, whether its screen is or not. */
interface Checkout {
  /** The gateway is at work, or the checkout asks by itself. */
  isBusy(): boolean;
  /** Answers whether the person sees it there. */
  take(verdict: Verdict): boolean;
}

const FIRST_PAUSE_MS = 2000;

const HOUR_MS = 60 * 60 * 1000;

/** Longer than any bank takes to settle a payment of which the app has heard nothing. */
const ASKS_FOR_MS = 48 * HOUR_MS;

interface Try {
  at: number;
  checkout: Checkout;
  isPaid?: boolean;
}

/** By order: the latest try to pay it, of this run. */
const tries = new Map<string, Try>();
const asked = new Map<string, Promise<Verdict>>();
let nextTime: ReturnType<typeof setTimeout> | undefined;

const orderOf = ({ data }: UnfinishedPayment) => data.generated_order_id;
const isDecided = ({ is }: Verdict) => is === 'paid' || is === 'failed';
/** The server is asked only while the payer is signed in. */
const isOwn = ({ payer }: UnfinishedPayment) => payer === globalValues.getState().userId;
const isBusy = (payment: UnfinishedPayment) => tries.get(orderOf(payment))?.checkout.isBusy() === true;

type Change = (payments: UnfinishedPayment[]) => UnfinishedPayment[];

const isWorthAsking = ({ isReported, at }: UnfinishedPayment) => isReported || serverNow() < at + ASKS_FOR_MS;

/**
 * They are kept in storage, as a payment outlives the process and the login. Returns those from before the change. Only a
 * change drops the old ones: it follows an answer, and before the first one a phone's clock may be days ahead.
 */
const editStored = takeTurns((change?: Change) =>
  attempt('The unfinished payments can’t be reached:', async () => {
    const stored = parseStoredText(await rawStore.read(STORAGE_KEYS.UNFINISHED_PAYMENTS));
    const payments = listOf<UnfinishedPayment>(stored);
    if (change) await saveData(STORAGE_KEYS.UNFINISHED_PAYMENTS, change(payments).filter(isWorthAsking));
    return payments;
  }),
);

const without =
  (order: string): Change =>
  (payments) =>
    payments.filter((payment) => orderOf(payment) !== order);

/** From now on the server is asked at every chance until it has said what became of the payment. */
export function keepPayment(payment: UnfinishedPayment, checkout: Checkout): void {
  tries.set(orderOf(payment), { at: payment.at, checkout });
  void editStored((payments) => [...without(orderOf(payment))(payments), payment]);
}

async function validate(payment: UnfinishedPayment): Promise<Verdict> {
  await untilCallIsConnected();
  if (!isOwn(payment)) return { is: 'unknown' };
  // Coins lengthen the call during which they come, also where they were paid for before it.
  const booking_id = getRunningCall()?.bookingData?.id ?? payment.data.booking_id;
  const verdict = await validatePayment({ ...payment.data, booking_id });
  const order = orderOf(payment);
  const latest = tries.get(order);
  // If the person has tried to pay again meanwhile, only "paid" still says anything.
  if (verdict.is !== 'paid' && latest && latest.at !== payment.at) return { is: 'unknown' };
  const forgetting =
    verdict.is === 'unknown' ? undefined : editStored(isDecided(verdict) ? without(order) : (all) => all);
  if (!latest?.isPaid) actOn(verdict, payment, latest); // else an answer about an earlier try has told it
  // Wait until it is deleted: whoever asks meanwhile shares this answer, so the coins are announced once.
  await forgetting;
  return verdict;
}

/** Call it right after the answer has come: after another `await`, somebody else may have signed in. */
function actOn(verdict: Verdict, payment: UnfinishedPayment, latest: Try | undefined): void {
  if (verdict.is === 'failed') logPaymentFailed(verdict.answer, payment.label);
  if (verdict.is === 'paid') {
    if (latest) latest.isPaid = true;
    storePurchase(verdict.answer);
    announcePurchase(verdict.answer, payment.label);
  }
  const isSeen = latest?.checkout.take(verdict);
  if (verdict.is === 'paid') {
    if (!isSeen) dialogs.toast(noticeOf(verdict.answer));
    refreshStartupConfiguration();
  }
  // After a reported payment they have read that the coins are on their way.
  if (verdict.is === 'failed' && payment.isReported && !isSeen) dialogs.toast(Strings.LAST_PAYMENT_FAILED);
}

/** Whoever asks about a payment that is being asked about gets the same answer, and the coins are announced once. */
export function askAbout(payment: UnfinishedPayment): Promise<Verdict> {
  const key = `${orderOf(payment)} ${payment.at}`;
  const answer = asked.get(key) ?? validate(payment).finally(() => asked.delete(key));
  asked.set(key, answer);
  return answer;
}

/**
 * Asks about all payments of this person that are left over, and again after ever longer pauses as long as any is. Each
 * load of the wallet asks too, and so does every start, sign-in and return. Tells whether coins are probably on their way:
 * nobody should be sold others then.
 */
export async function askAboutPayments(pause = FIRST_PAUSE_MS): Promise<boolean> {
  const payments = listOf(await editStored()).filter((payment) => isOwn(payment) && !isBusy(payment));
  const verdicts = await Promise.all(payments.map(askAbout));
  // The payer may have signed out meanwhile.
  const open = payments.filter((payment, i) => isOwn(payment) && !isDecided(verdicts[i]!));
  if (open.length === 0) return false;
  const isRecent = ({ at }: UnfinishedPayment) => serverNow() < at + HOUR_MS;
  clearTimeout(nextTime);
  // A gateway's page that closed without a report was mostly closed without a payment: after an hour the timer rests.
  if (open.some((payment) => payment.isReported || isRecent(payment)))
    nextTime = setTimeout(() => void askAboutPayments(pause * 2), pause);
  return open.some((payment) => payment.isReported && isRecent(payment));
}
