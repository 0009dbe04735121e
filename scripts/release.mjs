// Builds the production bundles into dist/, and makes sure that nothing meant for development is in them.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { announce, exportApp, exportForJourneys, stop } from './tools.mjs';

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

for (const platform of Object.keys(platforms)) {
  const building = exportApp(platform, platform, { EXPO_PUBLIC_ENVIRONMENT: 'production' });
  if (!(await announce(`${platform} bundle`, building))) process.exit(1);
}
if (!(await announce('development export', exportForJourneys()))) process.exit(1);

const development = bundlesOf('development', '.js');
const production = Object.entries(platforms).flatMap(([platform, ending]) => bundlesOf(platform, ending));

const complaints = Object.entries(markers).flatMap(([what, text]) => {
  const holdsIt = ({ bytes }) => bytes.includes(text);
  // A marker that is found nowhere would prove nothing.
  if (!development.some(holdsIt))
    return [`The development export lacks "${text}": give ${what} a new marker.`];
  return production.filter(holdsIt).map(({ file }) => `${file} holds ${what} ("${text}").`);
});
if (complaints.length > 0) stop(complaints.join('\n'));
console.log('✓ no development code in the production bundles');

function bundlesOf(folder, ending) {
  const files = readdirSync(`dist/${folder}`, { recursive: true })
    .filter((name) => name.endsWith(ending))
    .map((name) => join('dist', folder, name));
  if (files.length === 0) stop(`There is no ${ending} bundle in dist/${folder}.`);
  return files.map((file) => ({ file, bytes: readFileSync(file) }));
}
