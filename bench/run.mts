import { chromium } from '@playwright/test';
import { createBackend } from '@/backend/createBackend';
import { seenHints, storedSession, toLocalStorage } from '@/e2e/support/storage';
import { comparePhone, rounded } from './comparePhone';
import { measureCalls } from './measureCalls';
import { measureChat } from './measureChat';
import { CARD, measureFeed } from './measureFeed';
import { measureStart } from './measureStart';
import { serve } from './serve';

const HOSTS = 500;
const RUNS = Number(process.env.RUNS ?? 5);

type Figures = Record<string, number>;

const backend = await createBackend({ port: Number(process.env.API_PORT), hosts: HOSTS });
backend.changeWorld({ settings: { feedPageSize: HOSTS } });
const [app, startFloor, feedFloor] = await Promise.all([
  serve('dist/bench'),
  serve('bench/floor/dist/start'),
  serve('bench/floor/dist/feed'),
]);
const launch = (...args: string[]) => chromium.launch({ executablePath: process.env.CHROMIUM_PATH, args });
const browser = await launch();
const openAs = (who: 'customer' | 'host', more = {}) => ({
  url: app.url,
  stored: toLocalStorage({ ...storedSession(backend, who), ...seenHints(), ...more }),
});
const signedIn = openAs('customer');

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1]!;

const round = (figures: Figures) =>
  Object.fromEntries(Object.entries(figures).map(([name, value]) => [name, rounded(value)]));

/** Measures the app and its floor in turns, so that a busy machine slows both alike. */
async function compare(
  title: string,
  runs: number,
  ours: () => Promise<Figures>,
  floor: () => Promise<Figures>,
) {
  const samples: [Figures, Figures][] = [];
  for (let run = 0; run < runs; run++) samples.push([await ours(), await floor()]);

  const rows = Object.keys(samples[0]![0]).map((name) => {
    const [ofApp, ofFloor] = [0, 1].map((side) => median(samples.map((pair) => pair[side]![name]!))) as [
      number,
      number,
    ];
    return [name, { app: rounded(ofApp), floor: rounded(ofFloor), ratio: rounded(ofApp / ofFloor) }] as const;
  });
  console.log(`\n${title}`);
  console.table(Object.fromEntries(rows));
  return Object.fromEntries(rows.map(([name, { ratio }]) => [name, ratio]));
}

async function feedOrder(): Promise<number[]> {
  const headers = { 'JWT-AUTHORIZATION': `Bearer ${backend.signIn('customer').access}` };
  const languages = backend.person('customer').languageIds!.map((id) => `preferred_languages=${id}`);
  const answer = await fetch(`${backend.url}/mivo/experts/feed/?${languages.join('&')}`, { headers });
  return (await answer.json()).results.map(({ id }: { id: number }) => id);
}

/** Messages about the first `among` cards, each of which turns over what the last one about that card said. */
function compareFeed(title: string, ids: number[], among: number) {
  const place = (count: number) => (count * 7) % among;
  const isOn = (count: number) => Math.floor(count / among) % 2 === 1;
  const toApp = (count: number) =>
    backend.push({
      expert_id: ids[place(count)],
      video_availability: isOn(count),
      is_busy: false,
      busy_till: null,
    });
  const toFloor = (count: number) => feedFloor.push({ id: place(count), free: isOn(count) });
  return compare(
    `${title} (ms and commits a message, frames a second)`,
    Math.ceil(RUNS / 2),
    () => measureFeed(browser, signedIn, toApp),
    () => measureFeed(browser, feedFloor, toFloor),
  );
}

const ids = await feedOrder();
const inPlace = await compareFeed('A card on the screen changes', ids, 1);
const { frames } = await compareFeed('Three cards on the screen change, and change places', ids, 3);

backend.changeWorld({ settings: { feedPageSize: 20 } });
const floorStart = () => measureStart(browser, startFloor, 'text=The floor has started');
const units = '(KB gzipped, ms at a quarter of the speed, MB)';
await compare(
  `A signed-in start, up to the first card ${units}`,
  RUNS,
  () => measureStart(browser, signedIn, CARD),
  floorStart,
);
const start = await compare(
  `The first start, up to the intro ${units}`,
  RUNS,
  () => measureStart(browser, app, 'text=Feel good within minutes'),
  floorStart,
);

await browser.close();

backend.reset({ hosts: 2 });
// What the engine compiles meanwhile would hide whether a call leaves something behind.
const callBrowser = await launch(
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
  '--js-flags=--no-opt --no-maglev --no-sparkplug',
);
const calls = await measureCalls(callBrowser, backend, openAs('customer'), openAs('host'));
await callBrowser.close();
const chatBrowser = await launch();
const usedChat = { chat_feature_used: true, is_chat_enabled: true };
const chat = await measureChat(chatBrowser, backend, openAs('customer', usedChat));
await chatBrowser.close();

const phone = await comparePhone();
console.log(
  '\nRatios of the first start, a card on the screen, frames while cards change places, calls, chat, and phones:',
);
console.log(JSON.stringify({ ...start, ...inPlace, frames, ...round(calls), ...round(chat), ...phone }));
process.exit(0);
