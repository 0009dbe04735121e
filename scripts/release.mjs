import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { checkNative } from './native/checkNative.mjs';
import { playwrightStep, step } from './tally.mjs';
import { exportApp, exportForPhones, exportPhoneFloor, weighPhoneStart } from './tools.mjs';

// Plain ASCII, which Hermes bytecode too keeps as it is.
const markers = {
  'the kits’ recorder': 'recorderAnswers',
  'the journeys’ way into the app': 'retryPaceFactor',
  'the gallery': 'Development builds only',
  'the developer overlay': 'No WebSocket activity logged',
  'the analytics debug store': 'Missing / Invalid value',
  'the developer overlay’s button': 'Developer tools',
  'the gateways’ stand-in page': 'No money moves here',
  'the local back end’s address': 'outside/geo/json',
};

const platforms = { web: '.js', android: '.hbc', ios: '.hbc' };

/** Builds what ships into dist/ and tries it. The journeys' export must be there already. */
export async function checkRelease() {
  const built = [];
  for (const platform of Object.keys(platforms)) {
    const building = exportApp(platform, platform, { EXPO_PUBLIC_ENVIRONMENT: 'production' });
    built.push(await step(`${platform} bundle`, building));
  }
  if (!built.includes(false)) await step('no development code in them', findDevelopmentCode());

  await checkNative();

  if (!(await step('phone bundles for Node', exportForPhones()))) return;
  await playwrightStep('roads', ['--config=phone']);
  if (await step('the phones’ floor', exportPhoneFloor())) await step('a light start', weighPhoneStart());
}

function findDevelopmentCode() {
  const development = bundlesOf('development', '.js');
  const production = Object.entries(platforms).flatMap(([platform, ending]) => bundlesOf(platform, ending));

  const complaints = Object.entries(markers).flatMap(([what, text]) => {
    const holdsIt = ({ bytes }) => bytes.includes(text);
    // A marker that is found nowhere would prove nothing.
    if (!development.some(holdsIt))
      return [`The development export lacks "${text}": give ${what} a new marker.`];
    return production.filter(holdsIt).map(({ file }) => `${file} holds ${what} ("${text}").`);
  });
  return { code: complaints.length, output: complaints.join('\n') };
}

function bundlesOf(folder, ending) {
  const files = readdirSync(`dist/${folder}`, { recursive: true })
    .filter((name) => name.endsWith(ending))
    .map((name) => join('dist', folder, name));
  if (files.length === 0) throw new Error(`There is no ${ending} bundle in dist/${folder}.`);
  return files.map((file) => ({ file, bytes: readFileSync(file) }));
}
