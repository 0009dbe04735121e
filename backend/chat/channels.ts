/*
 * Finds or creates two-person conversations and works out what the chat reports about them. The
 * conversations live in world.chat.channels, and nothing is cached: members, block data and unread
 * counts are computed afresh at each call, so a change to the world shows at once. The totals
 * build on the per-channel functions, which in turn rely on memberIds holding two ids.
 */
import { blockedStatus } from '../world/blocks';
import { personWith } from '../world/person';
import type { Person, World } from '../world/types';
import type { Channel } from './state';

export const membersOf = (world: World, { memberIds }: Channel) =>
  memberIds.map((id) => personWith(world, id)!);

/**
 * Compares objects, not ids, so `me` has to be the very object that the world holds; a copy would
 * match neither member.
 */
export const peerOf = (world: World, channel: Channel, me: Person) =>
  membersOf(world, channel).find((member) => member !== me)!;

export const channelsOf = (world: World, me: Person) =>
  world.chat.channels.filter(({ memberIds }) => memberIds.includes(me.id));

export const findChannel = (world: World, one: Person, other: Person) =>
  channelsOf(world, one).find(({ memberIds }) => memberIds.includes(other.id));

/** Makes the conversation if there is none. */
export function channelBetween(world: World, one: Person, other: Person): Channel {
  // Looks first, in either order of the two, so a second call returns the same channel with its
  // messages. The user ids are sorted by number for the same reason: 12 and 7 give chat-7-12
  // whoever comes first.
  const found = findChannel(world, one, other);
  if (found) return found;
  const channel: Channel = {
    id: 40_001 + world.chat.channels.length,
    channel_id: `chat-${[one.user_id, other.user_id].sort((a, b) => a - b).join('-')}`,
    memberIds: [one.id, other.id],
    messages: [],
    coins: 0,
    readCounts: {},
  };
  world.chat.channels.push(channel);
  return channel;
}

export function dataOf(world: World, channel: Channel) {
  // Each member's status towards the other; -1 means no block, and one other value on either side
  // freezes the channel for both.
  const statuses = membersOf(world, channel).map(
    (member) => [member.user_id, blockedStatus(world, member, peerOf(world, channel, member))] as const,
  );
  return {
    expert_consecutive_msg_count: channel.expert_consecutive_msg_count,
    blocked_status: Object.fromEntries(statuses),
    frozen: statuses.some(([, status]) => status !== -1),
  };
}

/**
 * With five messages and a read count of 3, the last two are looked at, and one's own among them
 * is left out. A member without a count yet starts from the first message.
 */
export const unreadCountOf = ({ messages, readCounts }: Channel, me: Person) =>
  messages.slice(readCounts[me.id]).filter(({ senderId }) => senderId !== me.id).length;

export const unreadTotalOf = (world: World, me: Person) =>
  channelsOf(world, me).reduce((total, channel) => total + unreadCountOf(channel, me), 0);
