import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { FlatList } from 'react-native';
import { createConversation } from '../conversation';
import { createFakeService } from '../dev/fakeService';
import { MessageBubble } from './MessageBubble';
import { MessageList } from './MessageList';

jest.mock('./MessageBubble', () => ({ MessageBubble: jest.fn(() => null) }));

async function show(unreadCount: number) {
  const service = createFakeService();
  service.store(Array.from({ length: 100 }, (_, at) => `${at}`));
  service.unreadCount = unreadCount;
  const conversation = createConversation(service.client, { channelType: 'messaging', channelId: 'ours' });
  conversation.listen();
  await conversation.refresh();
  render(createElement(MessageList, { conversation, priceMarker: null, isShown: true }));
  return service;
}

const layOut = (view: Parameters<typeof fireEvent>[0], height: number) =>
  fireEvent(view, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 390, height } } });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a new message draws its own row and no other', async () => {
  const service = await show(0);
  jest.mocked(MessageBubble).mockClear();
  await act(async () => service.say('new'));
  expect(jest.mocked(MessageBubble).mock.calls.map(([{ message }]) => message.text)).toEqual(['new']);
});

test('once the unread rows have their heights, the first of them is brought to the top', async () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation(() => {});
  await show(20);
  layOut(screen.getByTestId('messages'), 600);
  expect(scroll).not.toHaveBeenCalled();

  for (const bubble of screen.UNSAFE_getAllByType(MessageBubble)) layOut(bubble, 100);
  expect(scroll.mock.calls).toEqual([[{ offset: 1440, animated: false }]]);
});
