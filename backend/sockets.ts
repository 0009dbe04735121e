import type { WebSocket } from 'ws';
import { createChatHub } from './chat/hub';
import type { Upgrade } from './http/upgrades';
import { availabilityMessages } from './world/availability';
import { findSignIn } from './world/tokens';
import type { Person, World } from './world/types';

export interface Handshake {
  token: string | undefined;
  personId: number | undefined;
  state: 'refused' | 'open' | 'closed';
}

export type Sockets = ReturnType<typeof createSockets>;

/** The availability web socket: it only speaks, and everybody hears everything. The chat's come in here too. */
export function createSockets(world: World) {
  const open = new Set<WebSocket>();

  const sockets = {
    handshakes: [] as Handshake[],
    isRefusing: false,
    chat: createChatHub(world),

    admitToChat({ token, origin, accept, turnAway }: Upgrade) {
      if (sockets.isRefusing) return turnAway('503 Service Unavailable');
      accept((socket) => sockets.chat.accept(socket, origin, token));
    },

    admit({ token, accept, turnAway }: Upgrade) {
      const personId = findSignIn(world, 'access', token)?.personId;
      const handshake: Handshake = { token, personId, state: 'refused' };
      sockets.handshakes.push(handshake);
      if (sockets.isRefusing) return turnAway('503 Service Unavailable');
      if (personId === undefined) return turnAway('401 Unauthorized');

      accept((socket) => {
        handshake.state = 'open';
        open.add(socket);
        socket.on('close', () => {
          handshake.state = 'closed';
          open.delete(socket);
        });
      });
    },

    push(message: object | string) {
      const frame = typeof message === 'string' ? message : JSON.stringify(message);
      for (const socket of open) socket.send(frame);
    },

    /** Makes a change to a person, and tells everybody what it did to a host's availability. */
    announcing(person: Person, change: () => void) {
      const before = structuredClone(person.host);
      change();
      if (!before || !person.host) return;
      for (const message of availabilityMessages(person.id, before, person.host)) sockets.push(message);
    },

    drop() {
      for (const socket of open) socket.terminate();
      sockets.chat.drop();
    },
  };
  return sockets;
}
