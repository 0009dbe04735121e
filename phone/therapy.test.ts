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
