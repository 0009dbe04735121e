import { act, render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { StatusAndChat } from './StatusAndChat';

test('the wait for a busy host goes down while nothing else happens', () => {
  jest.useFakeTimers();
  const busyTill = new Date(Date.now() + 5 * 60_000).toISOString();
  const host = { isBusy: true, busyTill, showChatCTA: false, showChatHint: false };
  render(createElement(StatusAndChat, { ...host, onPress() {}, onChatTooltipClose() {} }));
  expect(screen.getByText(/5 minutes$/)).toBeTruthy();

  act(() => jest.advanceTimersByTime(4 * 60_000));
  expect(screen.getByText(/1 minute$/)).toBeTruthy();
  act(() => jest.advanceTimersByTime(60_000));
  expect(screen.getByText('Busy on another call')).toBeTruthy();
  jest.useRealTimers();
});
