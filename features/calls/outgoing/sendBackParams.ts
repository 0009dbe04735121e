import { watchPerson } from '@/core/state/person';
import type { SendBackParams } from '../booking';

// Outside any screen: what a direct call was told goes with the search that follows it.
let held: { params: SendBackParams; isSamePerson: () => boolean } | null = null;

export function storeSendBackParams(params: SendBackParams): void {
  held = { params, isSamePerson: watchPerson() };
}

export const getSendBackParams = () => (held?.isSamePerson() ? held.params : null);

export function clearSendBackParams(): void {
  held = null;
}
