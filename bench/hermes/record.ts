import { readdirSync, readFileSync } from 'node:fs';
import type { Backend } from '@/backend/createBackend';
import { seenHints, storedSession } from '@/e2e/support/storage';
import { createPhone } from '@/phone/support/createPhone';
import { createDisk } from '@/phone/support/disk';
import type { Name } from '@/phone/support/screen';

const FIREBASE = 'node_modules/@react-native-firebase';

export type Recording = Awaited<ReturnType<typeof record>>;

/** What a start reads and hears, for an engine that has neither files nor a network. */
export async function record(backend: Backend, as: 'customer' | undefined, until: Name) {
  const disk = createDisk(as ? { ...storedSession(backend, as), ...seenHints() } : {});
  const answers: Record<string, { status: number; headers: [string, string][]; text: string }> = {};
  const realFetch = fetch;
  globalThis.fetch = async (address, init) => {
    const answer = await realFetch(address, init);
    const { status, headers } = answer;
    const text = await answer.clone().text();
    answers[`${init?.method ?? 'GET'} ${new URL(address as string).pathname}`] ??= {
      status,
      headers: [...headers],
      text,
    };
    return answer;
  };
  const phone = createPhone({ os: 'android', backend });
  phone.open({ as });
  await phone.find(until);
  await phone.settle();
  phone.stop();
  globalThis.fetch = realFetch;

  // The made-up Firebase reads its methods' names from these.
  const declarations = readdirSync(FIREBASE, { recursive: true, encoding: 'utf8' })
    .filter((name) => /^[\w-]+\/specs\/\w+\.ts$/.test(name))
    .map((name) => [`${FIREBASE}/${name}`, readFileSync(`${FIREBASE}/${name}`, 'utf8')]);
  return {
    plain: [...disk.plain],
    keychain: [...disk.keychain],
    answers,
    files: Object.fromEntries(declarations) as Record<string, string>,
  };
}
