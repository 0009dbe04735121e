import { STORAGE_KEYS } from '@/constants/storageKeys';
import { chatClient } from '@/core/chatClient';
import { attempt, logError } from '@/core/errors';
import { fetchData, saveData } from '@/core/storage/storage';

/** Stops chat pushes to this device, and says whether that worked. */
export async function unRegisterFCMToken(token?: string): Promise<boolean> {
  try {
    await chatClient.removePushDevice(token);
    return true;
  } catch (error) {
    logError('Error removing the chat push device:', error);
    return false;
  }
}

export const disconnectChat = () => attempt('Error disconnecting the chat:', () => chatClient.disconnect());

export const isChatActive = () => fetchData<boolean>(STORAGE_KEYS.CHAT_FEATURE_USED);

export const setChatInitialized = () => saveData(STORAGE_KEYS.CHAT_FEATURE_USED, true);
