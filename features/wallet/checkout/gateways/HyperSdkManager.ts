import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { attempt } from '@/core/errors';
import { juspay } from '@/platform/kits/juspay';
import type { JuspayEvent, JuspayPayload } from '@/platform/kits/juspay/contract';

/** On Android a start can fail without a word. */
const START_LIMIT_MS = 15_000;

interface InitOptions {
  prefetchPayload: JuspayPayload;
  initiatePayload: JuspayPayload;
  processPayload: JuspayPayload;
  onEvent: (event: JuspayEvent) => void;
  /** Ends this payment: its page doesn't open any more, and `onEvent` hears nothing. */
  signal: AbortSignal;
}

/** The kit from its start until `terminate`. */
interface Run {
  /** The service, merchant and environment that it was started for. */
  account: string;
  /** Answers the reason if the kit did not start. */
  started: Promise<Error | undefined>;
  stop(): void;
}

let run: Run | undefined;
let payment: InitOptions | undefined;

const accountOf = ({ service, payload }: JuspayPayload) => JSON.stringify([service, payload]);

function endRun() {
  if (!run) return;
  run.stop();
  run = undefined;
  void attempt('Terminating the Juspay SDK failed', () => juspay.terminate());
}

function startRun(prefetch: JuspayPayload, initiate: JuspayPayload): Run {
  let settle: (failure?: Error) => void;
  const started = new Promise<Error | undefined>((resolve) => (settle = resolve));
  const limit = setTimeout(() => settle(new Error('Juspay did not start in time')), START_LIMIT_MS);
  const stopListening = juspay.onEvent((event) => {
    if (event.event === 'initiate_result')
      settle(event.error ? new Error('Juspay refused to start') : undefined);
    payment?.onEvent(event);
  });
  const made: Run = {
    account: accountOf(initiate),
    started,
    stop() {
      stopListening();
      settle(new Error('Juspay was terminated'));
    },
  };

  void started.then((failure) => {
    clearTimeout(limit);
    // Without "juspay_terminated", at which the home would start the kit again, and again.
    if (failure && run === made) endRun();
  });
  (async () => juspay.initialise(prefetch, initiate))().then(
    ({ isReady }) => isReady && settle(),
    (error) => settle(error ?? new Error('Juspay could not be started')),
  );
  return made;
}

async function whenReady({ started }: Run) {
  const failure = await started;
  if (failure) throw failure;
}

export const HyperSdkManager = {
  /** Starts the kit ahead of any payment, unless it runs. */
  async initialiseJuspaySDK(prefetch: JuspayPayload, initiate: JuspayPayload): Promise<void> {
    await whenReady((run ??= startRun(prefetch, initiate)));
  },

  /** Opens the payment page as soon as the kit is ready. Rejects if it doesn't get ready. */
  async init(options: InitOptions): Promise<void> {
    const { prefetchPayload, initiatePayload, processPayload, signal } = options;
    payment = options;
    signal.addEventListener('abort', () => {
      if (payment === options) payment = undefined;
    });
    if (run?.account !== accountOf(initiatePayload)) endRun();
    await whenReady((run ??= startRun(prefetchPayload, initiatePayload)));
    if (!signal.aborted) juspay.process(processPayload);
  },

  handleBackPress: (): boolean => payment !== undefined && juspay.handleBackPress(),

  /** Does nothing during a payment: an older checkout that goes must not close a newer one's page. */
  terminate(): void {
    if (!run || payment) return;
    endRun();
    AppEventEmitter.emit(EventEmitterEvents.JUSPAY_TERMINATED);
  },
};
