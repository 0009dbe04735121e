import { CustomerSupportScreenConfigType, TicketStatus } from '@/constants/enums';
import { navigateTo } from '@/core/navigation/navigationService';
import { openTicket } from './openTicket';
import { transformTicketResponse, type RawTicket } from './ticketRows';

jest.mock('@/core/navigation/navigationService');

const { CALL, PAYMENT, CHAT } = CustomerSupportScreenConfigType;

const booking = { id: 7, coins: null, type: 'Video' };
const payout = { id: 8, amount: 500 };
const order = { id: 9, coins: 100 };

test.each<[string, Partial<RawTicket>, string, object]>([
  [
    'a call comes before everything else, stays of its kind, and its gaps are filled',
    { type: CALL, booking, payout, order },
    'CallFormDetailsScreen',
    {
      id: 7,
      type: 'Video',
      coins: 0,
      duration: '',
      renderType: 'Calls',
      ticketDetail: { id: 5, status: TicketStatus.OPEN },
    },
  ],
  [
    'a withdrawal before a recharge',
    { type: PAYMENT, payout, order },
    'PaymentDetailsScreen',
    { renderType: 'Withdrawal' },
  ],
  [
    'a recharge',
    { type: PAYMENT, order },
    'PaymentDetailsScreen',
    { id: 9, coins: 100, renderType: 'Transactions' },
  ],
  ['the type alone chooses the screen', { type: CALL, payout }, 'CallFormDetailsScreen', { id: 8 }],
  [
    'a ticket about nothing in the lists, its status sent as a text',
    { type: CHAT, status: `${TicketStatus.RESOLVED}` as never },
    'OtherIssueDetailsScreen',
    { id: 5, status: TicketStatus.RESOLVED },
  ],
])('%s', (_, fields, route, item) => {
  const [ticket] = transformTicketResponse({ results: [{ id: 5, ...fields } as RawTicket] }).results;
  openTicket(ticket!, () => {});
  expect(jest.mocked(navigateTo).mock.lastCall).toMatchObject([route, { item }]);
});
