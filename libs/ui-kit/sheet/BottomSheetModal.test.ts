import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { create } from 'zustand';
import { CoveredContext } from '../covered';
import { tavunDefaultTheme as theme } from '../theme';
import { BottomSheetModal, type BottomSheetModalProps } from './BottomSheetModal';
import { BottomSheetModalProvider } from './BottomSheetModalProvider';
import { useBottomSheetModal, type OnBackPress } from './contexts';
import { useModal } from './useModal';

beforeEach(() => jest.useFakeTimers());

const settle = () => act(() => jest.advanceTimersByTime(1000));

function layOutSheet() {
  const layout = { nativeEvent: { layout: { height: 700 } } };
  fireEvent(screen.UNSAFE_getByProps({ role: 'dialog' }), 'layout', layout);
  settle();
}

const renderInHost = (owner: ReactNode, onBackPress: OnBackPress) =>
  render(
    createElement(
      SafeAreaInsetsContext,
      { value: { top: 0, right: 0, bottom: 0, left: 0 } },
      createElement(BottomSheetModalProvider, { onBackPress, keyboardHeight: 0 }, owner),
    ),
  );

function renderSheet(props: Partial<BottomSheetModalProps<string>> = {}) {
  const backHandlers = new Set<() => boolean>();
  const onBackPress = (handler: () => boolean) => {
    backHandlers.add(handler);
    return () => void backHandlers.delete(handler);
  };
  const { result: modal } = renderHook(() => useModal<string>());
  const { ref, onDismiss } = modal.current;
  renderInHost(createElement(BottomSheetModal<string>, { ref, theme, onDismiss, ...props }), onBackPress);
  return { modal, backHandlers };
}

test('presenting does nothing while no sheet is bound', () => {
  const { result } = renderHook(useModal);
  act(() => result.current.present());
  expect(result.current.isOpen).toBe(false);
});

test('the back key belongs to the sheet from its entrance until it has closed', () => {
  const onChange = jest.fn();
  const { modal, backHandlers } = renderSheet({ onChange });
  act(() => modal.current.present());

  act(() => expect([...backHandlers].map((handler) => handler())).toEqual([true]));
  expect(modal.current.isOpen).toBe(true);
  settle();

  expect(modal.current.isOpen).toBe(false);
  expect(backHandlers.size).toBe(0);
  expect(onChange.mock.calls).toEqual([[0], [-1]]);
});

test('the back key is left alone when the sheet does not want it, or is gone', () => {
  const unwilling = renderSheet({ enableBackHandler: false });
  act(() => unwilling.modal.current.present());
  expect(unwilling.backHandlers.size).toBe(0);

  const removed = renderSheet();
  act(() => removed.modal.current.present());
  screen.unmount();
  expect(removed.backHandlers.size).toBe(0);
});

test('presenting a closing sheet keeps it open, with the new data', () => {
  const { modal } = renderSheet({ children: ({ data }) => createElement(Text, null, data) });
  act(() => modal.current.present('first'));
  layOutSheet();

  act(() => modal.current.dismiss());
  act(() => modal.current.present('second'));
  settle();

  expect(screen.getByText('second')).toBeOnTheScreen();
  expect(modal.current.isOpen).toBe(true);
});

test('an owner can hand the stack’s dismiss to its sheet’s content', () => {
  const { result: modal } = renderHook(useModal);
  const { ref, onDismiss } = modal.current;
  function Owner() {
    const { dismiss } = useBottomSheetModal();
    return createElement(
      BottomSheetModal,
      { ref, theme, onDismiss },
      createElement(Text, { onPress: dismiss }, 'Close'),
    );
  }
  renderInHost(createElement(Owner), () => () => {});
  act(() => modal.current.present());
  layOutSheet();

  fireEvent.press(screen.getByText('Close'));
  settle();

  expect(modal.current.isOpen).toBe(false);
});

test('it closes when its screen is covered, and doesn’t open from there', () => {
  const { result: modal } = renderHook(useModal);
  const { ref, onDismiss } = modal.current;
  const useCovering = create(() => false);
  const Owner = () =>
    createElement(
      CoveredContext,
      { value: useCovering() },
      createElement(BottomSheetModal, { ref, theme, onDismiss }),
    );
  renderInHost(createElement(Owner), () => () => {});
  act(() => modal.current.present());
  layOutSheet();

  act(() => useCovering.setState(true));
  settle();
  expect(modal.current.isOpen).toBe(false);

  act(() => modal.current.present());
  settle();
  expect(modal.current.isOpen).toBe(false);
  expect(screen.UNSAFE_queryByProps({ role: 'dialog' })).toBeNull();
});
