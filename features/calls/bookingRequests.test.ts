import { BOOKING_STATUS } from '@/constants/enums';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { globalValues, setGlobalValues } from '@/core/state/globalValues';
import { hostBookings } from './bookingRequests';

test.each([
  [{ balance: 0 }, 0],
  [{ balance: null }, 240],
  [null, 240],
])('the answer %j to an update leaves %d coins', async (data, coins) => {
  setGlobalValues({ walletBalance: 240 });
  jest.spyOn(retryingApiClient, 'patch').mockResolvedValue({ status: 200, data });
  await hostBookings.patchBooking(
    { id: 1 },
    { status: BOOKING_STATUS.ONGOING },
    new AbortController().signal,
  );
  expect(globalValues.getState().walletBalance).toBe(coins);
});
