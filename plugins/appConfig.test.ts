import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { expo } from '../app.json';

const makeConfig = require('../app.config');

const settings = Object.keys(parseEnv(readFileSync('.env.example', 'utf8')));
const filled = Object.fromEntries(
  settings.map((name) => [name, /_URLS?$/.test(name) ? 'https://mivo.test' : '3']),
);

const { env } = process;
afterEach(() => {
  process.env = env;
});

function configWith(values: Record<string, string>) {
  process.env = values as NodeJS.ProcessEnv;
  const config = makeConfig({ config: expo });
  const [refuseStandIns] = config.plugins;
  return refuseStandIns(config);
}

test('a production build that lacks its settings names them all', () => {
  expect(settings).toContain('EXPO_PUBLIC_STREAM_API_KEY');
  for (const name of settings) expect(() => configWith({})).toThrow(new RegExp(`\\b${name}\\b`));
});

test.each([
  ['EXPO_PUBLIC_STREAM_API_KEY', ' '],
  ['EXPO_PUBLIC_API_URL', 'https://api.example.com'],
  ['EXPO_PUBLIC_API_URL', 'api.mivo.test'],
  ['BUILD_NUMBER', '1.0.1'],
  ['MOENGAGE_DATA_CENTER', 'dashboard-03'],
  ['EXPO_PUBLIC_ANDROID_APP_ID', 'com.example.mivo'],
  ['GOOGLE_SERVICES_JSON', './placeholders/google-services.json'],
])('%s can’t be "%s" in production, and is the only one named', (name, value) => {
  expect(() => configWith({ ...filled, [name]: value })).toThrow(`says: ${name}. `);
  const others = { ...filled, [name]: value };
  expect(() => configWith({ ...others, STAND_INS_WILL_DO: '1' })).not.toThrow();
  expect(() => configWith({ ...others, EXPO_PUBLIC_ENVIRONMENT: 'development' })).not.toThrow();
});

test('the build number and MoEngage’s data centre reach both projects', () => {
  const { android, ios, plugins } = configWith(filled);
  expect([android.versionCode, ios.buildNumber]).toEqual([3, '3']);
  expect(plugins.at(-1)[1]).toMatchObject({ moengageDataCenter: 3 });
});
