import type { WebSocket } from 'ws';
import type { Upgrade } from './http/upgrades';
import { availabilityMessages } from './world/availability';
import { findSignIn } from './world/tokens';
import type { Person, World } from './world/types';

export type Sockets = ReturnType<typeof createSockets>;

/** The availability web socket: it only speaks, and everybody hears everything. */
export function createSockets(world: World) {
  const open = new Set<WebSocket>();

  const sockets = {
    /** Every attempt to connect, oldest first. */
    handshakes: [] as { token: string | undefined; isOpen: boolean }[],

    admit({ token, accept, turnAway }: Upgrade) {
      const handshake = { token, isOpen: false };
      sockets.handshakes.push(handshake);
      if (!findSignIn(world, 'access', token)) return turnAway('401 Unauthorized');

      accept((socket) => {
        handshake.isOpen = true;
        open.add(socket);
        socket.on('close', () => {
          handshake.isOpen = false;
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
    },
  };
  return sockets;
}
