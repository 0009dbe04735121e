import { act, render, screen, within } from '@testing-library/react-native';
import { createElement } from 'react';
import { Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { keyboard } from '@/platform/kits/keyboard';
import { CallLayer } from './CallLayer';
import { SUCCESS_LOOK } from './snackbar/notice';
import { SnackbarProvider } from './snackbar/SnackbarProvider';
import { useSnackbar, type Snackbar } from './snackbar/useSnackbar';

beforeEach(() => jest.useFakeTimers());

test('a ring closes the keyboard, which would hide its buttons', () => {
  const dismiss = jest.spyOn(keyboard, 'dismiss');
  render(createElement(CallLayer));
  expect(dismiss).toHaveBeenCalled();
});

test('on iOS a notice lies above the call’s overlay', () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const onCall = jest.fn<null, [Snackbar]>(() => null);
  const Call = () => onCall(useSnackbar());
  render(createElement(SnackbarProvider, null, createElement(CallLayer, null, createElement(Call))));

  act(() => onCall.mock.lastCall![0].showSnackbar('Unable to accept call', ...SUCCESS_LOOK));

  const [, aboveCall] = screen.UNSAFE_getAllByType(FullWindowOverlay);
  expect(within(aboveCall!).getByText('Unable to accept call')).toBeOnTheScreen();
});
