import { comparePhoneStarts } from './comparePhoneStarts';
import { comparePhoneUse } from './comparePhoneUse';
import { PHONE_GOALS, type PhoneFigure } from './phoneGoals';

const figures: Record<PhoneFigure, number> = {
  ...(await comparePhoneUse()), // first: what has run before isn't counted in full
  ...(await comparePhoneStarts()),
};
console.log(JSON.stringify(figures));

const missed = (Object.keys(PHONE_GOALS) as PhoneFigure[]).filter(
  (name) => figures[name] > PHONE_GOALS[name],
);
for (const name of missed) console.log(`${name} is ${figures[name]}, above its goal of ${PHONE_GOALS[name]}`);
process.exit(missed.length);
