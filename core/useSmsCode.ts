import { useEffect, useEffectEvent, useRef } from 'react';
import { crashReports } from '@/platform/kits/crashReports';
import { smsRetriever } from '@/platform/kits/smsRetriever';
import { attempt, describeError } from './errors';

/**
 * Hands over the first six digits in a row of an SMS that arrives while the screen is open: of each that does, or of
 * the first that has them.
 */
export function useSmsCode(onCode: (code: string) => void, { firstOnly = false } = {}): void {
  const isDone = useRef(false);
  const readMessage = useEffectEvent((text: string) => {
    const code = /\d{6}/.exec(text)?.[0];
    if (!code || isDone.current) return;
    isDone.current = firstOnly;
    onCode(code);
  });

  useEffect(() => {
    void smsRetriever.appHashes().then(
      (hashes) => crashReports.log(`Received hash: ${hashes.join(', ')}`),
      (error: unknown) => crashReports.log(`Error fetching hash: ${describeError(error)}`),
    );
    const stop = smsRetriever.onMessage((text) => readMessage(text));
    void attempt('Error starting the SMS retriever:', () => smsRetriever.start());
    crashReports.log('Started OTP listener for auto-fetching OTP');
    return () => {
      stop();
      crashReports.log('Removed OTP listener');
    };
  }, []);
}
