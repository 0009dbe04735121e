import { useState } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { useAppEvent } from '@/core/useAppEvent';

const lastMidnight = () => new Date().setHours(0, 0, 0, 0);

/** The start of the current day, looked up anew at every visit and return: an app may stay open overnight. */
export function useToday(): number {
  const [today, setToday] = useState(lastMidnight);
  useAppEvent(EventEmitterEvents.RELOAD_OUTDATED, () => setToday(lastMidnight()));
  return today;
}
