import { useEffect, useEffectEvent } from 'react';
import { logScreenEvent, type EventPropertyMap } from './events';

/**
 * Logs a view as soon as `isShown` is truthy, and again whenever it becomes another such value: another page, another
 * person. The properties are those of that moment.
 */
export function useViewEvent(
  name: string,
  properties: EventPropertyMap,
  isShown: unknown = true,
  logEvent = logScreenEvent,
): void {
  const log = useEffectEvent(() => logEvent(name, properties));
  useEffect(() => {
    if (isShown) log();
  }, [isShown]);
}
