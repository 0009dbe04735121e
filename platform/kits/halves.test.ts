import { readdirSync } from 'fs';
import { join } from 'path';

const kits = readdirSync(__dirname, { withFileTypes: true }).filter((entry) => entry.isDirectory());

// Phones would take the browser's half, which only records what it is asked, and no other check would notice.
test.each(kits.map(({ name }) => name))('%s has a half for phones', (name) =>
  expect(readdirSync(join(__dirname, name))).toContain('index.native.ts'),
);
