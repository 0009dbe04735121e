import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { ThemedRatingBottomSheet } from '@/libs/app-rating';
import { appRatingTheme } from '@/ui/theme/appRatingTheme';

test('a double tap on the last star leads to the question for a review, and not past it', () => {
  jest.useFakeTimers();
  const actions = { onStoreRatingPress: jest.fn() };
  render(createElement(ThemedRatingBottomSheet, { theme: appRatingTheme, state: {}, actions }));
  const press = (role: string, name: string) => fireEvent.press(screen.getByRole(role as never, { name }));
  const wait = () => act(() => jest.advanceTimersByTime(500));

  wait();
  press('radio', '5 stars');
  press('button', 'Rate us on Google Play');
  expect(actions.onStoreRatingPress).not.toHaveBeenCalled();

  wait();
  press('button', 'Rate us on Google Play');
  expect(actions.onStoreRatingPress).toHaveBeenCalledWith(5);
});
