import { createBackend } from '@/backend/createBackend';
import { measurePhoneStart } from './measurePhoneStart';
import { PHONE_GOALS } from './phoneGoals';

/** Prints how much JavaScript the Android release bundle runs before a screen shows, and answers its ratios to the floor. */
export async function comparePhoneStarts() {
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
    ratio: Math.round((kilobytes / floor.kilobytes) * 100) / 100,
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
