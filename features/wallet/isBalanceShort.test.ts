import type { WalletData } from '@/core/models/wallet';
import { isBalanceShort } from './isBalanceShort';

const wallet: WalletData = { data: { balance: 0, recharge_count: 1, minimum_balance_required: 50 } };

test.each([
  ['below the minimum', 20, 49, wallet, true],
  ['exactly the minimum', 20, 50, wallet, false],
  ['above the minimum, below the price', 60, 55, wallet, true],
  ['after a failed wallet request, only the price counts', 20, 20, {}, false],
  ['not loaded yet', 20, undefined, undefined, false],
  ['not loaded since the last logout', 20, null, null, false],
])('a balance: %s', (_, price, balance, data, isShort) => {
  expect(isBalanceShort(price, balance, data)).toBe(isShort);
});
