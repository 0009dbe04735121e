// Programs that npm doesn't have.
import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The first of these names that is found on the PATH. */
export function onPath(names) {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return folders.flatMap((folder) => names.map((name) => join(folder, name))).find(isProgram);
}

function isProgram(file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** Installs Debian's packages, if we may. */
export function installPackages(what, names) {
  if (process.getuid?.() !== 0) return;
  console.log(`Installing ${what} …`);
  // Java's package needs the folder for manuals, which small images lack.
  const install = `apt-get update -qq && mkdir -p /usr/share/man/man1 && apt-get install -y -qq ${names}`;
  spawnSync('sh', ['-c', install], {
    stdio: 'inherit',
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
}
