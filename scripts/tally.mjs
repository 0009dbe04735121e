// Counts tests and checks across all steps of a run.
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';
import { announce, run } from './tools.mjs';

export const results = 'test-results';

let passed = 0;
let failed = 0;

export function openTally() {
  rmSync(results, { recursive: true, force: true });
  mkdirSync(results);
}

export function closeTally() {
  console.log(`\n${passed} passed, ${failed} failed`);
  process.exitCode = failed ? 1 : 0;
}

/** A tool that breaks without naming a failed test counts as one failure. */
export async function step(name, running, count = () => [0, 0]) {
  const isSound = await announce(name, running);
  const [good, bad] = count();
  passed += good;
  failed += isSound ? 0 : Math.max(bad, 1);
  return isSound;
}

export function playwrightStep(name, args, env) {
  const file = `${name}.json`;
  const running = run('playwright', ['test', '--reporter=dot,json', ...args], {
    ...env,
    PLAYWRIGHT_JSON_OUTPUT_FILE: resolve(results, file),
  });
  return step(name, running, () => {
    const stats = report(file)?.stats;
    return [stats?.expected ?? 0, stats?.unexpected ?? 0];
  });
}

/** A runner's own report; none if it broke before writing one. */
export function report(file) {
  return existsSync(`${results}/${file}`) ? JSON.parse(readFileSync(`${results}/${file}`, 'utf8')) : null;
}
