import { useEffect, useEffectEvent } from 'react';
import { attempt } from '@/core/errors';
import { crashReports } from '@/platform/kits/crashReports';
import { smsRetriever } from '@/platform/kits/smsRetriever';

/** Hands over the first six digits in a row of an SMS that arrives while the screen is open. */
export function useSmsCode(onCode: (code: string) => void): void {
  const readMessage = useEffectEvent((text: string) => {
    const code = /\d{6}/.exec(text)?.[0];
    if (code) onCode(code);
  });

  useEffect(() => {
    void attempt('Error reading the SMS hash:', async () =>
      crashReports.log(`SMS hash - ${(await smsRetriever.appHashes()).join(', ')}`),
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
