import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { createElement } from 'react';
import { setGlobalValues } from '../state/globalValues';
import { allowLinksTo, linkTargetOf, openLinkTarget } from './linkTargets';
import { getActiveScreenName, goBack, navigationRef, pushScreen, showBottomSheet } from './navigationService';

const Stack = createNativeStackNavigator();
const Empty = () => null;

function mount() {
  const screens = ['HomeScreen', 'WalletScreen', 'LoginScreen', 'BottomSheet'].map((name) =>
    createElement(Stack.Screen as any, { name, component: Empty }),
  );
  render(
    createElement(
      NavigationContainer as any,
      { ref: navigationRef },
      createElement(Stack.Navigator, null, ...screens),
    ),
  );
}

const stack = () => navigationRef.getRootState()!.routes.map(({ name }) => name);

test('what is asked before the container is ready is dropped', () => {
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  pushScreen('WalletScreen');
  // @ts-expect-error -- a source is text
  pushScreen('WalletScreen', { source: 1 });
  // @ts-expect-error -- a checkout needs its package
  pushScreen('RedirectingToRazorpayScreen');
  // @ts-expect-error -- this route takes no parameters
  pushScreen('EditProfileScreen', { source: 'menu' });
  expect(getActiveScreenName()).toEqual({ screenName: '', analyticsScreenName: '' });
  mount();
  expect(stack()).toEqual(['HomeScreen']);
});

test('going back never takes the last screen', () => {
  mount();
  act(() => pushScreen('WalletScreen'));
  act(() => pushScreen('WalletScreen'));
  act(() => showBottomSheet({ replace: true }));
  expect(stack()).toEqual(['HomeScreen', 'WalletScreen', 'BottomSheet']);
  act(() => goBack(5));
  expect(stack()).toEqual(['HomeScreen']);
});

test.each([
  ['ChatScreen', {}, 'Chat'],
  ['ProfileScreen', {}, 'Profile'],
  ['TicketDetailsScreen', {}, 'TicketListingPage'],
  ['HomeScreen', { screen: 'Recent' }, 'Recent'],
  ['HomeScreen', { screen: 'LoginScreen' }, 'HomeScreen'],
])('a link to %s with %j leads to %s', (screen, params: Record<string, string>, target) => {
  expect(linkTargetOf({ screen, params })).toBe(target);
});

test.each([
  ['WalletScreen', 'WalletScreen', 'Home'],
  ['FindRandomTherapist', 'FindRandomTherapist', 'Home'],
  ['HostEarningsScreen', 'Home', 'HostEarningsScreen'],
  ['CertificateListingScreen', 'Home', 'CertificateListingScreen'],
  ['TransactionsScreen', 'TransactionsScreen', 'TransactionsScreen'],
])('a link to %s leads a customer to %s, and a host to %s', (screen, forCustomer, forHost) => {
  setGlobalValues({ isHost: false });
  expect(linkTargetOf({ screen, params: {} })).toBe(forCustomer);
  setGlobalValues({ isHost: true });
  expect(linkTargetOf({ screen, params: {} })).toBe(forHost);
});

test('a link brings where from and which record, and neither orders for a navigator nor words to show', () => {
  mount();
  allowLinksTo(['LoginScreen']);
  const kept = { source: 'ad', channelType: 'messaging', channelId: 'one', issueId: '401' };
  const dropped = {
    screen: 'OtpVerificationScreen',
    titleData: 'Pay ₹499',
    fileUri: 'https://example.com/a.png',
  };
  act(() => openLinkTarget({ screen: 'LoginScreen', params: { ...kept, ...dropped } }));
  expect(navigationRef.getCurrentRoute()?.params).toEqual(kept);
});
