import { MutationCache } from '@tanstack/react-query';
import { CanceledError } from 'axios';
import { mayRepeat, watchUnrepeatables } from '../http/retries';

export const repeatsOnce = (failures: number, error: unknown) => failures < 1 && mayRepeat(error);

/** A second run of a mutation sends all its requests again, not only the one that failed. */
export class CarefulMutationCache extends MutationCache {
  override build: MutationCache['build'] = (client, options, state) => {
    const sentUnrepeatable = watchUnrepeatables();
    const retry = (failures: number, error: unknown) => repeatsOnce(failures, error) && !sentUnrepeatable();
    return super.build(client, { retry, ...options }, state);
  };

  /** The library forgets a mutation that waits for its second run, but still runs it: in the next person's name. */
  override clear(): void {
    const mutationFn = () => Promise.reject(new CanceledError('The person has changed'));
    for (const mutation of this.getAll()) mutation.setOptions({ ...mutation.options, mutationFn });
    super.clear();
  }
}
