import { getAdvertisingId } from 'expo-tracking-transparency';
import type { Advertising } from './contract';

export const advertising: Advertising = { id: async () => getAdvertisingId() };
