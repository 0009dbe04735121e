import { rootRoutes } from './navigationService';

/** Whether a screen is still open, perhaps under another one. Ask it after an `await`, before a payout's next step. */
export const isOnStack = (route: { key: string }) => rootRoutes().some(({ key }) => key === route.key);
