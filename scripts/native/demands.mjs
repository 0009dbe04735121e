// What no compiler notices, but people would on their phones, or the stores.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { readPlist } from './rights.mjs';

/** Apps built with Xcode 27 may ask for the first 25 of these only; iOS says nothing of the others. */
const MOST_SCHEMES = 25;

export function checkAppleDemands(project) {
  const read = (name) => readFileSync(join(project, 'ios', name), 'utf8');
  const info = readPlist(join(project, 'ios/Mivo/Info.plist'));
  const { 'apple.extraPods': pods = '[]' } = JSON.parse(read('Podfile.properties.json'));
  const appDelegate = read('Mivo/AppDelegate.swift');

  return complainOf({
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
  });
}

export function checkPlayDemands(project) {
  const read = (name) => readFileSync(join(project, 'android', name), 'utf8');
  const build = read('app/build.gradle');
  const manifest = read('app/src/main/AndroidManifest.xml');

  return complainOf({
    'R8 leaves release builds as they are: see "enableMinifyInReleaseBuilds" in app.json.':
      /^android\.enableMinifyInReleaseBuilds=true$/m.test(read('gradle.properties')) &&
      build.includes("findProperty('android.enableMinifyInReleaseBuilds')"),
    'R8 may not optimise, or doesn’t know what to keep: see plugins/withNativeKits.js.':
      build.includes(
        'proguardFiles getDefaultProguardFile("proguard-android-optimize.txt"), "proguard-rules.pro"',
      ) && read('app/proguard-rules.pro').includes('-keep class com.razorpay.'),
    'On tablets and unfolded phones, Android may neither fill the screen with the app nor turn it.':
      !/ALLOW_RESTRICTED_RESIZABILITY|resizeableActivity="false"/.test(manifest),
  });
}

function complainOf(demands) {
  const complaints = Object.entries(demands).flatMap(([complaint, isMet]) => (isMet ? [] : complaint));
  return { code: complaints.length, output: complaints.join('\n') };
}
