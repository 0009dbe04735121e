import { recorded } from '../recorded';
import type { InstallReferrer } from './contract';

export const installReferrer = recorded<InstallReferrer>('installReferrer', { read: async () => null });
