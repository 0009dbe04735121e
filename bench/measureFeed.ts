import type { Browser } from '@playwright/test';
import { countCommits, readCommits } from './commits';
import { newPage, type Target } from './page';

export const CARD = '[data-testid="host-card"]';

const MESSAGES_A_SECOND = 20;
/** Of standing still, then of scrolling. */
const PHASE_MS = 4000;
const PIXELS_A_SECOND = 2000;

function scroll({ card, ms, speed }: { card: string; ms: number; speed: number }) {
  const scrolls = (box: Element) =>
    box.scrollHeight > box.clientHeight && /auto|scroll/.test(getComputedStyle(box).overflowY);
  let list = document.querySelector(card)!;
  while (!scrolls(list)) list = list.parentElement!;

  return new Promise<number>((resolve) => {
    const start = performance.now();
    let frames = 0;
    requestAnimationFrame(function frame(now) {
      frames++;
      list.scrollTop = ((now - start) * speed) / 1000;
      if (now - start < ms) requestAnimationFrame(frame);
      else resolve((frames * 1000) / (now - start));
    });
  });
}

/** What one message costs a list that stands still, and the frames a second while it scrolls under the same messages. */
export async function measureFeed(browser: Browser, target: Target, send: (count: number) => void) {
  const { page, devTools, spentMs, close } = await newPage(browser, target, 1);
  let received = 0;
  devTools.on('Network.webSocketFrameReceived', () => received++);
  await devTools.send('Network.enable');
  await countCommits(page);
  await page.goto(target.url);
  await page.locator(CARD).first().waitFor();

  // Counted as sent, not as received: the app hears each message on two sockets, and pays for both.
  let sent = 0;
  const timer = setInterval(() => send(sent++), 1000 / MESSAGES_A_SECOND);
  await page.waitForTimeout(2000); // the list fills up

  const read = async () => ({
    sent,
    ...(await spentMs()),
    commits: await readCommits(page),
  });
  const before = await read();
  await page.waitForTimeout(PHASE_MS);
  const after = await read();
  const frames = await page.evaluate(scroll, { card: CARD, ms: PHASE_MS, speed: PIXELS_A_SECOND });
  clearInterval(timer);
  await close();
  if (received === 0) throw new Error(`No message reached ${target.url}`);

  const perMessage = (name: keyof typeof before) => (after[name] - before[name]) / (after.sent - before.sent);
  return {
    messageScript: perMessage('script'),
    messageMainThread: perMessage('mainThread'),
    messageCommits: perMessage('commits'),
    frames,
  };
}
