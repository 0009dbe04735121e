import { spawn } from 'node:child_process';
import { resolve as resolvePath } from 'node:path';

export function stop(sentence) {
  console.error(sentence);
  process.exit(1);
}

/** Runs an installed tool to its end, and keeps what it says. */
export function run(tool, args, env = {}, cwd = '.') {
  const child = spawn(resolvePath('node_modules/.bin', tool), args, { cwd, env: { ...process.env, ...env } });
  let output = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream.setEncoding('utf8').on('data', (text) => (output += text));
  }
  return new Promise((resolve) => {
    child.on('error', () => resolve({ code: 1, output: missing(tool) }));
    child.on('close', (code) => resolve({ code, output }));
  });
}

/** Waits for a tool and says in one line how it went; what it said itself is printed only if it broke. */
export async function announce(name, running) {
  const started = Date.now();
  const { code, output } = await running;
  const seconds = Math.round((Date.now() - started) / 1000);
  console.log(code === 0 ? `✓ ${name} (${seconds} s)` : `✗ ${name} (${seconds} s)\n${output}`);
  return code === 0;
}

export const missing = (tool) => `The tool "${tool}" is missing: run "npm install".`;

/** Bundles the app (or another Expo project) for one platform into its dist/<folder>. */
export const exportApp = (platform, folder, env, project) =>
  run(
    'expo',
    ['export', '--platform', platform, '--output-dir', `dist/${folder}`],
    { CI: '1', EXPO_OFFLINE: '1', ...env },
    project,
  );

/** Minified like a release, but with the test hooks; its back end is whoever serves it, whatever .env.local says. */
export const exportForJourneys = () =>
  exportApp('web', 'development', {
    EXPO_PUBLIC_ENVIRONMENT: 'development',
    EXPO_PUBLIC_API_URL: undefined,
    EXPO_NO_DOTENV: '1',
  });
