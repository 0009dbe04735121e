import { render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { CallSupportCardType, PaymentSupportRenderType, TicketStatus } from '@/constants/enums';
import { setGlobalValues } from '@/core/state/globalValues';
import { transformCall, transformChat, transformPayment } from '../items';
import { PaymentSupportCard } from '../payments/PaymentSupportCard';
import { CallSupportCard } from './CallSupportCard';
import { ChatSupportCard } from './ChatSupportCard';

const { RECENTS, EXPANDABLE, FIXED } = CallSupportCardType;
const bookedAt = new Date('2024-03-05T21:05').toISOString();
const shared = {
  id: '7',
  coins: 50,
  ticket_detail: { id: 9, status: TicketStatus.RESOLVED, is_viewed: true },
};
const call = transformCall({
  ...shared,
  booked_at: bookedAt,
  booking_date: '5 Mar 2024',
  duration: '12m 5s',
  gifts_count: 2,
  expert: { name: 'Sixteen letters!' },
});
const switched = { ...call, duration: { audio: '', video: '3m' }, totalDuration: '10m', giftsCount: 0 };
const chat = transformChat({
  ...shared,
  started_at: bookedAt,
  total_messages: 1,
  expert: { name: 'Fifteen letters' },
});

const asHost = (isHost: boolean) => setGlobalValues({ isHost });

test.each([
  ['recent', call, RECENTS, false, 'Sixteen letters...5 Mar 2024 • 12m 5s'],
  ['listed', call, EXPANDABLE, false, 'Sixteen letters...50 • Resolved Ticket • 209:05 PM • 12m 5s'],
  ['fixed', call, FIXED, false, 'Sixteen letters...5 March • 50 • 209:05 PM • 12m 5s'],
  [
    'listed host’s',
    call,
    EXPANDABLE,
    true,
    'Sixteen letters...5 March • Resolved Ticket • 209:05 PM • 12m 5s',
  ],
  ['recent, switched', switched, RECENTS, false, 'Sixteen letters...5 Mar 2024 • 10m'],
  ['fixed, switched', switched, FIXED, true, 'Sixteen letters...5 March09:05 PM • 3m'],
  ['fixed, free', { ...switched, coins: 0, bookedAt: null }, FIXED, false, 'Sixteen letters...'],
])('a %s call', (_, itemData, cardType, isHost, text) => {
  asHost(isHost);
  render(createElement(CallSupportCard, { cardType, itemData }));
  expect(screen.root).toHaveTextContent(text);
});

test.each([
  ['listed', EXPANDABLE, false, 'Fifteen letters50 • Resolved Ticket09:05 PM • 1 message'],
  ['fixed', FIXED, false, 'Fifteen letters5009:05 PM • 1 message'],
  ['recent host’s', RECENTS, true, 'Fifteen letters5 March09:05 PM • 1'],
])('a %s chat', (_, cardType, isHost, text) => {
  asHost(isHost);
  render(createElement(ChatSupportCard, { cardType, itemData: chat }));
  expect(screen.root).toHaveTextContent(text);
});

const payment = transformPayment({ ...shared, booked_at: bookedAt, amount: 99, title: 'Recharge' });
const { CALLS, EARNING, WITHDRAWAL, TRANSACTIONS } = PaymentSupportRenderType;

test.each([
  [CALLS, true, false, payment, 'Recharge50 • Resolved TicketCall ID: 7'],
  [EARNING, true, true, payment, '₹99 • Recharge50 • 5th March • Resolved TicketCall ID: 7'],
  [WITHDRAWAL, false, true, payment, '₹99 • Withdrawal5th March • 50Transaction ID: 7'],
  [WITHDRAWAL, false, true, { ...payment, coins: 0 }, '₹99 • Withdrawal5th MarchTransaction ID: 7'],
  [TRANSACTIONS, false, false, { ...payment, amount: 0, coins: 0 }, 'RechargeTransaction ID: 7'],
])(
  'a payment under "%s", in a list: %s, to a host: %s',
  (renderType, isExpandable, isHost, itemData, text) => {
    asHost(isHost);
    render(createElement(PaymentSupportCard, { itemData, renderType, isExpandable }));
    expect(screen.root).toHaveTextContent(text);
  },
);
