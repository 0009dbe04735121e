import { render } from '@testing-library/react-native';
import { createElement } from 'react';
import { recorder } from '@/platform/dev/recorder';
import { ScreenCapturePrevent } from './ScreenCapturePrevent';

jest.useFakeTimers();

const guard = () => render(createElement(ScreenCapturePrevent));
const requests = () => recorder.calls.map(({ name }) => name);

test('capture is allowed again only when the last guard has gone', () => {
  const [home, incomingCall] = [guard(), guard()];
  jest.advanceTimersByTime(20);
  incomingCall.unmount();
  expect(requests().at(-1)).toBe('screen.preventCapture');
  home.unmount();
  expect(requests().at(-1)).toBe('screen.allowCapture');
});

test('a guard that goes within 20 ms never blocks', () => {
  const passing = guard();
  jest.advanceTimersByTime(19);
  passing.unmount();
  jest.runAllTimers();
  expect(requests()).toEqual(['screen.allowCapture']);
});
