import { addNewest } from './cappedList';

export interface DebugEvent {
  /** The time of the post, in milliseconds. */
  id: string;
  eventName: string;
  eventProperties: { id: string; name: string; value: unknown }[];
  fieldError: { propertyId: string; message: string }[];
}

const events: DebugEvent[] = [];

export const analyticsDebugEventStore = {
  post(
    eventName: string,
    eventProperties: DebugEvent['eventProperties'],
    fieldError: DebugEvent['fieldError'],
  ) {
    addNewest(events, { id: String(Date.now()), eventName, eventProperties, fieldError });
  },
  /** Newest first. */
  getAllEvents: () => events,
  validateFieldValue: (value: unknown) => value != null && value !== '',
};
