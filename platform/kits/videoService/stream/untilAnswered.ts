import { ErrorFromResponse } from '@stream-io/video-react-native-sdk';

const ASK_AGAIN_MS = 1000;

/** It would say the same again. After "too many requests" and its own failures it may say something else. */
const isRefusal = (error: unknown) =>
  error instanceof ErrorFromResponse && error.status < 500 && error.status !== 429;

/** Asks the service again and again until it has answered, for a question that can't wait for a second tap. */
export async function untilAnswered<Answer>(
  ask: () => Promise<Answer>,
  isTooLate: () => boolean,
): Promise<Answer> {
  for (;;) {
    try {
      return await ask();
    } catch (error) {
      if (isRefusal(error)) throw error;
      await new Promise((resolve) => setTimeout(resolve, ASK_AGAIN_MS));
      if (isTooLate()) throw error;
    }
  }
}
