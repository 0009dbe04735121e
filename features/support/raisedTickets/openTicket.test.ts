import { navigateTo } from '@/core/navigation/navigationService';
import { openTicket } from './openTicket';
import { transformTicketResponse, type RawTicket } from './ticketRows';

jest.mock('@/core/navigation/navigationService');

const booking = { id: 7, coins: null, type: 'Video' };
const payout = { id: 8, amount: 500 };
const order = { id: 9, coins: 100 };

test.each<[string, Partial<RawTicket>, string, object]>([
  [
    'a call comes before everything else, stays of its kind, and its gaps are filled',
    { type: 1, booking, payout, order },
    'CallFormDetailsScreen',
    { id: 7, type: 'Video', coins: 0, duration: '', renderType: 'Calls', ticketDetail: { id: 5, status: 0 } },
  ],
  [
    'a withdrawal before a recharge',
    { type: 2, payout, order },
    'PaymentDetailsScreen',
    { renderType: 'Withdrawal' },
  ],
  [
    'a recharge',
    { type: 2, order },
    'PaymentDetailsScreen',
    { id: 9, coins: 100, renderType: 'Transactions' },
  ],
  ['the type alone chooses the screen', { type: 1, payout }, 'CallFormDetailsScreen', { id: 8 }],
  [
    'a ticket about nothing in the lists, its status sent as a text',
    { type: 4, status: '2' as never },
    'OtherIssueDetailsScreen',
    { id: 5, status: 2 },
  ],
])('%s', (_, fields, route, item) => {
  const [ticket] = transformTicketResponse({ results: [{ id: 5, ...fields } as RawTicket] }).results;
  openTicket(ticket!, () => {});
  expect(jest.mocked(navigateTo).mock.lastCall).toMatchObject([route, { item }]);
});
