import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from './AppEventEmitter';
import { isCancellation, isRefusal, logError, mayBeJudgedLater } from './errors';
import { nextChance } from './http/nextChance';
import { withinTime } from './utils/withinTime';

/** How a request that changes something can end. None is "failed": without the server's word, nobody knows that. */
interface Ends<Answer> {
  done: (answer: Answer) => unknown;
  /** The server said no, and nothing has changed. */
  refused: (error: unknown) => unknown;
  /** No answer came, or none that says anything. It may have worked, so tell people only that. */
  unknown: (error: unknown) => unknown;
}

/** Waits for a change, and goes on as its end calls for. If the person has changed meanwhile, nothing follows. */
export async function settle<Answer>(change: Promise<Answer>, ends: Ends<Answer>): Promise<void> {
  let answer: Answer;
  try {
    answer = await change;
  } catch (error) {
    if (isCancellation(error)) return;
    logError('A change has not been confirmed:', error);
    const isRefused = isRefusal(error);
    // Whoever looks whether it has worked shall see the truth.
    if (!isRefused) AppEventEmitter.emit(EventEmitterEvents.RELOAD_OUTDATED);
    await (isRefused ? ends.refused(error) : ends.unknown(error));
    return;
  }
  await ends.done(answer);
}

/** How long people wait for certainty, after they have waited for the answer. */
const LOOK_MS = 10_000;

/**
 * Gives a change's answer. Where none comes, `look` reads from the server what the change would have left there, as soon
 * as it can be reached, and what it finds is the answer. If it finds nothing, the end stays unknown.
 */
export async function orLook<Answer>(
  change: Promise<Answer>,
  look: () => Promise<Answer | undefined>,
): Promise<Answer> {
  try {
    return await change;
  } catch (error) {
    if (isCancellation(error) || isRefusal(error)) throw error;
    const found = await findOut(look);
    if (found === undefined) throw error;
    return found;
  }
}

/** Reads from the server how things stand, as soon as it can be reached. Gives nothing if that takes too long. */
export const findOut = <Found>(look: () => Promise<Found>): Promise<Found | undefined> =>
  withinTime(LOOK_MS, (signal) => lookPatiently(look, signal)).catch((error: unknown) => {
    if (isCancellation(error)) throw error; // the look has found that the login is over
    return undefined;
  });

async function lookPatiently<Found>(look: () => Promise<Found>, signal: AbortSignal): Promise<Found> {
  for (let round = 1; ; round++) {
    try {
      return await look();
    } catch (error) {
      if (signal.aborted || !mayBeJudgedLater(error)) throw error;
      await nextChance(round, error);
    }
  }
}
