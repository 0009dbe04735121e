import { attempt, recordError } from '@/core/errors';
import { crashReports } from '@/platform/kits/crashReports';

export const APP_ERROR = 'APP_ERROR';

/** Reports the error before it throws it. */
export function throwAppError(message: string, context?: object): never {
  const error = Object.assign(new Error(message), { name: APP_ERROR });
  void attempt('Error reporting failed:', () => {
    crashReports.log(`[${error.name}] ${message}${context ? ` ${JSON.stringify(context)}` : ''}`);
    recordError(error);
  });
  throw error;
}
