import { recorded } from '../recorded';
import type { Advertising } from './contract';

export const advertising = recorded<Advertising>('advertising', { id: async () => null });
