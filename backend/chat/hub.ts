/*
 * Keeps the open chat sockets and sends them frames about messages, unread totals, presence and
 * block data. A socket is admitted by its chat token and then hears about its own person, plus the
 * channels and people it has asked to watch. Posting writes to the world first and then tells both
 * members, so the totals sent already include the new message. The set of connections belongs to
 * the hub, while messages, read counts and pushes belong to the world.
 */
import { randomUUID } from 'node:crypto';
import type { WebSocket } from 'ws';
import { withAddresses } from '../http/addresses';
import type { Upgrade } from '../http/upgrades';
import { onBlockChange } from '../world/blocks';
import { interests, pick } from '../world/catalogue';
import { isHost, languagesOf, personWith, streamIdOf } from '../world/person';
import type { Person, World } from '../world/types';
import { dataOf, findChannel, peerOf, unreadTotalOf } from './channels';
import type { Channel, StoredMessage } from './state';

const TOKEN_REFUSED = 4401;

/** What it watches ends with it: after a gap the app must ask again. */
interface Connection {
  id: string;
  personId: number;
  socket: WebSocket;
  origin: string;
  channelIds: Set<string>;
  peopleIds: Set<number>;
}

export type ChatHub = ReturnType<typeof createChatHub>;

/** The chat's sockets. They only speak, and never repeat what somebody has missed. */
export function createChatHub(world: World) {
  const connections = new Set<Connection>();

  function tell(frame: object, hears: (connection: Connection) => boolean) {
    for (const connection of connections) {
      // Addresses are filled in for each connection, since two sockets may have reached the
      // backend under different origins.
      if (hears(connection)) connection.socket.send(JSON.stringify(withAddresses(frame, connection.origin)));
    }
  }
  const tellPerson = (person: Person, frame: object) => tell(frame, ({ personId }) => personId === person.id);
  const tellUnreadTotal = (person: Person) =>
    tellPerson(person, { type: 'unreadTotal', total: unreadTotalOf(world, person) });
  const isOnline = (person: Person) => [...connections].some(({ personId }) => personId === person.id);

  const userOf = (person: Person) => ({
    id: streamIdOf(person),
    name: person.name,
    username: person.name,
    image: person.profile_pic,
    online: isOnline(person),
    last_active: world.chat.lastActive.get(person.id),
    profile_id: person.id,
    is_expert: isHost(person),
    banned: person.chat.banned,
    preferred_languages: languagesOf(person),
    interests: pick(interests, person.interestIds),
    about_me: person.description,
  });

  // The order of the spreads matters: `fields` comes from the sender's app, so the stored id, text
  // and time, and the user built here, must come later to win over attached fields of the same
  // name.
  const messageOf = ({ senderId, fields, ...message }: StoredMessage) => ({
    ...fields,
    ...message,
    user: userOf(personWith(world, senderId)!),
  });

  // Call it after the set of connections has changed, because the online flag is read from that
  // set. A person with a second open socket is still shown as online when one closes.
  function announcePresence(person: Person) {
    world.chat.lastActive.set(person.id, new Date().toISOString());
    tell({ type: 'presence', user: userOf(person) }, ({ peopleIds }) => peopleIds.has(person.id));
  }

  function announceData(channel: Channel) {
    const channelId = channel.channel_id;
    tell({ type: 'channelData', channelId, data: dataOf(world, channel) }, (own) =>
      own.channelIds.has(channelId),
    );
  }

  // A block changes the data for both members, so whoever watches the channel gets it anew. Two
  // people without a conversation have nothing to announce.
  onBlockChange(world, (one, other) => {
    const channel = findChannel(world, one, other);
    if (channel) announceData(channel);
  });

  function listPushes(channel: Channel, sender: Person, message: StoredMessage) {
    const receiver = peerOf(world, channel, sender);
    const data = {
      sender: 'stream.chat',
      channel_type: 'messaging',
      channel_id: channel.channel_id,
      title: sender.name,
      body: message.text,
      sender_id: streamIdOf(sender),
      receiver_id: streamIdOf(receiver),
      message_id: message.id,
    };
    // One push for each device of the receiver, whether or not they have a socket open. A receiver
    // without devices gets none.
    for (const { personId, pushToken } of world.chat.devices) {
      if (personId === receiver.id) world.chat.pushes.push({ pushToken, data });
    }
  }

  return {
    userOf,
    messageOf,
    isOnline,
    announceData,

    admit({ token = '', origin, accept }: Upgrade) {
      accept((socket) => {
        const person = personWith(world, world.chat.tokens.get(token));
        // The socket is accepted before the token is checked, because a close code can only reach
        // the app over an established WebSocket.
        if (!person) return socket.close(TOKEN_REFUSED);
        if (world.chat.cutOff.has(person.id)) return socket.terminate();

        const connection: Connection = {
          id: randomUUID(),
          personId: person.id,
          socket,
          origin,
          channelIds: new Set(),
          peopleIds: new Set(),
        };
        connections.add(connection);
        // `delete` answers false when `drop` has already removed the connection, so the departure
        // is announced once.
        socket.on('close', () => connections.delete(connection) && announcePresence(person));
        const owner = { ...userOf(person), total_unread_count: unreadTotalOf(world, person) };
        // The connection was added above, so the owner already counts as online, and the welcome
        // goes out before any presence frame.
        tell({ type: 'welcome', connectionId: connection.id, owner }, (own) => own === connection);
        announcePresence(person);
      });
    },

    /** A request without a living connection of its own person is answered all the same, and watches nothing. */
    watch(me: Person, connectionId: unknown, other: Person, channel?: Channel) {
      // The id must belong to the asking person too, so nobody can add subscriptions to somebody
      // else's socket.
      const connection = [...connections].find(
        ({ id, personId }) => id === connectionId && personId === me.id,
      );
      connection?.peopleIds.add(other.id);
      if (channel) connection?.channelIds.add(channel.channel_id);
    },

    /** Whoever writes has read what stands above. No two messages of a channel have the same time. */
    post(
      channel: Channel,
      sender: Person,
      own: Pick<StoredMessage, 'id' | 'text' | 'fields'>,
      at = Date.now(),
    ) {
      // An empty channel gives NaN here, which becomes 0. If the last message is from millisecond
      // 1000 and this one is dated 900, it is stored as 1001, so the list stays in order of time
      // even for backdated messages.
      const lastAt = Date.parse(channel.messages.at(-1)?.created_at ?? '') || 0;
      const message = {
        ...own,
        senderId: sender.id,
        created_at: new Date(Math.max(at, lastAt + 1)).toISOString(),
      };
      // `push` returns the new length, which is exactly the sender's read count once everything up
      // to this message counts as read.
      channel.readCounts[sender.id] = channel.messages.push(message);
      for (const member of [sender, peerOf(world, channel, sender)]) {
        tellPerson(member, { type: 'message', channelId: channel.channel_id, message: messageOf(message) });
        tellUnreadTotal(member);
      }
      listPushes(channel, sender, message);
      return message;
    },

    markRead(channel: Channel, me: Person) {
      channel.readCounts[me.id] = channel.messages.length;
      tellPerson(me, { type: 'read', channelId: channel.channel_id });
      tellUnreadTotal(me);
    },

    /** Everybody's sockets, or one person's. */
    drop(only?: Person) {
      // The connection leaves the set before its socket is terminated, so the close handler stays
      // silent and presence is announced here. The person is looked up again by id, since a reset
      // replaces the world's contents before it drops the sockets.
      for (const connection of connections) {
        if (only && connection.personId !== only.id) continue;
        connections.delete(connection);
        connection.socket.terminate();
        const person = personWith(world, connection.personId);
        if (person) announcePresence(person);
      }
    },
  };
}
