import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { linkedKits } from './projects.mjs';

export const LIST = 'docs/rights.txt';

const HEAD = `What the apps may do, for reviews and for the forms of both stores.
"npm run rights" writes this list from the generated projects and the kits' own manifests, and CI compares it.
What Google's, Meta's and the payment companies' closed libraries add shows only in a built app (docs/release.md).`;

export async function listRights(project) {
  const { permissions, services, doors } = await readManifests(project);
  const info = readPlist(join(project, 'ios/Mivo/Info.plist'));
  const entitlements = readPlist(join(project, 'ios/Mivo/Mivo.entitlements'));
  const isText = ([key]) => key.endsWith('UsageDescription');
  const parts = {
    'Android permissions': permissions,
    'Android services, and what for they may stay in front': services,
    'Android: what every other app on the phone may start': doors,
    'iOS usage texts': Object.entries(info)
      .filter(isText)
      .map(([key, [text]]) => `${key}: ${text}`),
    'iOS background modes': info.UIBackgroundModes,
    'iOS apps that may be asked for': info.LSApplicationQueriesSchemes,
    'iOS entitlements': Object.entries(entitlements).map(([key, values]) => `${key}: ${values.join(', ')}`),
  };
  const texts = Object.entries(parts).map(([title, lines]) =>
    [title, ...(lines ?? []).toSorted((a, b) => a.localeCompare(b, 'en'))].join('\n  '),
  );
  return `${[HEAD, ...texts].join('\n\n')}\n`;
}

export async function compareRights(project) {
  const [old, now] = [readFileSync(LIST, 'utf8'), await listRights(project)].map((text) => text.split('\n'));
  const changes = [
    ...old.filter((line) => !now.includes(line)).map((line) => `- ${line.trim()}`),
    ...now.filter((line) => !old.includes(line)).map((line) => `+ ${line.trim()}`),
  ];
  const output = `${changes.join('\n')}\nIf that is meant, "npm run rights" writes it into ${LIST}.`;
  return { code: changes.length, output };
}

const TAGS = ['uses-permission', 'service', 'activity', 'receiver', 'provider'];
const TAG = new RegExp(`<(${TAGS.join('|')})\\s([^>]*)>`, 'g');

/** As Gradle merges them: the kits' entries, the app's own on top, without those that the app takes away. */
async function readManifests(project) {
  const merged = Object.fromEntries(TAGS.map((tag) => [tag, new Map()]));
  for (const folder of [...(await linkedKits(project)), join(project, 'android/app')]) {
    const file = join(folder, 'src/main/AndroidManifest.xml');
    if (!existsSync(file)) continue;
    const manifest = readFileSync(file, 'utf8').replace(/<!--[^]*?-->/g, '');
    for (const [, tag, rest] of manifest.matchAll(TAG)) {
      const entry = Object.fromEntries([...rest.matchAll(/([\w:]+)="([^"]*)"/g)].map((hit) => hit.slice(1)));
      const name = entry['android:name'].replace(/^\./, `${namespaceOf(folder)}.`);
      merged[tag].set(name, { ...merged[tag].get(name), ...entry });
    }
  }
  const kept = (tag) => [...merged[tag]].filter(([, entry]) => entry['tools:node'] !== 'remove');
  return {
    permissions: kept('uses-permission').map(([name]) => name),
    services: kept('service').map(([name, entry]) =>
      [name, entry['android:foregroundServiceType']?.replaceAll('|', ', ')].filter(Boolean).join(': '),
    ),
    doors: TAGS.slice(1)
      .flatMap(kept)
      .filter(([, entry]) => entry['android:exported'] === 'true' && !entry['android:permission'])
      .map(([name]) => name),
  };
}

function namespaceOf(folder) {
  const script = ['build.gradle', 'build.gradle.kts'].map((name) => join(folder, name)).find(existsSync);
  return readFileSync(script, 'utf8').match(/\bnamespace\s*=?\s*["']([^"']+)/)?.[1];
}

/** Each key with its text or texts. */
export function readPlist(file) {
  const entries = readFileSync(file, 'utf8').matchAll(/<key>(.+?)<\/key>([^]*?)(?=<key>|<\/dict>)/g);
  return Object.fromEntries(
    [...entries].map(([, key, value]) => [
      key,
      [...value.matchAll(/<string>(.*?)<\/string>|<(true|false)\/>/g)].map(([, text, flag]) => text ?? flag),
    ]),
  );
}
