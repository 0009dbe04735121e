import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type WebSocket } from 'ws';
import { createChatHub } from './chat/hub';
import { availabilityMessages } from './world/availability';
import { bearerToken, findSignIn } from './world/tokens';
import type { Person, World } from './world/types';

export interface Handshake {
  token: string | undefined;
  personId: number | undefined;
  state: 'refused' | 'open' | 'closed';
}

export type Sockets = ReturnType<typeof createSockets>;

/** The availability web socket: it only speaks, and everybody hears everything. The chat's come in here too. */
export function createSockets(world: World) {
  const server = new WebSocketServer({
    noServer: true,
    handleProtocols: (offered) => offered.has('bearer') && 'bearer',
  });
  const open = new Set<WebSocket>();

  const sockets = {
    handshakes: [] as Handshake[],
    isRefusing: false,
    chat: createChatHub(world),

    upgrade(request: IncomingMessage, connection: Duplex, head: Buffer) {
      connection.on('error', () => connection.destroy());
      const turnAway = (status: string) => connection.end(`HTTP/1.1 ${status}\r\nConnection: close\r\n\r\n`);
      if (request.url === '/ws/chat') {
        if (sockets.isRefusing) return void turnAway('503 Service Unavailable');
        return server.handleUpgrade(request, connection, head, (socket) =>
          sockets.chat.accept(socket, request, tokenOf(request)),
        );
      }
      if (request.url !== '/ws/expert_availability') return void turnAway('404 Not Found');

      const token = tokenOf(request);
      const personId = findSignIn(world, 'access', token)?.personId;
      const handshake: Handshake = { token, personId, state: 'refused' };
      sockets.handshakes.push(handshake);
      if (sockets.isRefusing) return void turnAway('503 Service Unavailable');
      if (personId === undefined) return void turnAway('401 Unauthorized');

      server.handleUpgrade(request, connection, head, (socket) => {
        handshake.state = 'open';
        open.add(socket);
        socket.on('error', () => socket.terminate());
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

/** Phones send a header. Browsers can't, and offer the sub-protocols "bearer" and the token instead. */
export function tokenOf({ headers }: IncomingMessage) {
  return (
    bearerToken(headers.authorization) ?? headers['sec-websocket-protocol']?.match(/^bearer, *(\S+)$/)?.[1]
  );
}
