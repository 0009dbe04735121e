import { startRequestLogging } from '@/analytics/dev/requestLog';
import type { Route } from '../routes';
import { exposeDevTools } from './devTools';

/** Runs while the bundle loads. */
export function start(): void {
  startRequestLogging();
  exposeDevTools();
}

/** Drawn above the whole app. */
export { RNLogger as Overlay } from '@/analytics/dev/RNLogger';

export const routes: Record<string, Route> = {
  Gallery: { load: () => import('./GalleryScreen'), byLink: false },
};
