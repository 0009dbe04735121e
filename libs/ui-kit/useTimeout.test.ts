import { renderHook } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';
import { useTimeout } from './useTimeout';

test('it acts once, as last drawn; another occasion starts the wait anew, and no time ends it', () => {
  jest.useFakeTimers();
  const acts: string[] = [];
  const draw = (name: string, ms: number | false, occasion: string) => ({ name, ms, occasion });
  const { rerender, unmount } = renderHook(
    ({ name, ms, occasion }: ReturnType<typeof draw>) => useTimeout(() => acts.push(name), ms, occasion),
    { initialProps: draw('first', 1000, 'a') },
  );
  jest.advanceTimersByTime(900);
  rerender(draw('again', 1000, 'a'));
  jest.advanceTimersByTime(100);
  expect(acts).toEqual(['again']);

  jest.advanceTimersByTime(5000);
  rerender(draw('next', 1000, 'b'));
  jest.advanceTimersByTime(900);
  rerender(draw('next', 1000, 'c'));
  jest.advanceTimersByTime(900);
  expect(acts).toEqual(['again']);
  jest.advanceTimersByTime(100);
  expect(acts).toEqual(['again', 'next']);

  rerender(draw('at once', 0, 'c'));
  rerender(draw('never', false, 'c'));
  rerender(draw('left', 1000, 'c'));
  unmount();
  jest.runAllTimers();
  expect(acts).toEqual(['again', 'next']);
});

test('a wait that ends just as another occasion is drawn doesn’t act for that one', () => {
  jest.useFakeTimers();
  const acts: string[] = [];
  const { rerender } = renderHook(
    ({ occasion }: { occasion: string }) => {
      useTimeout(() => acts.push(occasion), 1000, occasion);
      useLayoutEffect(() => {
        if (occasion === 'b') jest.advanceTimersByTime(1000);
      }, [occasion]);
    },
    { initialProps: { occasion: 'a' } },
  );
  rerender({ occasion: 'b' });
  expect(acts).toEqual([]);
  jest.advanceTimersByTime(1000);
  expect(acts).toEqual(['b']);
});
