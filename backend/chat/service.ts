/*
 * Answers the chat's requests: one route picks an action by name, finds the person behind the chat
 * token and hands both to the action with the body. Actions on a conversation first check
 * membership, then read or change the world's channels, and leave it to the hub to tell the
 * sockets. Refusals end the request through `refuse`, so the code after one can count on its
 * condition.
 */
import { answer, createRoutes, readBody, refuse } from '../http/context';
import { personWith, personWithStreamId } from '../world/person';
import { bearerToken } from '../world/tokens';
import type { Person, World } from '../world/types';
import { channelsOf, dataOf, membersOf, peerOf, unreadCountOf, unreadTotalOf } from './channels';
import { chargeMessage } from './charging';
import type { ChatHub } from './hub';
import type { Channel, StoredMessage } from './state';

interface Asked {
  world: World;
  hub: ChatHub;
  me: Person;
  body: Record<string, any>;
}

/**
 * Searches among the person's own channels, so a conversation of others and one that doesn't exist
 * get the same 403.
 */
function ownChannel({ world, me, body }: Asked): Channel {
  const channel = channelsOf(world, me).find(({ channel_id }) => channel_id === body.channelId);
  if (!channel || body.channelType !== 'messaging') refuse(403, 'You are no member of this conversation');
  return channel;
}

/**
 * The newest `limit` messages, still oldest first. With 25 messages and a limit of 20, it gives
 * the last 20 and says that older ones exist.
 */
const pageOf = (hub: ChatHub, messages: StoredMessage[], limit: number) => ({
  messages: messages.slice(-limit).map(hub.messageOf),
  hasOlder: messages.length > limit,
});

/**
 * Subscribes and takes the snapshot without a pause between them, so no message can fall in the
 * gap.
 */
function watched({ world, hub, me, body }: Asked, channel: Channel, limit: number) {
  hub.watch(me, body.connectionId, peerOf(world, channel, me), channel);
  return {
    channelId: channel.channel_id,
    data: dataOf(world, channel),
    members: membersOf(world, channel).map(hub.userOf),
    ...pageOf(hub, channel.messages, limit),
    unreadCount: unreadCountOf(channel, me),
  };
}

/**
 * A device goes only when both person and token match; the same token under another person stays.
 */
function removeDevice({ world: { chat }, me, body }: Asked) {
  chat.devices = chat.devices.filter(
    ({ personId, pushToken }) => personId !== me.id || pushToken !== body.pushToken,
  );
}

const lastTimeOf = ({ messages }: Channel) => messages.at(-1)?.created_at ?? '';

const actions: Record<string, (asked: Asked) => unknown> = {
  'add-device'(asked) {
    // Removing first keeps a repeated registration from listing the device twice, which would
    // double its pushes.
    removeDevice(asked);
    asked.world.chat.devices.push({ personId: asked.me.id, pushToken: String(asked.body.pushToken) });
  },
  'remove-device': removeDevice,

  unread: ({ world, me }) => unreadTotalOf(world, me),

  list(asked) {
    const { channelIds, offset, limit } = asked.body;
    // `channelsOf` gives a new array, so sorting leaves the world's own order alone. Times are ISO
    // strings in UTC, which sort as text just as they do in time. A page holds at most 30
    // conversations, each with its last message.
    return channelsOf(asked.world, asked.me)
      .filter(({ channel_id, messages }) => channelIds.includes(channel_id) && messages.length > 0)
      .sort((a, b) => lastTimeOf(b).localeCompare(lastTimeOf(a)))
      .slice(offset, offset + Math.min(limit, 30))
      .map((channel) => watched(asked, channel, 1));
  },

  // An unknown id is no error: nothing is watched and the result is undefined.
  user({ world, hub, me, body }) {
    const other = personWithStreamId(world, body.id);
    if (other) hub.watch(me, body.connectionId, other);
    return other && hub.userOf(other);
  },

  watch: (asked) => watched(asked, ownChannel(asked), asked.body.limit),

  older(asked) {
    const { messages } = ownChannel(asked);
    // The named message itself is left out. If it is at index 6 and the limit is 4, the answer
    // holds indexes 2 to 5, and hasOlder is true.
    const end = messages.findIndex(({ id }) => id === asked.body.beforeId);
    if (end < 0) refuse(404, 'No such message');
    return pageOf(asked.hub, messages.slice(0, end), asked.body.limit);
  },

  // Picks by time, not by text: the last messages up to and including `until`, newest first.
  search: (asked) =>
    ownChannel(asked)
      .messages.filter(({ created_at }) => created_at <= asked.body.until)
      .slice(-asked.body.limit)
      .reverse()
      .map(asked.hub.messageOf),

  send(asked) {
    const { world, hub, me, body } = asked;
    const channel = ownChannel(asked);
    const { id, text, ...fields } = body.message ?? {};
    if (typeof id !== 'string' || typeof text !== 'string' || !id || !text)
      refuse(400, 'A message needs id and text');

    // This check comes before the ban, the block and the charge, so an app that repeats a request
    // after a lost answer gets its message back and pays nothing more, even if it could no longer
    // write now.
    const stored = channel.messages.find((message) => message.id === id);
    if (stored && stored.senderId !== me.id) refuse(409, 'This id is taken');
    if (stored) return hub.messageOf(stored);

    if (me.chat.banned || dataOf(world, channel).frozen) refuse(403, 'You cannot write here');
    // Charging follows every other refusal, so a refused message costs nothing. Compare with null,
    // not for falsiness: 0 is a valid result, for a free message or a host.
    const paid = chargeMessage(me);
    if (paid === null) refuse(402, 'Not enough coins');
    channel.coins += paid;
    return hub.messageOf(hub.post(channel, me, { id, text, fields }));
  },

  read: (asked) => asked.hub.markRead(ownChannel(asked), asked.me),

  update(asked) {
    const channel = ownChannel(asked);
    const count = asked.body.fields?.expert_consecutive_msg_count;
    if (!Number.isInteger(count)) refuse(400, 'Only the count of consecutive messages can be set');
    channel.expert_consecutive_msg_count = count;
    asked.hub.announceData(channel);
  },
};

/** Stands in for the hosted chat service, for the browser half of platform/kits/chatService. It takes chat tokens only. */
export const chatService = createRoutes().post('/local-chat/:action', async (c) => {
  const { world, chatHub: hub } = c.var;
  const name = c.req.param('action');
  // Looks at own keys only, so a name such as "toString", which objects inherit, is answered as
  // not found instead of being called.
  if (!Object.hasOwn(actions, name)) return c.notFound();
  const me = personWith(world, world.chat.tokens.get(bearerToken(c.req.header('Authorization')) ?? ''));
  if (!me) refuse(401, 'The chat token is invalid or expired');
  // The body is awaited before the action starts. The actions themselves run without waiting, so
  // two requests can't mix between checking a balance and storing the message.
  return answer(c, { result: actions[name]!({ world, hub, me, body: await readBody(c) }) });
});
