import { chatLogoutSteps } from '@/features/chat/chatSession';
import { setLogoutSteps } from '@/features/session/logOut';
import { videoService } from '@/platform/kits/videoService';

export const plugInLogoutSteps = () =>
  setLogoutSteps(...chatLogoutSteps, () => videoService.unregisterPushes());
