import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { run } from '../tools.mjs';

/** Works in a copy that is thrown away: this checkout, and any native projects in it, stay as they are. */
export async function withCopy(work) {
  const project = mkdtempSync(join(tmpdir(), 'native-'));
  const isLeftOut = (name) =>
    name !== '.env.example' && /^(\..*|node_modules|dist|bench|test-results|android|ios)$/.test(name);
  try {
    for (const name of readdirSync('.')) {
      if (!isLeftOut(name)) cpSync(name, join(project, name), { recursive: true });
    }
    symlinkSync(resolve('node_modules'), join(project, 'node_modules'));
    return await work(project);
  } finally {
    rmSync(project, { recursive: true });
  }
}

export const prebuild = (project, ...args) =>
  run(
    'expo',
    ['prebuild', '--no-install', ...args],
    { CI: '1', EXPO_OFFLINE: '1', STAND_INS_WILL_DO: '1' },
    project,
  );

/** Generates both native projects, and once more on top of them, which must change nothing. */
export async function prebuildTwice(project) {
  const first = await prebuild(project);
  if (first.code !== 0) return first;
  const before = readProjects(project);
  const second = await prebuild(project, '--no-clean');
  if (second.code !== 0) return second;
  const after = readProjects(project);
  const changed = Object.keys({ ...before, ...after }).filter((file) => before[file] !== after[file]);
  return { code: changed.length, output: `A second prebuild changes\n${changed.join('\n')}` };
}

function readProjects(project) {
  const files = ['android', 'ios'].flatMap((platform) =>
    readdirSync(join(project, platform), { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile())
      .map((entry) => join(entry.parentPath, entry.name)),
  );
  // Expo gives the files of an Xcode project new ids each time.
  const read = (file) => readFileSync(file, 'latin1').replace(/\b[0-9A-F]{24}\b/g, 'id');
  return Object.fromEntries(files.map((file) => [file, read(file)]));
}

/** Where the Android sources of all linked kits lie, as Gradle finds them. */
export async function linkedKits(project) {
  const ask = async (...args) => {
    const { code, output } = await run(
      'expo-modules-autolinking',
      [...args, '--platform', 'android', '--json'],
      {},
      project,
    );
    if (code !== 0) throw new Error(output);
    return JSON.parse(output);
  };
  const [{ dependencies }, { modules }] = await Promise.all([ask('react-native-config'), ask('resolve')]);
  const folders = [
    ...Object.values(dependencies).map(({ platforms }) => platforms.android?.sourceDir),
    ...modules.flatMap(({ projects }) => projects.map(({ sourceDir }) => sourceDir)),
  ];
  return [...new Set(folders.filter(Boolean))];
}

/** The package of the app's Kotlin and of its resources. */
export const packageOf = (project) =>
  readFileSync(join(project, 'android/app/build.gradle'), 'utf8').match(/namespace '([^']+)'/)[1];
