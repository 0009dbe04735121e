import { spawn, spawnSync } from 'node:child_process';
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

/** Runs Playwright in this terminal with the command line's arguments, and ends as it does. */
export function handToPlaywright(ownArgs, env = {}) {
  const given = process.argv.slice(2).filter((arg) => arg !== '--no-build');
  const { status } = spawnSync('node_modules/.bin/playwright', ['test', ...ownArgs, ...given], {
    stdio: 'inherit',
    env: { ...process.env, ...env },
  });
  process.exitCode = status ?? 1;
}

export const missing = (tool) => `The tool "${tool}" is missing: run "npm install".`;

const expoExport = (args, folder, env, project) =>
  run(
    'expo',
    ['export', ...args, '--output-dir', `dist/${folder}`],
    { CI: '1', EXPO_OFFLINE: '1', STAND_INS_WILL_DO: '1', ...env },
    project,
  );

/** Bundles the app (or another Expo project) for one platform into its dist/<folder>. */
export const exportApp = (platform, folder, env, project) =>
  expoExport(['--platform', platform], folder, env, project);

/** Phone bundles that Node can run, as they aren't made into Hermes's bytecode. The maps tell whose code ran. */
const exportAsText = (platforms, folder, env, project) =>
  expoExport(
    [...platforms.flatMap((name) => ['--platform', name]), '--no-bytecode', '--source-maps'],
    folder,
    env,
    project,
  );

/** The release bundles for phone/, which leads this made-up host to a back end of each test's own. */
export const exportForPhones = (platforms = ['android', 'ios']) =>
  exportAsText(platforms, 'phone', {
    EXPO_NO_DOTENV: '1',
    EXPO_PUBLIC_ENVIRONMENT: 'production',
    EXPO_PUBLIC_API_URL: 'https://backend.test/',
    EXPO_PUBLIC_GEOLOCATION_API_URL: 'https://backend.test/outside/geo/json',
    EXPO_PUBLIC_PUBLIC_IP_URL: 'https://backend.test/outside/ip',
    EXPO_PUBLIC_STREAM_API_KEY: 'local',
    EXPO_PUBLIC_APPSFLYER_DEV_KEY: 'local',
    EXPO_PUBLIC_MOENGAGE_APP_ID: 'local',
  });

export const exportPhoneFloor = () =>
  exportAsText(['android'], 'phone', { EXPO_PUBLIC_FLOOR: 'start' }, 'bench/floor');

/** Fails where a phone's start is heavier than its goal. Needs the two exports above. */
export const weighPhoneStart = () => run('tsx', ['bench/phone.mts']);

/** Minified like a release, but with the test hooks; its back end is whoever serves it, whatever .env.local says. */
export const exportForJourneys = () =>
  exportApp('web', 'development', {
    EXPO_PUBLIC_ENVIRONMENT: 'development',
    EXPO_PUBLIC_API_URL: undefined,
    EXPO_NO_DOTENV: '1',
  });
