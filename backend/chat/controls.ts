import { randomUUID } from 'node:crypto';
import type { Who } from '../world/cast';
import { streamIdOf } from '../world/person';
import type { Person, World } from '../world/types';
import { channelBetween, findChannel, unreadCountOf } from './channels';
import type { ChatHub } from './hub';

export function createChatControls(world: World, hub: ChatHub, person: (who: Who) => Person) {
  return {
    /** Writes in somebody's name, free of charge, now or at an earlier time. Gives the channel's id, also without texts. */
    say: (from: Who, to: Who, texts: string | string[] = [], { at }: { at?: string | number } = {}) => {
      const [sender, receiver] = [person(from), person(to)];
      const channel = channelBetween(world, sender, receiver);
      const fields = {
        receiverId: streamIdOf(receiver),
        userData: { preferredLanguages: hub.userOf(sender).preferred_languages },
      };
      for (const text of [texts].flat()) {
        hub.post(channel, sender, { id: randomUUID(), text, fields }, new Date(at ?? Date.now()).getTime());
      }
      return channel.channel_id;
    },

    /** A conversation as the first of the two has it. */
    chatBetween: (one: Who, other: Who) => {
      const channel = findChannel(world, person(one), person(other));
      return (
        channel && {
          ...channel,
          unreadCount: unreadCountOf(channel, person(one)),
          messages: channel.messages.map(hub.messageOf),
        }
      );
    },

    isInChat: (who: Who) => hub.isOnline(person(who)),

    /** Drops the person's chat sockets and turns new ones away, until it is called with false. Requests still pass. */
    cutChat: (who: Who, isCut = true) => {
      world.chat.cutOff[isCut ? 'add' : 'delete'](person(who).id);
      if (isCut) hub.drop(person(who));
    },

    /** Open sockets stay open. */
    expireChatToken: (who: Who) => {
      for (const [token, id] of world.chat.tokens) if (id === person(who).id) world.chat.tokens.delete(token);
    },

    chatDevices: (who: Who) =>
      world.chat.devices
        .filter(({ personId }) => personId === person(who).id)
        .map(({ pushToken }) => pushToken),

    /** The data of the pushes that this device hasn't been handed yet. */
    takeChatPushes: (pushToken: string) => {
      const own = world.chat.pushes.filter((push) => push.pushToken === pushToken);
      world.chat.pushes = world.chat.pushes.filter((push) => !own.includes(push));
      return own.map(({ data }) => data);
    },
  };
}
