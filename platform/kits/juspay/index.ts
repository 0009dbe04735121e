import { recorded } from '../recorded';
import type { Juspay } from './contract';

export const juspay = recorded<Juspay>('juspay', { initialise: async () => {} });
