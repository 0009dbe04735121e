import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { ScrollView } from 'react-native';
import { PrimaryOffersManager } from './PrimaryOffersManager';
import { WalletBannersV1 } from './surfaces/WalletBannersV1';

jest.mock('@/core/navigation/useIsInFront', () => ({ useIsInFront: () => () => true }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('an empty queue completes once, however often its owner is drawn', () => {
  const complete = jest.fn();
  const queue = () =>
    createElement(PrimaryOffersManager, {
      primaryOffers: [],
      delay: 0,
      onPrimaryOffersComplete: () => complete(),
    });
  render(queue());
  screen.rerender(queue());
  expect(complete).toHaveBeenCalledTimes(1);
});

test("a touch stops version 1's pictures; their clock starts a second after the last one", () => {
  render(createElement(WalletBannersV1, { banners: [{ image: 'a' }, { image: 'b' }] }));
  const list = screen.UNSAFE_getByType(ScrollView);
  scrollTo.mockClear();

  for (const heldMs of [10_000, 5000]) {
    fireEvent(list, 'touchStart');
    pass(heldMs);
    fireEvent(list, 'touchEnd');
    pass(999);
  }
  pass(1);
  pass(3999);
  expect(scrollTo).not.toHaveBeenCalled();
  pass(1);
  expect(scrollTo).toHaveBeenCalledTimes(1);
});
