// Writes Phosphor's icons as path data: those of constants/icons.ts, and whole sets for names that the server sends.
// Runs after every install and whenever Metro or jest starts; the result is not in git.
const { existsSync, mkdirSync, readFileSync, readdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');

const root = path.join(__dirname, '..');
const source = path.join(root, 'node_modules/@phosphor-icons/core/assets');
const target = path.join(root, 'constants/generated');

const pascalCase = (slug) => slug.replace(/(?:^|-)(\w)/g, (_, letter) => letter.toUpperCase());
const slugs = new Map(
  readdirSync(path.join(source, 'regular'))
    .map((file) => file.replace('.svg', ''))
    .map((slug) => [pascalCase(slug), slug]),
);

function pathOf(name, weight) {
  const slug = slugs.get(name);
  if (!slug) throw new Error(`constants/icons.ts: Phosphor has no icon "${name}".`);
  const svg = readFileSync(
    path.join(source, weight, weight === 'regular' ? `${slug}.svg` : `${slug}-${weight}.svg`),
  );
  // Each path starts at the origin again, also when its first move is a relative one.
  return [...String(svg).matchAll(/ d="([^"]+)"/g)].map((hit) => hit[1]).join('M0,0');
}

/** An unchanged file is left alone, so that a running Metro doesn't reload the app. */
function write(name, entries) {
  const file = path.join(target, `${name}.json`);
  const text = JSON.stringify(Object.fromEntries(entries));
  if (!existsSync(file) || readFileSync(file, 'utf8') !== text) writeFileSync(file, text);
}

mkdirSync(target, { recursive: true });

const listed = [...readFileSync(path.join(root, 'constants/icons.ts'), 'utf8').matchAll(/'(\w+) (\w+)',/g)];
write(
  'bundledIcons',
  listed.map(([, name, weight]) => [`${name} ${weight}`, pathOf(name, weight)]),
);
for (const weight of ['regular', 'fill']) {
  write(
    `${weight}Icons`,
    [...slugs.keys()].map((name) => [name, pathOf(name, weight)]),
  );
}
