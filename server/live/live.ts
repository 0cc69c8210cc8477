import type { IncomingMessage, Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Accounts } from '../auth/accounts';
import { isLoopback } from '../loopback';

export interface Frame {
  type: string;
  [field: string]: unknown;
}

/** One open connection of a person. */
export interface Guest {
  person: string;
  path: string;
  /** The named pieces of the path. */
  pieces: Record<string, string>;
  send: (frame: Frame) => void;
  close: (code?: number, reason?: string) => void;
}

interface LiveHandlers {
  /** Whoever is not expected gets no socket at all. A phone takes that for a failure, and asks what became of the room. */
  expects?: (visitor: Pick<Guest, 'person' | 'path' | 'pieces'>) => boolean;
  /** Answers false when this person has no business there. */
  admits?: (guest: Guest) => boolean;
  opened?: (guest: Guest) => void;
  frame?: (guest: Guest, frame: Frame) => void;
  closed?: (guest: Guest) => void;
}

/** Whoever leaves two of these unanswered has lost the line, though nobody hung up. */
export const PULSE = { everyMs: 4000 };

function keepPulse(socket: WebSocket, mayStay = () => true): void {
  let unanswered = 0;
  const pulse = setInterval(() => {
    if (!mayStay()) socket.close(4401, 'signed out');
    else if (unanswered++ < 2) socket.ping();
    else socket.terminate();
  }, PULSE.everyMs).unref();
  socket.on('pong', () => (unanswered = 0));
  socket.on('close', () => clearInterval(pulse));
}

const INBOX = '/live/inbox';
const PROTOCOL = 'bearer';

/** A token comes as `?token=` or, out of the address, as the protocols `bearer, <token>`. */
function tokenOf(request: IncomingMessage, query: URLSearchParams): string | undefined {
  const [protocol, token] = (request.headers['sec-websocket-protocol'] ?? '').split(',').map((text) => text.trim());
  return protocol === PROTOCOL ? token : (query.get('token') ?? undefined);
}

export function createLive(accounts: Accounts, log: (line: string) => void) {
  const sockets = new WebSocketServer({
    noServer: true,
    maxPayload: 256 * 1024,
    handleProtocols: () => PROTOCOL,
    // A full table's squads take a fifth of their size. What runs 20 times a second is smaller, and stays as it is.
    perMessageDeflate: { threshold: 8 * 1024, serverNoContextTakeover: true, clientNoContextTakeover: true },
  });
  const paths: { test: RegExp; handlers: LiveHandlers }[] = [];
  const guests = new Map<Guest, WebSocket>();
  /** Connections that speak another language, by path. */
  const strangerPaths = new Map<string, (socket: WebSocket, query: URLSearchParams) => void>();
  const strangers = new Set<WebSocket>();
  const everybody = () => [...guests.values(), ...strangers];

  function enter(socket: WebSocket, guest: Guest, sessionId: string, handlers: LiveHandlers): void {
    /** What one person sends must not end the server for everybody. */
    const safely = (work: () => void) => {
      try {
        work();
      } catch (error) {
        log(`500 socket ${guest.path}: ${(error as Error).stack}`);
      }
    };
    guests.set(guest, socket);
    keepPulse(socket, () => accounts.isOpen(sessionId));
    socket.on('message', (data) => {
      let frame: Frame;
      try {
        frame = JSON.parse((data as Buffer).toString());
      } catch {
        return;
      }
      if (frame?.type === 'ping') guest.send({ type: 'pong' });
      else if (typeof frame?.type === 'string') safely(() => handlers.frame?.(guest, frame));
    });
    socket.on('error', () => socket.terminate());
    socket.on('close', () => {
      guests.delete(guest);
      safely(() => handlers.closed?.(guest));
    });
    safely(() => handlers.opened?.(guest));
  }

  function upgrade(request: IncomingMessage, stream: Duplex, head: Buffer): void {
    const refuse = (status: string) => stream.end(`HTTP/1.1 ${status}\r\nConnection: close\r\nContent-Length: 0\r\n\r\n`);
    // Nobody else listens yet, and a phone may hang up in the middle of it.
    stream.on('error', () => stream.destroy());
    const address = URL.parse(request.url ?? '/', 'http://localhost');
    if (!address) return void refuse('400 Bad Request');
    const { pathname, searchParams } = address;
    if (request.headers.origin && !isLoopback(request.headers.origin)) return void refuse('403 Forbidden');
    const takeStranger = strangerPaths.get(pathname);
    if (takeStranger) {
      return sockets.handleUpgrade(request, stream, head, (socket) => {
        strangers.add(socket);
        keepPulse(socket);
        socket.on('error', () => socket.terminate());
        socket.on('close', () => strangers.delete(socket));
        takeStranger(socket, searchParams);
      });
    }
    const found = paths.find(({ test }) => test.test(pathname));
    if (!found) {
      log(`404 socket ${pathname}: nothing answers here`);
      return void refuse('404 Not Found');
    }
    const bearer = accounts.bearer(tokenOf(request, searchParams));
    if (!bearer) return void refuse('401 Unauthorized');
    const person = bearer.id;
    const pieces = { ...found.test.exec(pathname)!.groups };
    const isWelcome = (ask?: () => boolean) => {
      try {
        return ask?.() !== false;
      } catch (error) {
        log(`500 socket ${pathname}: ${(error as Error).stack}`);
        return false;
      }
    };
    const { expects, admits } = found.handlers;
    if (!isWelcome(expects && (() => expects({ person, path: pathname, pieces })))) return void refuse('403 Forbidden');
    sockets.handleUpgrade(request, stream, head, (socket) => {
      const guest: Guest = {
        person,
        path: pathname,
        pieces,
        send: (frame) => socket.send(JSON.stringify(frame)),
        close: (code, reason) => socket.close(code, reason),
      };
      if (!isWelcome(admits && (() => admits(guest)))) return socket.close(4403, 'not allowed');
      enter(socket, guest, bearer.sessionId, found.handlers);
    });
  }

  const publish = (frame: Frame, wanted: (guest: Guest) => boolean) => {
    for (const guest of guests.keys()) if (wanted(guest)) guest.send(frame);
  };

  return {
    attach: (server: Server) => server.on('upgrade', upgrade),

    /** Answers a path such as `/live/channels/:id`. */
    serve(pattern: string, handlers: LiveHandlers): void {
      const test = new RegExp(`^${pattern.replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`);
      paths.push({ test, handlers });
    },

    /** Leaves a path to somebody who checks by himself who comes, and reads what they say. */
    serveStrangers: (path: string, take: (socket: WebSocket, query: URLSearchParams) => void) => void strangerPaths.set(path, take),

    /** To all phones and tabs of a person. */
    toPerson: (person: string, frame: Frame) => publish(frame, (guest) => guest.person === person && guest.path === INBOX),

    /** To everybody on a path, such as one channel. */
    toPath: (path: string, frame: Frame, except?: string) =>
      publish(frame, (guest) => guest.path === path && guest.person !== except),

    /** To everybody on a path, as each may see it. */
    toEach(path: string, frameFor: (person: string) => Frame): void {
      for (const guest of guests.keys()) if (guest.path === path) guest.send(frameFor(guest.person));
    },

    /** Everybody who is on a path, once each. */
    present: (path: string) => new Set([...guests.keys()].filter((guest) => guest.path === path).map(({ person }) => person)),

    /** Shows somebody out who has no business on the path any more. */
    expel(path: string, person: string): void {
      for (const guest of guests.keys()) if (guest.path === path && guest.person === person) guest.close(4403, 'not allowed');
    },

    /** As a lost network does it: no goodbye. */
    drop(): void {
      for (const socket of everybody()) socket.terminate();
    },

    /** Drops everybody and waits until their handlers have heard of it. */
    async close(): Promise<void> {
      const ends = everybody().map((socket) => new Promise((resolve) => socket.once('close', resolve)));
      this.drop();
      await Promise.all(ends);
    },
  };
}

export type Live = ReturnType<typeof createLive>;
