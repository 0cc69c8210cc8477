import { isDeepStrictEqual } from 'node:util';
import { callLivePath } from '@/calls/callsRoutes';
import { RECONNECT_GIVE_UP_MS, RING_EVERY_MS, RING_TIMEOUT_MS } from '@/calls/rules/negotiation';
import type { Frame, Guest } from '../../live/live';
import { rings } from '../../noticeCopy';
import type { Squad } from '../../rooms/squadStore';
import type { Services } from '../../services';
import { personById } from '../people/people';
import type { toPeer } from './directMessages';

interface GroupCall {
  caller: string;
  squad: Squad | null;
  /** Whom a friend has called, and who came to the squad's call by themselves; nobody else gets in. */
  invited: readonly string[];
  /** What each of them hears until they pick up. */
  rings: Map<string, Frame>;
  /** Said no, or has been in and left. */
  done: Set<string>;
  /** When they were last there, or set out to come. */
  lastSeen: Map<string, number>;
  state: 'ringing' | 'active' | 'ended';
  /** Looks whether anybody is still there. */
  check?: NodeJS.Timeout;
}

const REMEMBERED_MS = 60_000;
const MEETING = 'call';

/** Several people in one call. They see each other in a meeting; this is about who is called, and when it is over. */
export function createGroupCalls({ db, live, notify, meetings }: Services) {
  const running = new Map<string, GroupCall>();

  const peopleOf = ({ caller, invited }: GroupCall) => [caller, ...invited];
  const has = (code: string, person: string) => {
    const call = running.get(code);
    return call !== undefined && peopleOf(call).includes(person);
  };

  meetings.serve(
    MEETING,
    (code, person) => (has(code, person) && running.get(code)!.state !== 'ended' ? { name: personById(db, person)!.username, speaks: true } : null),
    wentSilent,
  );

  function end(code: string, reason: string): void {
    const call = running.get(code);
    if (!call || call.state === 'ended') return;
    call.state = 'ended';
    setTimeout(() => running.delete(code), REMEMBERED_MS).unref();
    live.toPath(callLivePath(code), { type: 'ended', reason });
    for (const person of call.invited) live.toPerson(person, { type: 'call_cancel', code });
  }

  const waiting = ({ invited, done }: GroupCall, here: Set<string>) => invited.filter((person) => !here.has(person) && !done.has(person));

  /** Who is still there. A phone's line to the call may have dropped while it goes on in the meeting. */
  const present = (code: string) =>
    live.present(callLivePath(code)).union(new Set(meetings.present(MEETING, code))).difference(running.get(code)?.done ?? new Set());
  const isEmpty = (code: string) => present(code).size === 0;

  const open = () => [...running].filter(([code, { state }]) => state === 'ringing' || (state === 'active' && !isEmpty(code)));

  /** Their phone rings: they may still pick up. */
  const isRung = ({ rings }: GroupCall) => (person: string) => Date.parse(String(rings.get(person)?.at)) > Date.now() - RING_TIMEOUT_MS;

  /** The others have hung up or never came; a phone that only fell silent may be back in a moment. */
  function isLeftAlone(code: string): boolean {
    const call = running.get(code)!;
    const here = present(code);
    const mayReturn = (person: string) => Date.now() - (call.lastSeen.get(person) ?? 0) < RECONNECT_GIVE_UP_MS;
    const mayCome = (person: string) => !here.has(person) && !call.done.has(person) && (call.rings.has(person) ? isRung(call) : mayReturn)(person);
    return call.state === 'active' && here.size === 1 && !peopleOf(call).some(mayCome);
  }

  /** A call is over when nobody is there to talk to, once those who went have had the time to come back. */
  function watchAbsence(code: string): void {
    const call = running.get(code);
    if (!call || call.state === 'ended') return;
    clearTimeout(call.check);
    call.check = setTimeout(() => {
      const here = present(code);
      const isAlone = call.state === 'active' && here.size === 1 && !waiting(call, here).some(isRung(call));
      if (here.size === 0 || isAlone) end(code, 'hangup');
      else watchAbsence(code);
    }, RECONNECT_GIVE_UP_MS);
    call.check.unref();
  }

  /** Their line to the call or to its meeting has closed. */
  function wentSilent(code: string, person: string): void {
    running.get(code)?.lastSeen.set(person, Date.now());
    watchAbsence(code);
  }

  /** Whoever is on another call, or has only just opened the app, hears it as soon as they can. */
  function ringOn(code: string, person: string): void {
    const call = running.get(code)!;
    const again = setInterval(() => {
      if (call.state === 'ended' || call.done.has(person) || !isRung(call)(person)) return clearInterval(again);
      live.toPerson(person, call.rings.get(person)!);
    }, RING_EVERY_MS);
    again.unref();
  }

  /** Everybody hears of a call once, from a friend; whoever has missed that, also when a friend calls again. */
  function invite(code: string, from: ReturnType<typeof toPeer>, friends: readonly string[]): void {
    const call = running.get(code)!;
    call.lastSeen.set(from.id, Date.now());
    const missed = waiting(call, present(code)).filter((person) => call.rings.has(person) && !isRung(call)(person));
    const called = friends.filter((friend) => !has(code, friend) || missed.includes(friend));
    call.invited = [...new Set([...call.invited, ...called])];
    const ring = { type: 'call_ring', code, video: true, group: true, at: new Date().toISOString(), from };
    for (const person of called) {
      call.rings.set(person, ring);
      live.toPerson(person, ring);
      ringOn(code, person);
      notify(person, from.id, rings({ code, video: true, group: true }));
    }
  }

  return {
    has,
    membersOf: (code: string) => peopleOf(running.get(code)!),
    nameOf: (code: string) => running.get(code)?.squad?.name,

    /** The call that rings or goes on among just these people: they meet in one, whoever asks for it. */
    begun: (people: readonly string[]): string | undefined => open().find(([, call]) => isDeepStrictEqual(new Set(peopleOf(call)), new Set(people)))?.[0],

    invite,

    /** The call that a squad has already. Whoever joined the squad after its start gets in, too. */
    joined(squad: Squad, person: string): string | undefined {
      const [code, call] = open().find((one) => one[1].squad?.code === squad.code) ?? [];
      if (!code || !call) return undefined;
      if (!has(code, person)) call.invited = [...call.invited, person];
      return code;
    },

    start(code: string, caller: ReturnType<typeof toPeer>, friends: readonly string[], squad: Squad | null): void {
      running.set(code, { caller: caller.id, squad, invited: [], rings: new Map(), done: new Set(), lastSeen: new Map(), state: 'ringing' });
      invite(code, caller, friends);
      watchAbsence(code);
      setTimeout(() => running.get(code)?.state === 'ringing' && end(code, 'no-answer'), RING_TIMEOUT_MS).unref();
    },

    decline(code: string, person: string): void {
      const call = running.get(code)!;
      call.done.add(person);
      live.toPerson(person, { type: 'call_cancel', code });
      if (call.state === 'ringing' && waiting(call, live.present(callLivePath(code))).length === 0) end(code, 'declined');
      else if (isLeftAlone(code)) end(code, 'hangup');
    },

    ticket: (c: Parameters<typeof meetings.ticket>[0], code: string, person: string) => meetings.ticket(c, MEETING, code, person).token,

    opened({ pieces, send }: Guest): void {
      if (running.get(pieces.code!)!.state === 'ended') send({ type: 'ended' });
    },

    frame({ person, path, pieces }: Guest, { type }: Frame): void {
      const code = pieces.code!;
      const call = running.get(code)!;
      if (call.state === 'ended') return;
      if (type === 'join') {
        call.done.delete(person);
        call.rings.delete(person);
        if (person === call.caller) return;
        call.state = 'active';
        live.toPerson(person, { type: 'call_cancel', code });
      } else if (type === 'screenshot') live.toPath(path, { type }, person);
      else if (type === 'hangup') {
        call.done.add(person);
        if (isEmpty(code) || isLeftAlone(code)) end(code, 'hangup');
      }
    },

    closed: ({ pieces, person }: Guest) => wentSilent(pieces.code!, person),
  };
}
