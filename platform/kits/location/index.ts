import { recorded } from '../recorded';
import type { Location } from './contract';

/** Browsers have no reverse geocoding. */
export const location = recorded<Location>('location', { currentPlace: async () => null });
