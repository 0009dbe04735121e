import { comparePhone } from './comparePhone';
import { PHONE_GOALS, type PhoneFigure } from './phoneGoals';

const figures = await comparePhone();
console.log(JSON.stringify(figures));

const missed = (Object.keys(PHONE_GOALS) as PhoneFigure[]).filter(
  (name) => figures[name] > PHONE_GOALS[name],
);
for (const name of missed) console.log(`${name} is ${figures[name]}, above its goal of ${PHONE_GOALS[name]}`);
process.exit(missed.length);
