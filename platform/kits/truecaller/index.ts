import { listens, recorded } from '../recorded';
import type { Truecaller } from './contract';

export const truecaller = recorded<Truecaller>('truecaller', {
  initialize: async () => null,
  isUsable: async () => false,
  requestAuthorizationCode: async () => {},
  onOutcome: listens,
});
