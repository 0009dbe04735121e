import { copyFileSync } from 'node:fs';
import { join } from 'node:path';
import { run } from '../tools.mjs';

/** Whoever copies .env.example and forgets to fill it in must get neither a bundle nor a native project. */
export async function refuseExamples(project) {
  copyFileSync('.env.example', join(project, '.env.local'));
  const env = { CI: '1', EXPO_OFFLINE: '1', STAND_INS_WILL_DO: '' };
  const made = [];
  for (const args of [['export'], ['prebuild', '--no-install']]) {
    const { code, output } = await run('expo', args, env, project);
    if (code === 0 || !output.includes('EXPO_PUBLIC_STREAM_API_KEY'))
      made.push(`expo ${args[0]}:\n${output}`);
  }
  return { code: made.length, output: `Not refused for its missing keys: ${made.join('\n')}` };
}
