import { comparePhoneStarts, PHONE_GOALS } from './comparePhoneStarts';

const ratios = await comparePhoneStarts();
console.log(JSON.stringify(ratios));

// Unlike times, these hardly differ from run to run, so a missed goal is a failure.
const isLight =
  ratios.phoneStart <= PHONE_GOALS.phoneStart && ratios.phoneSignedIn <= PHONE_GOALS.phoneSignedIn;
process.exitCode = isLight ? 0 : 1;
