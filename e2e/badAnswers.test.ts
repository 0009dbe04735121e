import { BOOKING_STATUS } from '@/constants/enums';
import { button } from './support/steps';
import { expect, test } from './support/test';

const NULL = { status: 200, body: null, times: 'always' } as const;

test('a Wi-Fi portal’s page is not a host’s record', async ({ app, page }) => {
  await page.route('**/mivo/experts/4/', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<!DOCTYPE html><h1>Hotel Wi-Fi</h1>' }),
  );
  await app.open({ as: 'host' });
  await expect(page.getByText('Please check your internet and try again later')).toBeVisible();

  await page.unrouteAll();
  await button(page, 'Try Again').click();
  await expect(page.getByRole('switch', { name: 'Audio' })).toBeChecked();
});

test('null for the genders can be tried again', async ({ app, page, backend }) => {
  backend.fail('GET /mivo/onboarding/genders/', NULL);
  await app.open({ as: 'newCustomer' });
  await expect(button(page, 'Try Again')).toBeVisible();

  backend.mend();
  await button(page, 'Try Again').click();
  await expect(page.getByRole('radio')).toHaveCount(2);
});

test('null for a therapist’s record, or for Rejoin, is a failure', async ({ app, page, backend }) => {
  backend.addAppointment('customer', 'therapist', { status: BOOKING_STATUS.ONGOING });
  backend.fail('GET /therapists/me/', NULL);
  await app.open({ as: 'therapist' });
  await expect(button(page, 'Try Again')).toBeVisible();

  backend.mend();
  backend.fail('POST /appointments/*/rejoin/', NULL);
  await button(page, 'Try Again').click();
  await page.getByRole('button', { name: 'Rejoin' }).click();
  await expect(page.getByText('Failed to rejoin session. Please try again.')).toBeVisible();
});

test('profile editing can be left while it loads, and null is no verdict on a name', async ({
  app,
  page,
  backend,
}) => {
  backend.hang('GET /mivo/onboarding/interests/');
  backend.fail('POST /mivo/onboarding/username_availability/', NULL);
  await app.open({ as: 'customer' });
  await app.navigate('EditProfileScreen');
  await expect.poll(() => backend.requests('GET /mivo/onboarding/interests/')).toHaveLength(1);
  await button(page, 'Back, Edit Profile').click();
  await expect.poll(app.routes).toEqual(['HomeScreen']);

  await app.navigate('EditProfileScreen');
  await page.getByRole('textbox', { name: 'Enter your username' }).fill('Ravi');
  await expect(page.getByText('Could not verify username availability')).toBeVisible();
});
