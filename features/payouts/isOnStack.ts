import { rootRoutes } from '@/core/navigation/navigationService';

/** Whether a screen is still there, though a sheet or another screen may cover it. A late answer leads nobody else on. */
export const isOnStack = (route: { key: string }) => rootRoutes().some(({ key }) => key === route.key);
