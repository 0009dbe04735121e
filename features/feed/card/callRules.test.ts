import { pricePerMinute, type FeedCard } from '@/core/models/host';
import type { ExchangeRates } from '@/core/models/wallet';
import { offersCall, showsStatus } from './callRules';

function host({ audio = true, video = true, is_available = true, is_busy = false } = {}) {
  const sessions = {
    audio: { is_available: audio, coins_per_minute: 12, diamonds_per_minute: 2 },
    video: { is_available: video, coins_per_minute: 60, diamonds_per_minute: 7 },
  };
  return { is_available, is_busy, sessions } as FeedCard;
}

test.each([
  ['online', host(), false, ['audio', 'video']],
  ['online for video only', host({ audio: false }), false, ['video']],
  ['online without a session', host({ audio: false, video: false }), false, []],
  ['on a call', host({ is_available: false, is_busy: true }), false, ['status']],
  ['busy, yet available', host({ video: false, is_busy: true }), false, ['audio', 'status']],
  ['offline', host({ is_available: false }), false, ['status']],
  [
    'offline, as a new customer sees it',
    host({ audio: false, is_available: false }),
    true,
    ['audio', 'video'],
  ],
])('the buttons of a host who is %s', (_, card, isNewCustomer, expected) => {
  const calls = (['audio', 'video'] as const).filter((medium) => offersCall(card, medium, isNewCustomer));
  expect([...calls, ...(showsStatus(card, isNewCustomer) ? ['status'] : [])]).toEqual(expected);
});

test.each<[Partial<ExchangeRates> | undefined, number]>([
  [undefined, 12],
  [{ enableDualCurrency: false, coins: 10 }, 12],
  [{ enableDualCurrency: true, coins: 10 }, 20],
  [{ enableDualCurrency: true }, 0],
])('with the rate %j a minute costs %d coins', (rates, expected) => {
  expect(pricePerMinute(host(), 'audio', rates as ExchangeRates)).toBe(expected);
});
