import { directCallPlan, type DirectCall } from './plans';
import { useOutgoingCall, type Outcomes } from './useOutgoingCall';

type Options = DirectCall & Outcomes & Required<Pick<Outcomes, 'onRejected' | 'onCallNotCreated'>>;

/** Calls one chosen host or therapist. */
export const useCallConnection = (options: Options) =>
  useOutgoingCall(() => directCallPlan(options), options);
