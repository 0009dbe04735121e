import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { installPackages, onPath } from '../programs.mjs';
import { run } from '../tools.mjs';
import { linkedKits, packageOf } from './projects.mjs';
import { signatures } from './signatures.mjs';

const COMPILER = 'org.jetbrains.kotlin.cli.jvm.K2JVMCompiler';

/**
 * Compiles our own Kotlin, and the generated app's with the lines that plugins put into it, against the sources of
 * React Native and the kits. Needs R.java.
 */
export async function compileKotlin(project) {
  const { code, output: complaint, java, args } = await findCompiler();
  if (code !== 0) return { code, output: complaint };

  const folders = ['android/app/src/main/java', 'modules'].map((name) => join(project, name));
  const ours = folders.flatMap(sourcesIn);
  const theirs = sourcesFor(ours, await linkedKits(project));

  const standIns = join(project, 'stand-ins');
  const put = (name, body) => {
    const file = join(standIns, `${name.replaceAll('.', '/')}.java`);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, `package ${name.slice(0, name.lastIndexOf('.'))};\npublic ${body}\n`);
  };
  const all = [...ours, ...theirs];
  const known = new Set(all.flatMap(({ names }) => names));
  const packages = new Set(all.map(({ home }) => home));
  for (const source of all) {
    for (const name of source.imports) {
      const [, parent, own] = name.match(/^([a-z][\w.]*?)\.([A-Z]\w*)$/) ?? [];
      if (!own || known.has(name) || /^(java|kotlin)\b/.test(parent)) continue;
      // What we ask of a kit whose sources are here must be there.
      const isMistake = packages.has(parent) && ours.includes(source);
      if (!isMistake) put(name, `class ${own} {}`);
    }
  }
  for (const [name, body] of Object.entries(signatures)) put(name, body);
  put(
    `${packageOf(project)}.BuildConfig`,
    `class BuildConfig { public static final boolean IS_NEW_ARCHITECTURE_ENABLED = true;
    public static final String REACT_NATIVE_RELEASE_LEVEL = "stable"; }`,
  );

  const mistake = join(standIns, 'Mistake.kt');
  writeFileSync(mistake, 'val mistake: Int = ""');

  const sources = [...all.map(({ file }) => file), standIns, join(project, 'resources/java')];
  const { output } = await run(java, [...args, '-d', join(project, 'classes'), ...sources]);
  const errorsIn = (places) =>
    output
      .split(/^(?=\S+:\d+:\d+: )/m)
      .filter((text) => places.some((place) => text.startsWith(place)) && / error: /.test(text));
  // The kits' own files can't compile without the rest of Android, so only errors in ours count.
  const errors = errorsIn(folders);
  if (errors.length === 0 && errorsIn([mistake]).length === 0) {
    return { code: 1, output: `The compiler has missed a planted mistake, so it proves nothing.\n${output}` };
  }
  return { code: errors.length, output: errors.join('') };
}

/** React Native's own version: Gradle compiles with it. From npm, and only here, as nobody else needs its 90 MB. */
async function findCompiler() {
  if (!onPath(['java'])) installPackages('Java', 'default-jre-headless');
  const java = onPath(['java']);
  if (!java) return { code: 1, output: 'Java is missing: install it.' };

  const versions = readFileSync('node_modules/react-native/gradle/libs.versions.toml', 'utf8');
  const [, version] = versions.match(/^kotlin = "(.+)"$/m);
  const home = resolve(`node_modules/.cache/kotlin-${version}`);
  const library = join(home, 'node_modules/kotlin-compiler/lib');
  // npm writes this at the end. What a cut-off download has left behind, it would take for whole.
  if (!existsSync(join(home, 'node_modules/.package-lock.json'))) {
    rmSync(home, { recursive: true, force: true });
    const args = ['install', '--prefix', home, '--no-audit', '--no-fund', `kotlin-compiler@${version}`];
    const installed = await run(onPath(['npm']), args);
    if (installed.code !== 0) return installed;
  }

  const jars = (names) => names.map((name) => join(library, `${name}.jar`)).join(':');
  const runtime = ['kotlin-stdlib', 'kotlin-reflect', 'kotlinx-coroutines-core-jvm'];
  const program = ['kotlin-compiler', 'kotlin-script-runtime', ...runtime];
  const options = '-no-stdlib -no-reflect -jvm-target 17'.split(' ');
  const args = ['-XX:TieredStopAtLevel=1', '-XX:+UseSerialGC', '-cp', jars(program), COMPILER, ...options];
  return { code: 0, java, args: [...args, '-cp', jars(runtime)] };
}

function sourcesIn(folder) {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { recursive: true })
    .filter((name) => /\.(kt|java)$/.test(name))
    .map((name) => {
      const file = join(folder, name);
      const text = readFileSync(file, 'utf8');
      const home = text.match(/^package ([\w.]+)/m)?.[1];
      const declared = text.matchAll(
        /\b(?:class|interface|object|typealias|val|fun) (?:<[^>]*> )?(?:\w+\.)?(\w+)/g,
      );
      return {
        file,
        home,
        names: [...declared].map(([, name]) => `${home}.${name}`),
        words: text.match(/\b[A-Z]\w+/g) ?? [],
        imports: [...text.matchAll(/^import (?:static )?([\w.]+)/gm)].map(([, name]) => name),
      };
    });
}

/** What our files use, in three steps; all sources together would take minutes. */
function sourcesFor(ours, kits) {
  const all = [
    'node_modules/react-native/ReactAndroid/src/main/java',
    'node_modules/expo-modules-core/android/src/withoutCompose',
    ...kits.flatMap((kit) => [join(kit, 'src/main/java'), join(kit, 'src/main/kotlin')]),
  ]
    .flatMap(sourcesIn)
    .filter(({ file }) => !ours.some((own) => own.file === file));
  const byName = new Map(all.flatMap((source) => source.names.map((name) => [name, source])));
  const usedBy = (sources) =>
    sources.flatMap(({ home, imports, words }) =>
      [...imports, ...words.map((word) => `${home}.${word}`)].flatMap((name) => byName.get(name) ?? []),
    );
  const near = usedBy(ours);
  const farther = usedBy(near);
  return [...new Set([...near, ...farther, ...usedBy(farther)])];
}
