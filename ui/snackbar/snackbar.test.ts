import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { changePerson } from '@/core/state/person';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { recorder } from '@/platform/dev/recorder';
import { InfoBar } from './InfoBar';
import { DEFAULT_IN_OUT_DURATION, FAILURE_LOOK, SUCCESS_LOOK } from './notice';
import { useNoticeBottom, useNoticesAboveView } from './noticePlace';
import { OverlaySnackbarProvider } from './OverlaySnackbarProvider';
import { SnackbarProvider } from './SnackbarProvider';
import { useOverlaySnackbar } from './useOverlaySnackbar';
import { SnackbarContext, useSnackbar } from './useSnackbar';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function drawBar(props: Partial<Parameters<typeof InfoBar>[0]>) {
  const bar = createElement(InfoBar, {
    isVisible: true,
    message: 'Saved',
    iconColor: 'green',
    backgroundColor: 'white',
    ...props,
  });
  render(createElement(SafeAreaInsetsContext, { value: { top: 0, left: 0, right: 0, bottom: 20 } }, bar));
}

test.each([
  ['above the tab bar', 0, 0, 100],
  ['at its own distance', 60, 0, 80],
  ['above the keyboard, which covers the safe area', 0, 300, 332],
])('the bar stands %s', (_, offsetBottom, keyboardHeight, bottom) => {
  drawBar({ offsetBottom });
  act(() => recorder.emit('keyboard.onChange', { isOpen: keyboardHeight > 0, height: keyboardHeight }));
  expect(screen.getByRole('alert')).toHaveStyle({ bottom });
});

test('a button on the tab bar is left free, until another screen covers it', () => {
  const Button = () =>
    createElement(View, { testID: 'button', onLayout: useNoticesAboveView({ isOnTabBar: true }) });
  const tab = (isCovered: boolean) =>
    createElement(CoveredContext, { value: isCovered }, createElement(Button));
  const { result: bottom } = renderHook(() => useNoticeBottom());
  const usual = bottom.current;

  render(tab(false));
  fireEvent(screen.getByTestId('button'), 'layout', { nativeEvent: { layout: { height: 64 } } });
  expect(bottom.current).toBe(usual + 64);
  screen.rerender(tab(true));
  expect(bottom.current).toBe(usual);
});

test.each([
  [false, 1],
  [true, 0],
])('with keepInView %s, it is dismissed %i times', (keepInView, times) => {
  const onDismiss = jest.fn();
  drawBar({ keepInView, onDismiss });
  act(() => jest.advanceTimersByTime(60_000));
  expect(onDismiss).toHaveBeenCalledTimes(times);
});

test.each([
  ['a closed screen', true, false, 1],
  ['a closed screen of the last person', true, true, 0],
  ['what stays mounted for the next person', false, true, 1],
])('a notice from %s', async (_, isClosed, hasPersonChanged, times) => {
  const value = { showSnackbar: jest.fn(), hideSnackbar() {} };
  const wrapper = (props: PropsWithChildren) => createElement(SnackbarContext, { value, ...props });
  const { result, unmount } = renderHook(useSnackbar, { wrapper });
  if (isClosed) unmount();
  if (hasPersonChanged) await changePerson(async () => {});
  result.current.showSnackbar('Saved', ...SUCCESS_LOOK);
  expect(value.showSnackbar).toHaveBeenCalledTimes(times);
});

test('a notice above a sheet isn’t hidden by a keyboard that was open before it', () => {
  recorder.answer('keyboard.current', () => ({ isOpen: true, height: 300 }));
  const { result } = renderHook(useOverlaySnackbar, { wrapper: OverlaySnackbarProvider });
  act(() => result.current.showOverlaySnackbar('Saved', ...SUCCESS_LOOK));
  expect(screen.getByRole('alert')).toHaveStyle({ bottom: 332 });
});

test('a notice takes the place of an older one above the sheets', () => {
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(OverlaySnackbarProvider, null, createElement(SnackbarProvider, null, children));
  const { result } = renderHook(() => ({ ...useSnackbar(), ...useOverlaySnackbar() }), { wrapper });
  act(() => result.current.showOverlaySnackbar('Please try again', ...FAILURE_LOOK));
  act(() => result.current.showSnackbar('Saved', ...SUCCESS_LOOK));
  expect(screen.getByRole('alert')).toHaveTextContent('Saved');
});

test.each([
  ['showSnackbar', 3000, 'Saved'],
  ['showSnackbar', 4800, 'Saved'],
  ['showSnackbar', 4800, 'Please try again'],
  ['showOverlaySnackbar', 4800, 'Saved'],
] as const)('%s: after %i ms of another notice, "%s" stands for two seconds', (show, gap, text) => {
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(OverlaySnackbarProvider, null, createElement(SnackbarProvider, null, children));
  const { result } = renderHook(() => ({ ...useSnackbar(), ...useOverlaySnackbar() }), { wrapper });
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  act(() => result.current[show]('Please try again', ...FAILURE_LOOK));
  pass(gap);
  act(() => result.current[show](text, ...SUCCESS_LOOK));
  pass(1900);
  expect(screen.getByRole('alert')).toHaveTextContent(text);
  pass(200 + DEFAULT_IN_OUT_DURATION);
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a notice that comes after another has gone stands its full time', () => {
  const { result } = renderHook(useOverlaySnackbar, { wrapper: OverlaySnackbarProvider });
  for (const text of ['Saved', 'Sent']) {
    act(() => result.current.showOverlaySnackbar(text, ...SUCCESS_LOOK));
    act(() => jest.advanceTimersByTime(4900));
    expect(screen.getByRole('alert')).toHaveTextContent(text);
    act(() => jest.advanceTimersByTime(60_000));
  }
});

test('outside their providers, notices are dropped', () => {
  const { result } = renderHook(() => ({ ...useSnackbar(), ...useOverlaySnackbar() }));
  expect(() => {
    result.current.showSnackbar('Saved', ...SUCCESS_LOOK);
    result.current.showOverlaySnackbar('Saved', ...SUCCESS_LOOK);
  }).not.toThrow();
});
