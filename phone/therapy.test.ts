import { minutesFromNow } from '@/backend/world/times';
import { BOOKING_STATUS } from '@/constants/enums';
import { expect, test } from './support/test';

test('from the therapists’ tab, over a therapist’s page, to the ring and back', async ({
  phone,
  backend,
}) => {
  phone.open({ as: 'inTherapy' });
  await phone.find('Wallet: 900 coins');
  await phone.press('Therapists');
  await phone.press('12+ Years Experience');
  await phone.find('Languages Spoken');

  await phone.press('Start Session');
  await phone.find('Please wait while we are connecting you with Dr Sharma');
  await expect.poll(() => backend.requests('POST /appointments/')).toMatchObject([{ status: 200 }]);
  const [animation] = phone.views('LottieAnimationView').slice(-1);
  expect(JSON.parse(animation!.props.sourceJson)).toMatchObject({ w: 820, h: 900 });

  await phone.press('Cancel');
  await expect.poll(phone.routes).toEqual(['HomeScreen', 'TherapistDetailScreen']);
  await expect.poll(() => backend.appointment(70001)).toMatchObject({ status: 4, ended_by: 1 });
});

test('a session that has ended while the app was in the background has no card, and is in "Recent"', async ({
  phone,
  backend,
}) => {
  const session = backend.addAppointment('inTherapy', 'therapist', {
    status: BOOKING_STATUS.ONGOING,
    created_on: minutesFromNow(-29),
  });
  phone.open({ as: 'inTherapy' });
  await phone.press('Recent');
  await phone.find('No sessions yet');
  await phone.press('Home');
  await phone.press('Therapists');
  await phone.find('Join Back');

  phone.emit('appStateDidChange', { app_state: 'background' });
  session.created_on = minutesFromNow(-31);
  const returnedAt = performance.now();
  phone.emit('appStateDidChange', { app_state: 'active' });
  await expect.poll(() => phone.shows('Join Back')).toBe(false);
  expect(performance.now() - returnedAt).toBeLessThan(25_000); // the next look by itself
  await phone.press('Recent');
  await phone.find('Start session');
});
