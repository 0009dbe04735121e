import { cpSync, existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { installPackages, onPath } from '../programs.mjs';
import { run } from '../tools.mjs';
import { packageOf } from './projects.mjs';

const FRAMEWORK = '/usr/share/android-framework-res/framework-res.apk';

// AndroidX brings these, and only Google's servers have it.
const STYLES = 'Theme.AppCompat.DayNight.NoActionBar Theme.SplashScreen';
const DIMENSIONS =
  'abc_edit_text_inset_bottom_material abc_edit_text_inset_horizontal_material abc_edit_text_inset_top_material';
const DRAWABLES = 'abc_textfield_activated_mtrl_alpha abc_textfield_default_mtrl_alpha';
const ATTRIBUTES = {
  color: 'colorPrimary windowSplashScreenBackground',
  integer: 'fontWeight',
  reference: 'font postSplashScreenTheme windowSplashScreenAnimatedIcon',
  string: 'fontStyle',
};

// Attributes that are younger than Debian's Android, or have younger values.
const YOUNGER = {
  boolean: 'enableOnBackInvokedCallback',
  reference: 'dataExtractionRules',
  string: 'configChanges foregroundServiceType windowSplashScreenBehavior',
};
const youngerName = new RegExp(
  `\\bandroid:(${Object.values(YOUNGER).join('|').replaceAll(' ', '|')})\\b`,
  'g',
);

const each = (names, write) => names.split(' ').map(write);
const declare = (table) =>
  Object.entries(table).flatMap(([format, names]) =>
    each(names, (name) => `<attr name="${name}" format="${format}" />`),
  );
const STAND_INS = [
  '<resources>',
  ...each(STYLES, (name) => `<style name="${name}" parent="" />`),
  ...each(DIMENSIONS, (name) => `<dimen name="${name}">1dp</dimen>`),
  ...each(DRAWABLES, (name) => `<drawable name="${name}">#000</drawable>`),
  ...declare(ATTRIBUTES),
  ...declare(YOUNGER),
  '</resources>',
].join('\n');

/**
 * Links the generated resources and the manifest as a build does: whatever they ask for must be there. What Kotlin asks
 * for is its compiler's matter, for which this writes R.java into <project>/resources.
 */
export async function linkResources(project) {
  const findPackager = () => existsSync(FRAMEWORK) && onPath(['aapt2']);
  if (!findPackager()) installPackages('Android’s packager', 'aapt android-framework-res');
  const aapt2 = findPackager();
  if (!aapt2)
    return { code: 1, output: 'aapt2 is missing: install Debian’s "aapt" and "android-framework-res".' };

  const main = join(project, 'android/app/src/main');
  const at = (name) => join(project, 'resources', name);
  const copy = (from, to, change) => writeFileSync(at(to), change(readFileSync(join(main, from), 'utf8')));
  mkdirSync(at('stand-ins/values'), { recursive: true });
  writeFileSync(at('stand-ins/values/all.xml'), STAND_INS);
  cpSync(join(main, 'res'), at('res'), { recursive: true });
  copy('res/values/styles.xml', 'res/values/styles.xml', (text) => text.replace(youngerName, '$1'));
  const head = `<manifest package="${packageOf(project)}" xmlns:younger="http://schemas.android.com/apk/res-auto"`;
  copy('AndroidManifest.xml', 'AndroidManifest.xml', (text) =>
    text.replace(youngerName, 'younger:$1').replace('<manifest', head),
  );

  const steps = [
    ['compile', '--dir', at('stand-ins'), '-o', at('stand-ins.zip')],
    ['compile', '--dir', at('res'), '-o', at('res.zip')],
    [
      'link',
      '-I',
      FRAMEWORK,
      '--manifest',
      at('AndroidManifest.xml'),
      '-R',
      at('stand-ins.zip'),
      '-R',
      at('res.zip'),
    ].concat(
      // The elements <queries> and <property> are younger, too.
      ['--auto-add-overlay', '--warn-manifest-validation', '--java', at('java'), '-o', at('app.apk')],
    ),
  ];
  for (const args of steps) {
    const done = await run(aapt2, args);
    if (done.code !== 0) return done;
  }
  return { code: 0, output: '' };
}
