import { act, render, renderHook, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { recorder } from '@/platform/dev/recorder';
import { useNoticeBottom, useNoticesAbove } from './snackbar/noticePlace';
import { TavunBottomSheet, type TavunBottomSheetProps } from './TavunBottomSheet';

const withLetters = (fontScale: number) =>
  Dimensions.set({ window: { width: 390, height: 780, scale: 2, fontScale } });

beforeEach(() => {
  jest.useFakeTimers();
  withLetters(1);
});

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const sheet = (props: Partial<TavunBottomSheetProps> = {}) =>
  createElement(
    SafeAreaInsetsContext,
    { value: { top: 0, right: 0, bottom: 34, left: 0 } },
    createElement(TavunBottomSheet, { modalVisible: true, hideModal: () => {}, ...props }),
  );
const panel = () => screen.queryByTestId('sheet');

test('stays until its closing has ended', () => {
  render(sheet());
  wait(250);
  screen.rerender(sheet({ modalVisible: false }));
  wait(250);
  expect(panel()).not.toBeNull();
  wait(100);
  expect(panel()).toBeNull();
});

test('opening it again while it closes cancels the closing', () => {
  render(sheet());
  wait(250);
  screen.rerender(sheet({ modalVisible: false }));
  wait(150);
  screen.rerender(sheet());
  wait(1000);
  expect(panel()).toHaveStyle({ height: 300 });
});

test.each([
  ['opening', true, 300],
  ['closing', false, undefined],
])('covered in the middle of its %s, it is not left half way', (_, modalVisible, height) => {
  const onScreen = (isCovered: boolean, modalVisible: boolean) =>
    createElement(CoveredContext, { value: isCovered }, sheet({ modalVisible }));
  render(onScreen(false, !modalVisible));
  wait(1000);
  screen.rerender(onScreen(false, modalVisible));
  wait(50);
  screen.rerender(onScreen(true, modalVisible));
  wait(1000);
  screen.rerender(onScreen(false, modalVisible));
  wait(1000);

  expect(StyleSheet.flatten(panel()?.props.style)?.height).toBe(height);
});

test.each([
  ['larger letters make it higher', 1.5, {}, 450],
  ['smaller ones change nothing', 0.8, {}, 300],
  ['the largest leave some of the screen', 3, {}, 702],
  ['one that was measured has them in it already', 1.5, { isFitted: true }, 300],
])('%s', (_, fontScale, props, height) => {
  withLetters(fontScale);
  render(sheet(props));
  wait(250);
  expect(panel()).toHaveStyle({ height });
});

test.each([
  ['above the keyboard it takes what is left', {}, 480],
  ['under it, it keeps its height', { needsKeyboardAvoidView: false }, 600],
])('%s', (_, props, height) => {
  render(sheet({ height: 600, ...props }));
  act(() => recorder.emit('keyboard.onChange', { isOpen: true, height: 300 }));
  wait(250);
  expect(panel()).toHaveStyle({ height });
});

test('with the keyboard open it leaves the safe area and stops dimming the screen', () => {
  render(sheet());
  const backdrop = screen.getByTestId('backdrop');
  const dimmed = { backgroundColor: 'rgba(0, 0, 0, 0.75)' };
  expect(panel()).toHaveStyle({ marginBottom: 34 });
  expect(backdrop).toHaveStyle(dimmed);

  act(() => recorder.emit('keyboard.onChange', { isOpen: true, height: 300 }));
  expect(panel()).toHaveStyle({ marginBottom: -0.05 * Dimensions.get('window').height });
  expect(backdrop).not.toHaveStyle(dimmed);
});

test('notices stand above it, and above what it covered once it closes', () => {
  const { result: bottom } = renderHook(() => {
    useNoticesAbove(130); // a call's controls
    return useNoticeBottom();
  });
  render(sheet());
  expect(bottom.current).toBe(300 + 34 + 12);
  screen.rerender(sheet({ height: 740 }));
  expect(bottom.current).toBeLessThan(780 - 50);
  screen.rerender(sheet({ modalVisible: false }));
  expect(bottom.current).toBe(130 + 12);
});
