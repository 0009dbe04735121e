import { getEnvVars } from '@/core/env';
import { videoService } from '@/platform/kits/videoService';
import { storedVideoLogin } from './videoLogin';

export function StreamSetPushConfig(): Promise<void> {
  return videoService.setPushConfig({
    providerName: getEnvVars().STREAM_PUSH_PROVIDER,
    smallIcon: 'notification_icon',
    incomingChannel: { id: 'stream_incoming_call_channel_update2', name: 'Incoming call notifications' },
    incomingTitle: (caller) => `Incoming call from ${caller}`,
    login: storedVideoLogin,
  });
}
