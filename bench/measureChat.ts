import type { Browser } from '@playwright/test';
import type { Backend } from '@/backend/createBackend';
import { newPage, type Target } from './page';

const SAMPLE = 40;
const MANY = 1000;

/** What one arriving message costs an open conversation that holds few messages, and one that holds a thousand. */
export async function measureChat(browser: Browser, backend: Backend, customer: Target) {
  const { page, spentMs, close } = await newPage(browser, customer, 1);
  backend.say('host', 'customer', 'Hello');
  await page.goto(customer.url);
  await page.getByRole('tab', { name: /Chat/ }).click();
  await page.getByTestId('chat-row').click();
  await page.getByTestId('messages').waitFor();

  let said = 0;
  const arrive = async (count: number) => {
    for (let left = count; left > 0; left--) {
      backend.say('host', 'customer', `Message ${++said}`);
      await page.waitForTimeout(25);
    }
    await page.getByTestId('messages').getByText(`Message ${said}`, { exact: true }).waitFor();
  };
  const costOfOne = async () => {
    const before = await spentMs();
    await arrive(SAMPLE);
    return ((await spentMs()).script - before.script) / SAMPLE;
  };

  await arrive(24);
  const withFew = await costOfOne();
  await arrive(MANY - 24 - SAMPLE);
  const withMany = await costOfOne();
  await close();
  return { chatGrowth: withMany / withFew };
}
