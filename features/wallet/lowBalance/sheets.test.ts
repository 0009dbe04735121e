import { render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { OfferCurrencyType } from '@/constants/enums';
import type { PackageOffer } from '@/core/models/wallet';
import { DiscountOfferCard } from './DiscountOfferCard';
import { LowBalanceBottomSheet } from './LowBalanceBottomSheet';

const plain = { id: 1, coins: 100, amount: 99, currency: 'INR' };
const texts = () => screen.getAllByText(/./).map(({ props }) => [props.children].flat().join(''));

beforeEach(() => jest.useFakeTimers());

test('for a chat the rate is by the message, and names no call', () => {
  render(
    createElement(LowBalanceBottomSheet, {
      lowBalanceSource: 'chat',
      lowBalanceRate: 3,
      onClose: () => {},
      defaultPackage: plain,
    }),
  );
  expect(texts().slice(1, 4)).toEqual(['3/message', '100 Coins', '₹99']);
});

const { AMOUNT, MINUTES } = OfferCurrencyType;
const terms = { original_amount: 99, final_amount: 49, additional_coins: 20 };

test.each<[string, PackageOffer, string, string[]]>([
  ['a price cut hides its bonus', { ...terms, currency_type: AMOUNT }, 'INR', ['100 Coins', '₹99', '₹49']],
  ['a bonus hides the old price', { ...terms, currency_type: MINUTES }, 'INR', ['100 + 20 Coins', '₹49']],
  [
    'a bonus of 0, for free',
    { additional_coins: 0, final_amount: 0, currency_type: MINUTES },
    '',
    ['100 Coins', '0'],
  ],
  ['no prices', { currency_type: AMOUNT }, 'INR', ['100 Coins']],
])('the discount’s card: %s', (_, offer, currency, expected) => {
  render(createElement(DiscountOfferCard, { item: { ...plain, currency, offer } }));
  expect(texts()).toEqual(expected);
});
