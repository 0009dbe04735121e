import type { Route } from '../routes';
import { exposeDevTools } from './devTools';

/** Runs while the bundle loads. */
export function start(): void {
  exposeDevTools();
}

/** Drawn above the whole app. */
export function Overlay() {
  return null;
}

export const routes: Record<string, Route> = {
  Gallery: { load: () => import('./GalleryScreen'), byLink: false },
};
