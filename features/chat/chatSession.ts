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

/** Two steps, so that the chat is disconnected also when the first never ends. */
export const chatLogoutSteps = [unRegisterFCMToken, disconnectChat].map(
  (step) => () => chatClient.userID() && step(),
);
