import { render, screen } from '@testing-library/react-native';
import { createElement, Fragment, type ComponentProps } from 'react';
import { Text } from 'react-native';
import { AboveKeyboard } from './AboveKeyboard';
import { KeyboardKit } from './KeyboardKit';

jest.unmock('./KeyboardKit.native');

test('brings the keyboard kit before its fields, also where React Native’s own view makes room', () => {
  const room = { enabled: true, usesBuiltInView: true } as ComponentProps<typeof AboveKeyboard>;
  const form = createElement(AboveKeyboard, room, createElement(Text, null, 'Form'));
  render(createElement(Fragment, null, createElement(KeyboardKit), form));
  expect(JSON.stringify(screen.toJSON())).toMatch(/KeyboardProvider.*Form/);
});
