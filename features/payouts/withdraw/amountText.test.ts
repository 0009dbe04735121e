import { editAmount } from './amountText';

test.each([
  ['1,000', '1000'],
  ['12a', '12'],
  ['₹ 1,500.50', '1500.50'],
  ['', ''],
  ['0', '0'],
  ['0.5', '0.5'],
  ['5.', '5.'],
  ['.5', 'refused'],
  ['00', 'refused'],
  ['01', 'refused'],
  ['1.2.3', 'refused'],
])('"%s" gives "%s"', (text, amount) => {
  expect(editAmount('refused', text)).toBe(amount);
});
