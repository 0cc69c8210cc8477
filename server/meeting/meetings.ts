import type { Context, Hono } from 'hono';
import type { WebSocket } from 'ws';
import { HOUR_MS } from '@/core/time';
import type { Live } from '../live/live';
import type { Tools } from './forwarding';
import { type Admits, checkRoom, enterRoom, type Room } from './room';
import { countRounds } from './rounds';
import { readTicket, signTicket } from './tokens';

interface MeetingsOptions {
  app: Hono<any>;
  live: Live;
  log: (line: string) => void;
  atClose: (work: () => void) => void;
}

/** For joining and coming back; whoever stays is sent a new one in time. */
const TICKET_MS = HOUR_MS / 4;
const CHECK_MS = 300;

/** Hears of everybody who is out of a room, for good or to come back. */
type Left = (id: string, person: string) => void;

export type Meetings = ReturnType<typeof createMeetings>;

/**
 * Rooms in which many people see and hear each other. They speak the signalling of LiveKit, so that phones use its
 * client; the server passes on what each of them sends.
 */
export function createMeetings({ app, live, log, atClose }: MeetingsOptions) {
  const kinds = new Map<string, { admits: Admits; left?: Left }>();
  const rooms = new Map<string, Room>();
  let tools: Promise<Tools> | null = null;

  const loadTools = () =>
    (tools ??= Promise.all([import('@livekit/protocol'), import('werift')]).then(([lk, rtc]) => {
      countRounds(rtc);
      return { lk, rtc };
    }));
  const nameOf = (kind: string, id: string) => `${kind}/${id}`;
  const kindOf = (room: string) => {
    const at = room.indexOf('/');
    return { ...kinds.get(room.slice(0, at)), id: room.slice(at + 1) };
  };
  const rightOf = (room: string, person: string) => {
    const { admits, id } = kindOf(room);
    return admits?.(id, person) ?? null;
  };
  const tellLeft = (room: string, person: string) => {
    const kind = kindOf(room);
    kind.left?.(kind.id, person);
  };

  async function join(socket: WebSocket, query: URLSearchParams): Promise<void> {
    const ticket = readTicket(query.get('access_token'), Date.now());
    if (!ticket || !rightOf(ticket.room, ticket.person)) return socket.close(4401, 'not allowed');
    const { room: name, person } = ticket;
    const loaded = await loadTools();
    // They may have hung up meanwhile.
    if (socket.readyState !== socket.OPEN) return;
    const room: Room = rooms.get(name) ?? { people: new Map(), rightOf: (one) => rightOf(name, one), left: (one) => tellLeft(name, one), log, tools: loaded };
    rooms.set(name, room);
    const renew = () => signTicket(ticket, Date.now() + TICKET_MS);
    enterRoom(room, socket, { person, resumes: query.get('reconnect') === '1', renew });
  }

  live.serveStrangers('/rtc', (socket, query) => {
    join(socket, query).catch((error: Error) => {
      log(`500 meeting: ${error.stack}`);
      socket.close(1011);
    });
  });
  // Phones ask here why they didn't get in.
  app.get('/rtc/validate', (c) => {
    const ticket = readTicket(c.req.query('access_token') ?? null, Date.now());
    return ticket && rightOf(ticket.room, ticket.person) ? c.text('success') : c.text('no permission to join', 401);
  });

  const timer = setInterval(() => {
    for (const [name, room] of rooms) {
      checkRoom(room);
      if (room.people.size === 0) rooms.delete(name);
    }
  }, CHECK_MS).unref();
  atClose(() => {
    clearInterval(timer);
    for (const { people } of rooms.values()) for (const one of people.values()) one.leave();
  });
  return {
    serve: (kind: string, admits: Admits, left?: Left) => void kinds.set(kind, { admits, left }),

    /** Lets somebody in, for a while. */
    ticket(c: Context, kind: string, id: string, person: string): { url: string; token: string } {
      const url = new URL(c.req.url).origin.replace(/^http/, 'ws');
      return { url, token: signTicket({ room: nameOf(kind, id), person, url }, Date.now() + TICKET_MS) };
    },

    /** Shows out somebody who has lost their place in a room that goes on. */
    expel: (kind: string, id: string, person: string) => rooms.get(nameOf(kind, id))?.people.get(person)?.expel(),

    present: (kind: string, id: string): string[] => [...(rooms.get(nameOf(kind, id))?.people.keys() ?? [])],
  };
}
