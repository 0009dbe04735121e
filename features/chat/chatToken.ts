import { STORAGE_KEYS } from '@/constants/storageKeys';
import { isCancellation, logError, recordError } from '@/core/errors';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { holdPerson, watchPerson } from '@/core/state/person';
import { fetchDataWithoutParse, saveData } from '@/core/storage/storage';
import { textOf } from '@/core/utils/values';
import type { TokenSource } from '@/platform/kits/chatService/contract';

export const storedChatToken = async () => (await fetchDataWithoutParse(STORAGE_KEYS.CHAT_TOKEN)) || null;

/** The stored token, or a new one from our server; null when there is none to be had. */
export async function getChatToken(force = false): Promise<string | null> {
  const isSamePerson = watchPerson();
  const stored = force ? null : await storedChatToken();
  if (stored) return stored;
  const token = await issueChatToken();
  if (!token || !isSamePerson()) return null;
  await holdPerson(() => saveData(STORAGE_KEYS.CHAT_TOKEN, token));
  return token;
}

/** A new token, which isn't stored: a stored one says that the person has connected, and a logout goes by it. */
export async function issueChatToken(): Promise<string | null> {
  try {
    const { data } = await retryingApiClient.post<{ token?: unknown } | null>(
      'chats/token?chat_provider=1',
      undefined,
      { isRepeatable: true },
    );
    const token = textOf(data?.token);
    if (!token) console.error('Stream chat token not found in response');
    return token;
  } catch (error) {
    if (isCancellation(error)) return null;
    logError('Error fetching stream chat token:', error);
    recordError(error);
    return null;
  }
}

/** The client asks again when its token has expired. No answer would break all its later requests, so it gets the old one. */
export function tokenSourceFrom(atHand: string): TokenSource {
  const isSamePerson = watchPerson();
  let token = atHand;
  let isUsed = false;
  return async () => {
    if (isUsed && isSamePerson()) token = (await getChatToken(true)) ?? token;
    isUsed = true;
    return token;
  };
}
