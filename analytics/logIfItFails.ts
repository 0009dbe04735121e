import { attempt } from '@/core/errors';

/** For a call that is already made: nobody waits for its answer, and a late failure is only logged. */
export const logIfItFails = (context: string, answer: Promise<unknown>) =>
  void attempt(context, () => answer);
