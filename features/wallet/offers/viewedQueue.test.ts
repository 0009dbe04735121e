import { STORAGE_KEYS } from '@/constants/storageKeys';
import { changePerson } from '@/core/state/person';
import { rawStore } from '@/core/storage/rawStore';
import { fetchData, saveData } from '@/core/storage/storage';
import { openViewedQueue, type ViewedOfferRecord } from './viewedQueue';

const seen = (offer_id: number) => ({ offer_id, source: 'v2_modal', user_cohorts: [], viewed_at: '' });
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const stored = () => fetchData(STORAGE_KEYS.VIEWED_OFFERS);

/** With a server that answers when it is told to. */
function open() {
  const batches: number[][] = [];
  const server = { answer: () => {}, fail: () => {} };
  const send = (records: ViewedOfferRecord[]) => {
    batches.push(records.map(({ offer_id }) => offer_id));
    return new Promise<void>((answer, fail) => Object.assign(server, { answer, fail }));
  };
  return { batches, server, queue: openViewedQueue(send, 5000) };
}

beforeEach(async () => {
  jest.useFakeTimers();
  await rawStore.clear();
});
afterEach(() => jest.useRealTimers());

test('what the last run left goes out with the new ones, newest first, once nothing more is added', async () => {
  await saveData(STORAGE_KEYS.VIEWED_OFFERS, [seen(1)]);
  const { queue, batches } = open();
  queue.add([seen(2)]); // before the stored ones are read
  await pass(4000);
  queue.add([seen(3)]);
  await pass(4999);
  expect(batches).toEqual([]);
  expect(await stored()).toEqual([seen(3), seen(2), seen(1)]);

  await pass(1);
  expect(batches).toEqual([[3, 2, 1]]);
});

test.each(['answer', 'fail'] as const)(
  'a slow batch holds the next one back, and takes only its own records away (%s)',
  async (outcome) => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    const { queue, batches, server } = open();
    queue.add([seen(1)]);
    await pass(5000);
    queue.add([seen(2)]);
    await pass(20_000);
    expect(batches).toEqual([[1]]);

    server[outcome]();
    await pass(5000);
    expect(batches).toEqual([[1], [2]]);
    server.answer();
    await pass(20_000);
    expect(batches).toHaveLength(2);
    expect(await stored()).toEqual([]);
  },
);

test('after a logout nothing is sent or stored, even by a batch that ends late', async () => {
  const { queue, batches, server } = open();
  queue.add([seen(1)]);
  await pass(5000);
  queue.add([seen(2)]);
  await pass(0);

  await changePerson(async () => {});
  await rawStore.clear();
  server.answer();
  await pass(20_000);
  expect(batches).toEqual([[1]]);
  expect(await stored()).toBeNull();
});
