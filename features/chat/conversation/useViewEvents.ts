import { useEffect, useEffectEvent, useRef } from 'react';
import type { LiveConversation } from './conversation';
import { logUnreadViewed, logViewed, type Scene } from './events';
import { metricsOf } from './metrics';

/** Logs, once in a visit, what has been viewed: as soon as the other side is known. */
export function useViewEvents(
  { store }: LiveConversation,
  scene: Scene,
  freeMsgsLeft: number,
  unreadMsgCount: number,
) {
  const isLogged = useRef(false);
  const log = useEffectEvent(() => {
    if (isLogged.current) return;
    isLogged.current = true;
    logViewed(scene, freeMsgsLeft);
    logUnreadViewed(scene, metricsOf(store.getState().messages, scene.isHost), unreadMsgCount);
  });
  const isKnown = scene.peer !== undefined && (scene.isHost || scene.host !== null);
  useEffect(() => {
    if (isKnown) log();
  }, [isKnown]);
}
