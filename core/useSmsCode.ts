import { useEffect, useEffectEvent } from 'react';
import { crashReports } from '@/platform/kits/crashReports';
import { smsRetriever } from '@/platform/kits/smsRetriever';
import { attempt, describeError } from './errors';

/** For just before another code is asked for: Android hands over a single message, and only for five minutes. */
export const awaitSms = () => void attempt('Error starting the SMS retriever:', () => smsRetriever.start());

/** Hands over the first six digits in a row of each SMS that arrives while the screen is open. */
export function useSmsCode(onCode: (code: string) => void): void {
  const readMessage = useEffectEvent((text: string) => {
    awaitSms(); // a second one may be under way
    const code = /\d{6}/.exec(text)?.[0];
    if (code) onCode(code);
  });

  useEffect(() => {
    void smsRetriever.appHashes().then(
      (hashes) => crashReports.log(`Received hash: ${hashes.join(', ')}`),
      (error: unknown) => crashReports.log(`Error fetching hash: ${describeError(error)}`),
    );
    const stop = smsRetriever.onMessage((text) => readMessage(text));
    awaitSms();
    crashReports.log('Started OTP listener for auto-fetching OTP');
    return () => {
      stop();
      crashReports.log('Removed OTP listener');
    };
  }, []);
}
