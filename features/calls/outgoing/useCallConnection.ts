import { directCallPlan, type DirectCall } from './plans';
import { useOutgoingCall, type Outcomes } from './useOutgoingCall';

/** Calls one chosen host or therapist. */
export const useCallConnection = (options: DirectCall & Required<Outcomes>) =>
  useOutgoingCall(() => directCallPlan(options), options);
