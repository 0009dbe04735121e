import { BOOKING_TYPE } from '@/constants/enums';
import { expect, test } from './support/test';

const PRIYA = 4; // the first card
const ANJALI = 113; // too far down to be drawn, until she takes that place

// Every touch of these roads is at the top of the list.
for (const [who, isRead, hit, called] of [
  ['a finger that comes down just as the cards move', false, 'Anjali', PRIYA],
  ['a finger that a slow phone tells of after they have moved', false, 'Priya', PRIYA],
  ['a screen reader, whose touch follows its card,', true, 'Anjali', ANJALI],
] as const)
  test(`${who} rings whom it has aimed at`, async ({ phone, backend }) => {
    phone.answer('AccessibilityInfo.isTouchExplorationEnabled', (tell) => tell(isRead));
    phone.answer('AccessibilityManager.getCurrentVoiceOverState', (tell) => tell(isRead));
    phone.open({ as: 'customer' });
    await phone.find('Wallet: 240 coins');
    await expect.poll(backend.openSockets).toHaveLength(2);

    backend.push({ expert_id: ANJALI, is_busy: false, busy_till: null, audio_availability: true });
    await phone.find(/^Audio call with Anjali/);
    phone.skip(-1000); // on a busy machine, the moment may be over
    await phone.press(new RegExp(`^Audio call with ${hit}`));
    await expect
      .poll(() => backend.requests('POST /bookings/bookings/')[0]?.body)
      .toMatchObject({ expert: called });
  });

for (const [tab, end] of [
  ['Home', ','],
  ['Recent', '$'],
] as const)
  test(`under “${tab}”, a finger that stays on a call until it can’t be had rings nobody`, async ({
    phone,
    backend,
  }) => {
    backend.addPastCall('customer', 'host');
    phone.open({ as: 'customer' });
    await phone.find('Wallet: 240 coins');
    await expect.poll(backend.openSockets).toHaveLength(2);
    await phone.press(tab);

    const button = await phone.find(new RegExp(`^Audio call with Priya${end}`));
    const lift = phone.touch(button);
    const look = () => phone.views(button.name).find(({ tag }) => tag === button.tag)!.props;
    const before = look();
    backend.change(PRIYA, { host: { sessions: { audio: { is_available: false } } } });
    await expect.poll(look).not.toEqual(before);
    phone.skip(1000);
    lift();

    await phone.press(new RegExp(`^Video call with Priya${end}`));
    await expect
      .poll(() => backend.requests('POST /bookings/bookings/')[0]?.body)
      .toMatchObject({ expert: PRIYA, type: BOOKING_TYPE.VIDEO });
  });
