import { recorded } from '../recorded';
import type { Permissions } from './contract';

/** Everything is allowed until a test says otherwise: a headless browser would refuse it all. */
export const permissions = recorded<Permissions>('permissions', {
  status: async () => 'granted',
  request: async () => 'granted',
  requestMicrophoneAndCamera: async () => ({ microphone: 'granted', camera: 'granted' }),
});
