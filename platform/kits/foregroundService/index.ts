import { listens, recorded } from '../recorded';
import type { ForegroundService } from './contract';

let running = false;

export const foregroundService = recorded<ForegroundService>('foregroundService', {
  register: listens,
  start: async () => void (running = true),
  stop: async () => void (running = false),
  isRunning: () => running,
});
