// npx tsx bench/hermes/measure.mts <engine>: see bench/README.md
import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { build } from 'esbuild';
import { createBackend } from '@/backend/createBackend';
import { bundleIn } from '@/phone/support/launch';
import { record, type Recording } from './record';

const { RUNS = '15' } = process.env;
const COMPILER = 'node_modules/hermes-compiler/hermesc/linux64-bin/hermesc';
const STAND_INS = /^(ws|node:.*)$/;

const [engine] = process.argv.slice(2);
if (!engine) throw new Error('Which engine? Give the path of the one that you have built.');
const folder = mkdtempSync(join(tmpdir(), 'hermes-'));
process.on('exit', () => rmSync(folder, { recursive: true }));

function compile(script: string, name: string, ...more: string[]) {
  const bytecode = join(folder, `${name}.hbc`);
  execFileSync(COMPILER, ['-O', '-w', '-emit-binary', ...more, '-out', bytecode, script]);
  return bytecode;
}

async function compilePhone(name: string, recording: Recording, until: string) {
  const here = resolve('bench/hermes');
  const outfile = join(folder, `${name}.js`);
  await build({
    entryPoints: [join(here, 'phone.ts')],
    outfile,
    bundle: true,
    tsconfig: 'tsconfig.json',
    inject: [join(here, 'node.ts')],
    define: { 'process.env.PHONE_LOG': '""' },
    banner: { js: `const RECORDING = ${JSON.stringify(recording)}, UNTIL = ${JSON.stringify(until)};` },
    plugins: [
      {
        name: 'stand-ins',
        setup: (own) => own.onResolve({ filter: STAND_INS }, () => ({ path: join(here, 'node.ts') })),
      },
    ],
    supported: { 'async-await': false }, // as in the app's own bundle
  });
  return compile(outfile, name, '-Xes6-block-scoping'); // Babel has rewritten the blocks of the app's
}

const backend = await createBackend();
const newcomer = await record(backend, undefined, /Feel good within minutes/);
const customer = await record(backend, 'customer', 'host-card');
const app = compile(bundleIn('dist/phone', 'android'), 'app');
const floor = compile(bundleIn('bench/floor/dist/phone', 'android'), 'floor');
writeFileSync(join(folder, 'begin.js'), 'begin()');
const begin = compile(join(folder, 'begin.js'), 'begin');

const starts = [
  [await compilePhone('floor-phone', newcomer, 'The floor has started'), floor, begin],
  [await compilePhone('intro-phone', newcomer, 'Feel good within minutes'), app, begin],
  [await compilePhone('card-phone', customer, '^host-card$'), app, begin],
] as const;

// In turns, so that a busy machine slows all of them.
const best = starts.map(() => ({ shown: Infinity, asked: Infinity }));
for (let run = 0; run < Number(RUNS); run++) {
  for (const [i, files] of starts.entries()) {
    const { shown, asked } = JSON.parse(execFileSync(resolve(engine), files, { encoding: 'utf8' }));
    if (shown < best[i]!.shown) best[i] = { shown, asked };
  }
}
const [least, intro, card] = best as [(typeof best)[0], (typeof best)[0], (typeof best)[0]];
console.table({
  'up to the intro, to the floor’s': (intro.shown / least.shown).toFixed(2),
  'up to the first card, to the floor’s': (card.shown / least.shown).toFixed(2),
  'before the feed is asked for, to that before its card': (card.asked / card.shown).toFixed(2),
});
process.exit(0);
