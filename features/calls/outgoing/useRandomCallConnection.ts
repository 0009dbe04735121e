import { useEffect, useId } from 'react';
import { attempt } from '@/core/errors';
import { screen } from '@/platform/kits/screen';
import { searchPlan, type Search } from './plans';
import { clearSendBackParams } from './sendBackParams';
import { useOutgoingCall, type Outcomes } from './useOutgoingCall';

type Options = Search & Omit<Outcomes, 'onRejected' | 'onCallNotCreated'>;

/** Rings one free host or therapist after another, until one accepts or nobody is left. */
export function useRandomCallConnection(options: Options) {
  const tag = useId();
  useEffect(() => {
    void attempt('Error keeping the screen on:', () => screen.holdAwake(tag));
    return () => void attempt('Error letting the screen sleep:', () => screen.releaseAwake(tag));
  }, [tag]);

  useEffect(() => clearSendBackParams, []);

  return useOutgoingCall(() => searchPlan(options), options);
}
