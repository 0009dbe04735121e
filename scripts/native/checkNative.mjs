import { step } from '../tally.mjs';
import { checkAppleDemands, checkPlayDemands } from './demands.mjs';
import { compileKotlin } from './kotlin.mjs';
import { prebuildTwice, withCopy } from './projects.mjs';
import { linkResources } from './resources.mjs';
import { compareRights } from './rights.mjs';
import { refuseExamples } from './settings.mjs';

/** As far as Linux can: Gradle's downloads, and all of Apple's tools, are missing here. */
export const checkNative = () =>
  withCopy(async (project) => {
    await step('no build without keys', refuseExamples(project));
    if (!(await step('native projects', prebuildTwice(project)))) return;
    await step('what iPhones demand', checkAppleDemands(project));
    await step('what Play demands', checkPlayDemands(project));
    await step('what the apps may do', compareRights(project));
    if (await step('Android’s resources', linkResources(project)))
      await step('Kotlin', compileKotlin(project));
  });
