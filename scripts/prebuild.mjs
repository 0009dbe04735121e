import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { run } from './tools.mjs';

/** Settings that no JavaScript can see, and without which pushes stay away in silence. */
const NEEDED = {
  'ios/Mivo/Info.plist': '<string>remote-notification</string>',
  'android/app/src/main/AndroidManifest.xml': 'MoEFireBaseMessagingService" tools:node="remove"',
};

/** Generates both native projects in a copy that is thrown away: the checkout, and any projects in it, stay as they are. */
export async function tryPrebuild() {
  const project = mkdtempSync(join(tmpdir(), 'prebuild-'));
  const isLeftOut = (name) => /^(\..*|node_modules|dist|bench|test-results|android|ios)$/.test(name);
  for (const name of readdirSync('.')) {
    if (!isLeftOut(name)) cpSync(name, join(project, name), { recursive: true });
  }
  symlinkSync(resolve('node_modules'), join(project, 'node_modules'));

  try {
    const made = await run('expo', ['prebuild', '--no-install'], { CI: '1', EXPO_OFFLINE: '1' }, project);
    if (made.code !== 0) return made;
    const complaints = Object.entries(NEEDED)
      .filter(([file, text]) => !readFileSync(join(project, file), 'utf8').includes(text))
      .map(([file, text]) => `${file} lacks ${text}`);
    return { code: complaints.length, output: complaints.join('\n') };
  } finally {
    rmSync(project, { recursive: true });
  }
}
