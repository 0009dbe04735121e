import { describeEntry, type PassbookEntry } from './passbookEntry';

const created_on = '2024-01-05T15:07:00';
const details = {
  duration: '3m 20s',
  messages: 14,
  session_id: 'S1',
  transfer_id: 'T1',
  order_id: 7,
  description: 'Why',
};

test.each<[string, PassbookEntry, string, string[]]>([
  ['a call', { type: 'booking', details }, '3m 20s • Jan 05 • 03:07 PM', ['Session ID: S1']],
  ['a chat', { type: 'chat', details }, '14 msgs • Jan 05 • 03:07 PM', ['Session ID: S1']],
  ['a payment', { type: 'payment', details }, 'Jan 05 • 03:07 PM', ['Transaction ID: 7']],
  ['a refund', { type: 'refund', details }, 'Jan 05 • 03:07 PM', ['Session ID: T1', 'Reason: Why']],
  ['a reward', { type: 'reward', details }, 'Jan 05 • 03:07 PM', ['Reason: Why']],
  ['a fine', { type: 'fine', details }, 'Jan 05 • 03:07 PM', ['Session ID: T1', 'Reason: Why']],
  ['a payout', { type: 'payout', details }, '', []],
  ['no chat messages counted', { type: 'chat', details: null }, 'Jan 05 • 03:07 PM', []],
  ['no date', { type: 'booking', created_on: 'soon', details }, '3m 20s', ['Session ID: S1']],
])('%s', (_, entry, subtitle, facts) => {
  const described = describeEntry({ created_on, ...entry });
  expect(described.subtitle).toBe(subtitle);
  expect(described.facts.map(({ label, value }) => label + value)).toEqual(facts);
});
