// How much JavaScript the Android release bundle runs before a screen shows. Unlike a time, it is the same in every run.
import { writeFileSync } from 'node:fs';
import { createBackend } from '@/backend/createBackend';
import { measurePhoneStart } from './measurePhoneStart';

const GOALS = { phoneStart: 2.5, phoneSignedIn: 3.5 };

const backend = await createBackend();
const floor = await measurePhoneStart(backend, {
  exported: 'bench/floor/dist/phone',
  until: 'The floor has started',
});
const starts = {
  phoneStart: await measurePhoneStart(backend, { exported: 'dist/phone', until: /Feel good within minutes/ }),
  phoneSignedIn: await measurePhoneStart(backend, {
    exported: 'dist/phone',
    as: 'customer',
    until: 'host-card',
  }),
};
await backend.close();

const rows = Object.entries(starts).map(([name, { kilobytes, packages }]) => ({
  name,
  kilobytes,
  packages,
  ratio: Math.round((kilobytes / floor.kilobytes) * 100) / 100,
  goal: GOALS[name as keyof typeof GOALS],
}));

console.log(
  '\nA phone’s start, up to the intro and from a stored session to the first card (KB of JavaScript run)',
);
console.table(
  Object.fromEntries(
    rows.map(({ name, kilobytes, ratio, goal }) => [
      name,
      { app: kilobytes, floor: floor.kilobytes, ratio, goal },
    ]),
  ),
);
for (const { name, packages } of rows) console.log(`The heaviest in ${name}: ${packages}`);

const ratios = JSON.stringify(Object.fromEntries(rows.map(({ name, ratio }) => [name, ratio])));
writeFileSync('dist/phone/ratios.json', ratios);
console.log(ratios);
process.exitCode = rows.some(({ ratio, goal }) => ratio > goal) ? 1 : 0;
