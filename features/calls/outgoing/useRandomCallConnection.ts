import { useEffect, useEffectEvent, useId } from 'react';
import { attempt } from '@/core/errors';
import { screen } from '@/platform/kits/screen';
import type { SendBackParams } from '../booking';
import { searchPlan, type Search } from './plans';
import { clearSendBackParams, storeSendBackParams } from './sendBackParams';
import { useOutgoingCall, type Outcomes } from './useOutgoingCall';

type Options = Search &
  Omit<Outcomes, 'onRejected' | 'onCallNotCreated'> & { initialSendBackParams?: SendBackParams | null };

/** Rings one free host or therapist after another, until one accepts or nobody is left. */
export function useRandomCallConnection(options: Options) {
  const tag = useId();
  useEffect(() => {
    void attempt('Error keeping the screen on:', () => screen.holdAwake(tag));
    return () => void attempt('Error letting the screen sleep:', () => screen.releaseAwake(tag));
  }, [tag]);

  const initialParams = useEffectEvent(() => options.initialSendBackParams);
  // Stands before the search, whose first request reads them.
  useEffect(() => {
    const params = initialParams();
    if (params) storeSendBackParams(params);
    return clearSendBackParams;
  }, []);

  return useOutgoingCall(() => searchPlan(options), options);
}
