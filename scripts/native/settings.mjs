import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { run } from '../tools.mjs';

/** Whoever copies .env.example gets neither a bundle nor a native project until it is filled in. */
export async function refuseExamples(project) {
  const settings = join(project, '.env.local');
  const complaints = [];
  const expectAnswer = async (answer, ...args) => {
    const env = { CI: '1', EXPO_OFFLINE: '1', STAND_INS_WILL_DO: '' };
    const { code, output } = await run('expo', args, env, project);
    if (code === 0 || !output.includes(answer))
      complaints.push(`"expo ${args.join(' ')}" doesn't say "${answer}":\n${output}`);
  };

  const example = readFileSync('.env.example', 'utf8');
  writeFileSync(settings, example);
  await expectAnswer('EXPO_PUBLIC_STREAM_API_KEY', 'export');
  await expectAnswer('EXPO_PUBLIC_STREAM_API_KEY', 'prebuild', '--no-install');

  writeFileSync(settings, example.replace(/example|placeholders/g, 'own').replace(/=$/gm, '=7'));
  // Expo looks at the platforms once the settings are accepted, and before it bundles anything.
  await expectAnswer('Unsupported platform "none"', 'export', '--platform', 'none');

  rmSync(settings);
  return { code: complaints.length, output: complaints.join('\n') };
}
