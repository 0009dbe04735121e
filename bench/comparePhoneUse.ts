import { measurePhoneUse } from './measurePhoneUse';

const rounded = (ratio: number) => Math.round(ratio * 100) / 100;

/** Prints and answers what the things that happen all day long cost, each by something that can't be had for less. */
export async function comparePhoneUse() {
  const few = await measurePhoneUse(25);
  const many = await measurePhoneUse(500);
  console.log('\nA phone in use (KB of JavaScript, as often as it runs)');
  console.table({ '25 hosts': few, '500 hosts': many });
  return {
    /** Where in the work up to the first card the feed is asked for. */
    feedAsked: rounded(few.untilRequest / few.untilCard),
    back: rounded(few.backHome / few.backToPlain),
    messageGrowth: rounded(many.message / few.message),
  };
}
