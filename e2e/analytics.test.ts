import type { Page } from '@playwright/test';
import { expect, resolves, test } from './support/test';

const overlayButton = (page: Page) => page.getByRole('button', { name: 'Developer tools' });

async function openLog(page: Page, name: string) {
  await overlayButton(page).click();
  await page.getByRole('button', { name }).click();
  return page.getByRole('dialog');
}
const closeLog = (page: Page) => page.getByRole('button', { name: 'Close the log' }).click();

test('every event reaches three services, with an id that outlives a restart', async ({ app, page }) => {
  await app.open();
  await expect.poll(() => app.events('app_open_normal')).toHaveLength(1);
  const properties = { recharge_count: 0, is_debug: true, event_id: (await app.storage()).event_id };

  await page.reload();

  await expect.poll(() => app.events('app_open_normal')).toEqual([{ name: 'app_open_normal', properties }]);
  expect(await app.calls('meta.logEvent')).toContainEqual([
    'app_open_normal',
    { ...properties, is_debug: 'true' },
  ]);
  expect(await app.calls('moEngage.trackEvent')).toContainEqual(['app_open_normal', properties]);
  expect(await app.calls('appsFlyer.logEvent')).toEqual([]);
});

test('the server switches device-health sampling on', async ({ app, page, backend }) => {
  backend.change('customer', {
    deviceSampling: { is_enabled: true, data: { global_sample_interval_secs: 600 } },
  });
  await page.clock.install();
  await app.open({
    as: 'customer',
    answers: {
      'deviceReadings.battery': resolves({
        batteryPercentage: 80,
        isCharging: true,
        batteryStatus: 'Charging',
      }),
    },
  });
  await expect.poll(() => app.calls('deviceSampler.onSample')).toHaveLength(1);
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  expect(backend.requests('GET /users/configurations/')).toMatchObject([
    { search: '?preferred_languages=1&preferred_languages=2&event_type=app_open' },
  ]);

  await page.clock.fastForward(600_000);

  await expect
    .poll(() => app.events('device_health_global'))
    .toMatchObject([
      {
        properties: {
          screen_name: 'HomeScreen',
          booking_id: 'N/A',
          storage: 'N/A',
          battery: '{"bp":80,"ic":1,"bs":1,"tp":"N/A","vt":"N/A"}',
        },
      },
    ]);
});

test('the developer overlay lists requests, events and socket traffic, and shows no token', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'customer' });
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  const { access } = await app.storage();

  const log = await openLog(page, 'Network Logger');
  await log.getByRole('button', { name: '200 GET /users/configurations/' }).click();
  await expect(log).toContainText(/"JWT-AUTHORIZATION": "\*\*\*"/i);
  await expect(log).toContainText('device_data_sampling_config');
  await expect(log).not.toContainText(access);
  await closeLog(page);

  await openLog(page, 'Event Logger');
  await log.getByPlaceholder('Search by event name...').fill('OPEN_NORMAL');
  await log.getByRole('button', { name: 'app_open_normal' }).click();
  await expect(log).toContainText('is_debug:true');
  await expect(log).not.toContainText('app_start');
  await log.getByPlaceholder('Search by event name...').fill('no such event');
  await expect(log).toContainText('No matching events found.');
  await closeLog(page);

  await openLog(page, 'WebSocket Logger');
  await page.evaluate(async (token) => {
    const socket = new WebSocket(`ws://${location.host}/ws/expert_availability`, ['bearer', token]);
    await new Promise((opened) => socket.addEventListener('open', opened));
    socket.send(JSON.stringify({ token }));
  }, access);
  backend.push({ greeting: 'from the server' });
  await expect(log).toContainText(/RECEIVE.*from the server.*SEND.*\*\*\*.*CONNECT/);
  await expect(log).not.toContainText(access);
});

test("the overlay's button can be dragged, and stops at the screen's edge", async ({ app, page }) => {
  await app.open();
  await overlayButton(page).hover();
  await page.mouse.down();
  await page.mouse.move(500, 300, { steps: 100 });
  await page.mouse.up();

  const box = (await overlayButton(page).boundingBox())!;
  expect(box.x + box.width).toBe(page.viewportSize()?.width);
  expect(box.y).toBeGreaterThan(250);
  await expect(overlayButton(page)).toHaveAttribute('aria-expanded', 'false');
});
