import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type WebSocket } from 'ws';
import { bearerToken } from '../world/tokens';

/** Somebody asks for a web socket. */
export interface Upgrade {
  token: string | undefined;
  /** The address by which they reach us. */
  origin: string;
  accept: (onOpen: (socket: WebSocket) => void) => void;
  turnAway: (status: string) => void;
}

/** Phones send a header. Browsers can't, and offer the sub-protocols "bearer" and the token instead. */
const tokenOf = ({ headers }: IncomingMessage) =>
  bearerToken(headers.authorization) ?? headers['sec-websocket-protocol']?.match(/^bearer, *(\S+)$/)?.[1];

/** The server's "upgrade" listener: it hands each request to whoever admits to its path. */
export function routeUpgrades(byPath: Record<`/${string}`, (upgrade: Upgrade) => void>) {
  const paths = new Map(Object.entries(byPath));
  const server = new WebSocketServer({
    noServer: true,
    handleProtocols: (offered) => offered.has('bearer') && 'bearer',
  });

  return (request: IncomingMessage, connection: Duplex, head: Buffer) => {
    connection.on('error', () => connection.destroy());
    const turnAway = (status: string) =>
      void connection.end(`HTTP/1.1 ${status}\r\nConnection: close\r\n\r\n`);
    const admit = paths.get(request.url ?? '');
    if (!admit) return turnAway('404 Not Found');

    admit({
      token: tokenOf(request),
      origin: `http://${request.headers.host}`,
      accept: (onOpen) =>
        server.handleUpgrade(request, connection, head, (socket) => {
          socket.on('error', () => socket.terminate());
          onOpen(socket);
        }),
      turnAway,
    });
  };
}
