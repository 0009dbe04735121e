import { render, screen, within } from '@testing-library/react-native';
import { createElement, Fragment } from 'react';
import { Platform, Text } from 'react-native';
import { Modal } from './Modal';
import { TopLayer } from './TopLayer';

const tree = (open: string[]) =>
  createElement(
    Fragment,
    null,
    ['a', 'b'].map((id) => createElement(Modal, { key: id, testID: id, visible: open.includes(id) })),
    createElement(TopLayer, null, createElement(Text, null, 'Notice')),
  );

test.each(['android', 'ios'] as const)(
  'on %s it is drawn once, in the modal window that opened last, and outlives the windows',
  (os) => {
    jest.replaceProperty(Platform, 'OS', os);
    const expectNoticeIn = (id: string) =>
      expect(within(screen.getByTestId(id)).getByText('Notice')).toBe(screen.getByText('Notice'));

    render(tree(['b']));
    expectNoticeIn('b');
    screen.rerender(tree(['a', 'b']));
    expectNoticeIn('a');
    screen.rerender(tree([]));
    expect(screen.getByText('Notice')).toBeOnTheScreen();
  },
);
