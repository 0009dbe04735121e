import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import type { Who } from '@/backend/world/cast';
import type { Backend } from '@/backend/createBackend';
import { createPhone } from '@/phone/support/createPhone';
import { bundleIn } from '@/phone/support/launch';
import type { Name } from '@/phone/support/screen';

const LISTED_FROM_KB = 15;

interface Start {
  exported: string;
  as?: Who;
  until: Name;
}

const toKilobytes = (length: number) => Math.round(length / 1024);

/** The code that has run at the very moment when a view is first drawn. */
export async function measurePhoneStart(backend: Backend, { exported, as, until }: Start) {
  let modules: string[] | undefined;
  const phone = createPhone({
    os: 'android',
    backend,
    exported,
    // Or a busy machine would count what the app puts off for later.
    longestTimer: 1000,
    onDraw() {
      if (!modules && phone.shows(until)) modules = phone.modulesRun();
    },
  });
  phone.open({ as });
  await phone.find(until);
  phone.stop();
  if (!modules || phone.faults().length > 0) throw new Error(phone.faults().join('\n'));
  return {
    kilobytes: toKilobytes(modules.join('').length),
    packages: heaviestPackages(bundleIn(exported, 'android'), modules),
  };
}

/** Such as "react-native 480, ours 120, axios 50". */
function heaviestPackages(bundle: string, modules: string[]): string {
  const map = new SourceMap(JSON.parse(readFileSync(`${bundle}.map`, 'utf8')));
  const opening = (text: string) => text.split('\n', 1)[0]!.slice(0, 2000);
  const lines = readFileSync(bundle, 'utf8').split('\n');
  const weights = new Map<string, number>();
  for (const text of modules) {
    const start = `__d(${opening(text)}`;
    const line = lines.findIndex((candidate) => candidate.startsWith(start));
    const { originalSource = '' } = map.findEntry(line, start.length) as { originalSource?: string };
    const name = /.*node_modules\/((@[^/]+\/)?[^/]+)/.exec(originalSource)?.[1] ?? 'ours';
    weights.set(name, (weights.get(name) ?? 0) + text.length);
  }
  return [...weights]
    .map(([name, length]) => [name, toKilobytes(length)] as const)
    .filter(([, kilobytes]) => kilobytes >= LISTED_FROM_KB)
    .sort((a, b) => b[1] - a[1])
    .map((entry) => entry.join(' '))
    .join(', ');
}
