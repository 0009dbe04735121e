import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { readPlist } from './rights.mjs';

/** Apps built with Xcode 27 may ask for the first 25 of these only; iOS says nothing of the others. */
const MOST_SCHEMES = 25;

/** What no compiler notices, and people would on their iPhones. */
export function checkAppleDemands(project) {
  const read = (name) => readFileSync(join(project, 'ios', name), 'utf8');
  const info = readPlist(join(project, 'ios/Mivo/Info.plist'));
  const { 'apple.extraPods': pods = '[]' } = JSON.parse(read('Podfile.properties.json'));

  const appDelegate = read('Mivo/AppDelegate.swift');

  const complaints = Object.entries({
    'iOS 27 ends an app without scenes at its start: see "enableSceneSupport" in app.json.':
      info.UISceneDelegateClassName && !appDelegate.includes('UIWindow(frame'),
    'Firebase’s way back from the browser must be turned away before AppsFlyer is told: see withNativeKits.js.':
      /host == "firebaseauth"[^]*\.handleOpen\(url/.test(appDelegate),
    [`The app asks for more than ${MOST_SCHEMES} other apps ("LSApplicationQueriesSchemes" in app.json; Facebook's kit adds four, unless "fbapi" is there).`]:
      info.LSApplicationQueriesSchemes.length <= MOST_SCHEMES,
    'Each build may bring another payment library: "extraPods" in app.json must name the version of "razorpay-pod".':
      JSON.parse(pods).some(
        ({ name, version }) => name === 'razorpay-pod' && /^\d+\.\d+\.\d+$/.test(version),
      ),
  }).flatMap(([complaint, isMet]) => (isMet ? [] : complaint));
  return { code: complaints.length, output: complaints.join('\n') };
}
