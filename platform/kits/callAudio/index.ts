import { listens, recorded } from '../recorded';
import type { CallAudio } from './contract';

// A browser plays wherever its system sends it.
const speaker = { id: 'speaker', name: 'Speaker' };

export const callAudio = recorded<CallAudio>('callAudio', {
  start() {},
  stop() {},
  getRoutes: async () => ({ routes: [speaker], current: speaker }),
  onChange: listens,
  choose: async (route) => route,
});
