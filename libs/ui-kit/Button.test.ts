import { fireEvent, render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { Button, type ButtonProps } from './Button';

const theme = { colors: { base: { white: 'white' }, whiteOpacity: { bordersAndButtons: 'grey' } } };

test.each<[ButtonProps, object]>([
  [{ theme }, { backgroundColor: 'white', height: 48 }],
  [{ theme, disabled: true }, { backgroundColor: 'grey' }],
  [{ theme, disabled: true, backgroundColor: 'red' }, { backgroundColor: 'red' }],
  [
    { backgroundColor: 'red', buttonHeight: 40, buttonStyle: { backgroundColor: 'blue', height: 30 } },
    { backgroundColor: 'blue', height: 30 },
  ],
])('fill and height, case %#', (props, expected) => {
  render(createElement(Button, { title: 'Go', ...props }));
  expect(screen.getByRole('button')).toHaveStyle(expected);
});

test.each<[ButtonProps, object]>([
  [{ typography: { label1P: { fontSize: 17, fontFamily: 'Other' } } }, { fontSize: 17 }],
  [{ labelStyle: { color: 'red' } }, { color: 'red' }],
  [{ labelStyle: { color: 'red' }, labelColor: 'blue' }, { color: 'blue' }],
])('label, case %#', (props, expected) => {
  render(createElement(Button, { title: 'Go', ...props }));
  expect(screen.getByText('Go')).toHaveStyle({ ...expected, fontFamily: 'Poppins_600SemiBold' });
});

test('a busy button keeps its name, shows no label and takes no taps', () => {
  const onPress = jest.fn();
  render(createElement(Button, { title: 'Go', loading: true, onPress }));
  fireEvent.press(screen.getByRole('button', { name: 'Go', busy: true }));
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.queryByText('Go')).toBeNull();
});
