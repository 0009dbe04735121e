import { chatService } from '@/platform/kits/chatService';
import { getEnvVars } from './env';

/** The chat service's client, one for the process. It lives here because analytics reads from it too. */
export const chatClient = chatService.client({
  apiKey: getEnvVars().STREAM_API_KEY,
  backEndUrl: getEnvVars().BASE_API_URL,
});
