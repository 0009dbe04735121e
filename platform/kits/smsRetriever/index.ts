import { listens, recorded } from '../recorded';
import type { SmsRetriever } from './contract';

export const smsRetriever = recorded<SmsRetriever>('smsRetriever', {
  appHashes: async () => [],
  start: async () => {},
  onMessage: listens,
});
