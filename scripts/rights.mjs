// npm run rights: writes anew what the native apps may do
import { writeFileSync } from 'node:fs';
import { installIfNeeded } from './install.mjs';
import { prebuild, withCopy } from './native/projects.mjs';
import { LIST, listRights } from './native/rights.mjs';
import { stop } from './tools.mjs';

installIfNeeded();
await withCopy(async (project) => {
  const { code, output } = await prebuild(project);
  if (code !== 0) stop(output);
  writeFileSync(LIST, await listRights(project));
});
console.log(`${LIST} is up to date.`);
