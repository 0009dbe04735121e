import { chatClient } from '@/core/chatClient';
import { attempt, logError } from '@/core/errors';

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

export async function leaveChatService(): Promise<void> {
  if (!chatClient.userID()) return;
  await unRegisterFCMToken();
  await disconnectChat();
}
