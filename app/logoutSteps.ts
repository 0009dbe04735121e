import { closeStreamVideoClient, unregisterFromCallPushes } from '@/features/calls/client/videoClient';
import { chatLogoutSteps } from '@/features/chat/chatSession';
import { setLogoutSteps } from '@/features/session/logOut';

export const plugInLogoutSteps = () =>
  setLogoutSteps(chatLogoutSteps, [() => unregisterFromCallPushes(), () => closeStreamVideoClient()]);
