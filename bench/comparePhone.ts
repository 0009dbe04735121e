import { createBackend } from '@/backend/createBackend';
import { measurePhoneStart } from './measurePhoneStart';
import { measurePhoneUse } from './measurePhoneUse';
import { PHONE_GOALS, type PhoneFigure } from './phoneGoals';

export const rounded = (value: number) => Math.round(value * 100) / 100;

/** Prints what the Android release bundle runs at its start and in use, and answers with the figures that have goals. */
export async function comparePhone(): Promise<Record<PhoneFigure, number>> {
  // First: what has run before isn't counted in full.
  const use = await compareUse();
  return { ...use, ...(await compareStarts()) };
}

/** What the things that happen all day long cost, each by something that can't be had for less. */
async function compareUse() {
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

async function compareStarts() {
  const backend = await createBackend();
  const exported = 'dist/phone';
  const floor = await measurePhoneStart(backend, {
    exported: `bench/floor/${exported}`,
    until: 'The floor has started',
  });
  const intro = await measurePhoneStart(backend, { exported, until: /Feel good within minutes/ });
  const card = await measurePhoneStart(backend, { exported, as: 'customer', until: 'host-card' });
  await backend.close();

  const row = ({ kilobytes }: typeof floor, goal: number) => ({
    app: kilobytes,
    floor: floor.kilobytes,
    ratio: rounded(kilobytes / floor.kilobytes),
    goal,
  });
  const phoneStart = row(intro, PHONE_GOALS.phoneStart);
  const phoneSignedIn = row(card, PHONE_GOALS.phoneSignedIn);

  console.log(
    '\nA phone’s start, up to the intro, and from a stored session to the first card (KB of JavaScript run)',
  );
  console.table({ phoneStart, phoneSignedIn });
  console.log(`Up to the intro: ${intro.packages}\nUp to the card: ${card.packages}`);
  return { phoneStart: phoneStart.ratio, phoneSignedIn: phoneSignedIn.ratio };
}
