import { STORAGE_KEYS } from '@/constants/storageKeys';
import { attempt } from '@/core/errors';
import { watchPerson } from '@/core/state/person';
import { fetchData, saveData } from '@/core/storage/storage';
import { listOf } from '@/core/utils/values';

export interface ViewedOfferRecord {
  offer_id: number;
  source: string;
  /** The server expects a modal's cohorts under the first name, and all others under the second. */
  offer_cohorts?: unknown[];
  cohorts?: unknown[];
  user_cohorts: unknown[];
  viewed_at: string;
}

export type ViewedQueue = ReturnType<typeof openViewedQueue>;

/**
 * One person's seen offers, newest first and kept over a restart. They go out together once none was added for
 * `quietMs`, and are forgotten once the server has answered, whatever it says.
 */
export function openViewedQueue(send: (records: ViewedOfferRecord[]) => Promise<unknown>, quietMs: number) {
  const isSamePerson = watchPerson();
  let isClosed = false;
  let isSending = false;
  let viewedOffers: ViewedOfferRecord[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;
  const isOpen = () => !isClosed && isSamePerson();

  function restartTimer() {
    clearTimeout(timer);
    if (viewedOffers.length > 0 && !isSending)
      timer = setTimeout(() => void handleUpdateOfferViewedStatus(), quietMs);
  }

  function keep(next: ViewedOfferRecord[]) {
    if (!isOpen()) return;
    viewedOffers = next;
    void saveData(STORAGE_KEYS.VIEWED_OFFERS, viewedOffers);
    restartTimer();
  }

  async function handleUpdateOfferViewedStatus() {
    if (!isOpen()) return;
    const batch = viewedOffers;
    isSending = true;
    await attempt('Error reporting the seen offers:', () => send(batch));
    isSending = false;
    keep(viewedOffers.filter((record) => !batch.includes(record)));
  }

  const restored = fetchData(STORAGE_KEYS.VIEWED_OFFERS).then((stored) => {
    viewedOffers = listOf(stored);
    restartTimer();
  });

  return {
    add: (seen: ViewedOfferRecord[]) => void restored.then(() => keep([...seen, ...viewedOffers])),
    close() {
      isClosed = true;
      clearTimeout(timer);
    },
  };
}
