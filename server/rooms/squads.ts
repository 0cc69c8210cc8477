import { randomInt, randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { callLivePath } from '@/calls/callsRoutes';
import { findBannedTerms } from '@/core/bannedTerms';
import { objectOf } from '@/core/records/readers';
import { cleanLine } from '@/games/rooms/fields';
import { pickById, pickForActivity } from '@/games/squad/squadPicks';
import { squadGamePath, squadJoinPath, squadLeavePath, squadLivePath, squadPath, squadsPath } from '@/games/squad/squadRoutes';
import { isSquadCode, isSquadGame, type SquadMemberRoom, votesAfter } from '@/games/squad/squadView';
import { sql } from '../database';
import { readInput } from '../input';
import type { Frame, Guest } from '../live/live';
import { notFound, notYours, Refusal } from '../refusal';
import { asker, type Env, type Services } from '../services';
import { titleOf } from './games';
import type { Host } from './host';
import { answerInvites, forgetAnswers, type Invites } from './invites';
import { playerOf } from './playerOf';
import { isPlaying, knows, newCode, PACE, type Person, personIn, type Room, seatOf } from './room';
import { chatVerbs } from './roomChat';
import { loadRoom } from './roomStore';
import names from './squadNames.json';
import { expiresAt, loadSquad, quietSquads, removeSquad, saveSquad, type Squad, SQUAD_MAX, SQUAD_TABLES, squadDoor, squadFrom, squadFromCall, squadOf } from './squadStore';

const SWEEP_MS = 30_000;
/** Friends who start the same game so shortly one after the other meant the same one. */
const SAME_MOMENT_MS = 4000;
const oneOf = (words: readonly string[]) => words[randomInt(words.length)]!;
const newName = () => `${oneOf(names.first)} ${oneOf(names.second)} ${randomInt(2, 100)}`;

type Activity = NonNullable<Squad['activity']>;

/** Once a match has begun, whoever has no seat in it only watches. */
const playsIn = (room: Room, person: string): boolean =>
  room.status === 'open' || ((!isPlaying(room) && room.placed) || room.seats).some(({ id }) => id === person);

function answered(activity: Activity, person: string, joins: boolean): Activity {
  const [joined, passed] = [activity.joined, activity.passed].map((ids) => ids.filter((other) => other !== person)) as [string[], string[]];
  (joins ? joined : passed).push(person);
  return { ...activity, joined, passed };
}

/** Whoever has played and comes back to watch has still played. */
const arrived = (activity: Activity, room: Room, person: string): Activity =>
  activity.joined.includes(person) ? activity : answered(activity, person, playsIn(room, person));

/** What others wished for still waits its turn. */
function stillWished({ votes }: Squad, { game, mode }: Activity): Squad['votes'] {
  const granted = pickForActivity(game, mode)?.id;
  return Object.fromEntries(Object.entries(votes).filter(([pick]) => pick !== granted));
}

/** Friends who stay together from game to game. What it returns hears of every change to a room. */
export function squads({ app, db, live, atClose }: Services, host: Host, { call: invite }: Invites): (room: Room, before: Room) => void {
  db.tables(SQUAD_TABLES);
  const guests = new Set<Guest>();
  /** The game room that somebody looks at. */
  const whereabouts = new Map<string, SquadMemberRoom>();
  const awaySince = new Map<string, number>();

  const isHere = (code: string, person: string) => [...guests].some((guest) => guest.path === squadLivePath(code) && guest.person === person);
  const tell = (code: string, frame: Frame, person?: string) => {
    for (const guest of guests) if (guest.path === squadLivePath(code) && (!person || guest.person === person)) guest.send(frame);
  };

  /** Whoever is `coming` is here, though their line opens a moment later. */
  function viewOf(squad: Squad, coming?: string) {
    const { code, name, hostId, members, activity, votes } = squad;
    const roomOf = (id: string) => (isHere(code, id) ? (whereabouts.get(id) ?? null) : null);
    return {
      code,
      name,
      hostId,
      max: SQUAD_MAX,
      members: members.map((member) => ({
        id: member.id,
        name: member.name,
        avatarUrl: member.avatar,
        isHost: member.id === hostId,
        presence: roomOf(member.id) ? 'in-game' : member.id === coming || isHere(code, member.id) ? 'online' : 'away',
        room: roomOf(member.id),
      })),
      activity: activity && { ...activity, playing: members.filter(({ id }) => roomOf(id)?.code === activity.code).map(({ id }) => id) },
      expiresAt: expiresAt(squad),
      votes,
    };
  }

  function change(squad: Squad, changes: Partial<Squad>, coming?: string): Squad {
    const next = { ...squad, ...changes, touched: Date.now() };
    saveSquad(db, next);
    tell(next.code, { type: 'state', state: viewOf(next, coming) });
    return next;
  }

  /** `why` is what their phones hear before the door closes. */
  function without(squad: Squad, person: string, why: 'left' | 'kicked'): void {
    const { code, hostId } = squad;
    const members = squad.members.filter(({ id }) => id !== person);
    tell(code, { type: why }, person);
    forgetAnswers(db, code, person);
    if (members.length === 0) removeSquad(db, code);
    else {
      const host = person === hostId ? (members.find(({ id }) => isHere(code, id)) ?? members[0]!).id : hostId;
      change(squad, { members, hostId: host, activity: upToDate({ ...squad, members }), votes: votesAfter(squad.votes, person, null) });
      if (host !== hostId) tell(code, { type: 'host', hostId: host });
    }
    live.expel(squadLivePath(code), person);
  }

  function leaveOther(person: string, code: string): void {
    const old = squadOf(db, person);
    if (old && old.code !== code) without(old, person, 'left');
  }

  function enter(squad: Squad, person: Person): Squad {
    if (squad.members.some(({ id }) => id === person.id)) return squad;
    if (squad.members.length >= SQUAD_MAX) throw new Refusal(409, 'full', 'This squad is full.');
    leaveOther(person.id, squad.code);
    answerInvites(db, squad.code, person.id);
    const { activity } = squad;
    const room = activity && loadRoom(db, activity.code)?.room;
    const came = room && knows(room, person.id) ? arrived(activity, room, person.id) : activity;
    return change(squad, { members: [...squad.members, person], activity: came }, person.id);
  }

  function find(c: Context<Env>): Squad {
    const code = c.req.param('code')!.toUpperCase();
    const squad = loadSquad(db, code);
    if (squad) return squad;
    const room = loadRoom(db, code)?.room;
    // Both codes look alike, and friends say only the code.
    if (isSquadGame(room?.game) && !room.solo && room.status !== 'expired') {
      throw new Refusal(404, 'room_code', `That is a room’s code, not a squad’s. Join it from ${titleOf(room.game, room.settings).title}.`);
    }
    throw notFound('That squad');
  }

  /** A room that this person may bring the squad to. */
  function openRoom(game: unknown, code: unknown, person: string): Room | null {
    const room = isSquadGame(game) && typeof code === 'string' ? loadRoom(db, code)?.room : undefined;
    return room && room.game === game && !room.solo && knows(room, person) ? room : null;
  }

  const shown = ({ game, code, settings }: Room): SquadMemberRoom => {
    const { title, emoji } = titleOf(game, settings);
    return { game: game as SquadMemberRoom['game'], code, title, emoji };
  };
  const gameOf = (room: Room) => ({ ...shown(room), mode: typeof room.settings.mode === 'string' ? room.settings.mode : '' });

  /** Whoever stays on a result hears that others pick the next game, and finds the way to them. */
  function tellTable({ game, code, status }: Room, squad: Squad, person: string): void {
    const place = status === 'ended' && squadFrom(db, code)?.code === squad.code ? host.find(game, code) : undefined;
    const movedOn = place?.room.movedOn ?? [];
    if (place && !movedOn.includes(person)) host.change(place, { movedOn: [...movedOn, person] });
  }

  /** A lobby that all have left was no match; one after a match was. */
  const wasPlayed = ({ games, startsAt }: Room) => games > 0 || startsAt > 0;

  const { chat } = chatVerbs(host);

  /** Those who wait in the lobby hear that there is a squad now: the same button takes them in. */
  function callTable({ game, code }: Room, person: string): void {
    const place = host.find(game, code);
    if (place?.room.seats.some(({ id, bot, resident }) => id !== person && !bot && !resident) && personIn(place.room, person)) chat(place, person, { text: '🛋️ Squad? Tap “Make it a squad” and you’re in' });
  }

  /** Whoever comes late doesn't make the match shorter. */
  const beganAt = (room: Room): number => (isPlaying(room) ? Math.min(room.startsAt, Date.now()) : Date.now());

  function started(room: Room, { id, name }: Person, members: readonly Person[] = []): Activity {
    const there = [id, ...members.map((member) => member.id).filter((other) => other !== id && personIn(room, other))];
    return {
      ...gameOf(room),
      id: randomUUID(),
      startedBy: { id, name },
      startedAt: beganAt(room),
      joined: there.filter((one) => playsIn(room, one)),
      passed: there.filter((one) => !playsIn(room, one)),
      ended: false,
      endedAt: null,
      proposal: true,
    };
  }

  /** What the squad plays from now on. A match that is over doesn't take the place of one that friends have begun meanwhile. */
  function turnTo(squad: Squad, room: Room, person: Person): Squad {
    const { activity } = squad;
    if (activity?.code === room.code || (room.status === 'ended' && activity?.ended === false) || isTwin(squad, room, person)) return squad;
    const next = started(room, person, squad.members);
    const played = lastPlayed(squad);
    const left = activity && loadRoom(db, activity.code)?.room;
    if (left) tellTable(left, squad, person.id);
    return change(squad, { activity: upToDate({ ...squad, activity: next, played }), played, votes: stillWished(squad, next) }, person.id);
  }

  /** Somebody else has just opened a lobby for the same game. */
  function isTwin({ activity, members }: Squad, room: Room, { id }: Person): boolean {
    if (!activity || activity.ended || activity.startedBy.id === id || Date.now() - activity.startedAt > SAME_MOMENT_MS) return false;
    const { title, mode } = gameOf(room);
    const isAlone = !members.some((member) => member.id !== id && personIn(room, member.id));
    return activity.title === title && activity.mode === mode && room.status === 'open' && !wasPlayed(room) && isAlone;
  }

  /** What the squad goes back to when its newest lobby comes to nothing. */
  function lastPlayed({ activity, played = null }: Squad): Squad['activity'] {
    const room = activity && loadRoom(db, activity.code)?.room;
    return room && wasPlayed(room) ? activity : played;
  }

  /** A squad may be made of a result that has long been on the screen. */
  function endOf({ code, status }: Room): number {
    const match = status === 'ended' && db.get<{ at: string }>(sql`select at from room_matches where room = ${code} order by number desc limit 1`);
    return match ? Date.parse(match.at) : Date.now();
  }

  /** The squad's game as its room stands: over, left to its bots, on again after a rematch, or another one. */
  function upToDate(squad: Squad): Squad['activity'] {
    const { activity, members } = squad;
    const room = activity && loadRoom(db, activity.code)?.room;
    const ended = !!room && (room.status === 'ended' || room.status === 'expired' || !members.some(({ id }) => personIn(room, id)));
    const game = room && gameOf(room);
    if (ended && !wasPlayed(room)) return upToDate({ ...squad, activity: lastPlayed(squad), played: null });
    if (!game || (activity.ended === ended && activity.title === game.title)) return activity;
    // Whoever closed the call back to the squad after one match hears it again after the next.
    const id = activity.ended && !ended ? randomUUID() : activity.id;
    return { ...activity, ...game, id, ended, endedAt: ended ? endOf(room) : null, startedAt: room.startsAt || activity.startedAt };
  }

  app.post(squadsPath.pattern, async (c) => {
    const input = await readInput(c);
    const person = playerOf(db, c);
    const room = input.has('code') ? openRoom(input.raw('game'), input.raw('code'), person.id) : null;
    if (input.has('code') && !room) throw notFound('That room');
    // Everybody at a table may ask for it, and all of them end up in the same one, save those who have friends in another.
    const own = squadOf(db, person.id);
    const known = room && (own && own.members.length > 1 ? own : squadFrom(db, room.code));
    if (room && known && known.members.length < SQUAD_MAX + (known === own ? 1 : 0)) {
      const squad = turnTo(enter(known, person), room, person);
      tellTable(room, squad, person.id);
      return c.json({ code: squad.code, view: viewOf(squad, person.id) });
    }
    const call = isSquadCode(input.raw('call')) ? input.text('call') : '';
    const onCall = call ? live.present(callLivePath(call)) : new Set<string>();
    const isOnCall = onCall.has(person.id);
    const theirs = isOnCall ? squadFromCall(db, call) : null;
    if (theirs && theirs.members.length < SQUAD_MAX) return c.json({ code: theirs.code, view: viewOf(enter(theirs, person), person.id) });
    // Another phone doesn't know that its owner's friends are waiting.
    if (!isOnCall && own?.members.some(({ id }) => id !== person.id && isHere(own.code, id))) return c.json({ code: own.code, view: viewOf(own, person.id) });
    const code = newCode();
    leaveOther(person.id, code);
    const squad: Squad = {
      code,
      name: newName(),
      hostId: person.id,
      members: [person],
      activity: room && started(room, person),
      votes: {},
      touched: Date.now(),
      ...(isOnCall && { call }),
    };
    if (squad.activity) squad.activity = upToDate(squad);
    saveSquad(db, squad);
    // The call may end for them now.
    if (isOnCall) invite(c, squadDoor(db, code)!, [...onCall]);
    if (room) tellTable(room, squad, person.id);
    if (room?.status === 'open') callTable(room, person.id);
    return c.json({ code, view: viewOf(squad, person.id) }, 201);
  });

  app.get(squadPath.pattern, (c) => {
    const squad = find(c);
    const { name, hostId, members } = squad;
    if (members.some(({ id }) => id === asker(c))) return c.json({ member: true, view: viewOf(squad, asker(c)) });
    const preview = {
      name,
      hostName: members.find(({ id }) => id === hostId)?.name ?? '',
      count: members.length,
      full: members.length >= SQUAD_MAX,
      members: members.slice(0, 6).map((member) => ({ id: member.id, name: member.name, avatarUrl: member.avatar })),
    };
    return c.json({ member: false, preview });
  });

  app.post(squadJoinPath.pattern, (c) => c.json({ view: viewOf(enter(find(c), playerOf(db, c)), asker(c)) }));

  app.post(squadLeavePath.pattern, (c) => {
    const squad = loadSquad(db, c.req.param('code')!);
    if (squad?.members.some(({ id }) => id === asker(c))) without(squad, asker(c), 'left');
    return c.json({});
  });

  app.post(squadGamePath.pattern, async (c) => {
    const input = await readInput(c);
    const [squad, person] = [find(c), playerOf(db, c)];
    if (!squad.members.some(({ id }) => id === person.id)) throw notYours();
    const room = openRoom(input.raw('game'), input.raw('code'), person.id);
    if (!room) throw notFound('That room');
    return c.json({ view: viewOf(turnTo(squad, room, person)) });
  });

  const hears: Record<string, (squad: Squad, guest: Guest, frame: Frame) => void> = {
    respond(squad, { person }, { id, answer }) {
      const { activity } = squad;
      if (!activity || activity.id !== id || (answer !== 'join' && answer !== 'pass')) return;
      const room = loadRoom(db, activity.code)?.room;
      // Friends may be quicker and take the last seat: until they sit there, they have nothing to go on with.
      if (answer === 'join' && room?.status === 'open' && !personIn(room, person)) return;
      change(squad, { activity: answer === 'join' && room ? arrived(activity, room, person) : answered(activity, person, answer === 'join') });
    },
    vote(squad, { person }, { pick }) {
      if (pick === null || (typeof pick === 'string' && pickById(pick))) change(squad, { votes: votesAfter(squad.votes, person, pick) });
    },
    kick(squad, { person }, { id }) {
      if (person === squad.hostId && id !== person && squad.members.some((member) => member.id === id)) without(squad, id as string, 'kicked');
    },
    rename(squad, guest, { name }) {
      const clean = typeof name === 'string' ? cleanLine(name, 24) : '';
      if (guest.person !== squad.hostId || clean.length < 2) return;
      if (findBannedTerms(clean).length) guest.send({ type: 'error', error: 'That breaks our community rules. Put it another way.' });
      else change(squad, { name: clean });
    },
    room(squad, { person }, frame) {
      const { game, code } = objectOf(frame.room);
      const room = openRoom(game, code, person);
      if (room) whereabouts.set(person, shown(room));
      else whereabouts.delete(person);
      const activity = upToDate(squad);
      change(squad, { activity: activity && room?.code === activity.code ? arrived(activity, room, person) : activity });
    },
  };

  live.serve(squadLivePath.pattern, {
    expects: ({ person, pieces }) => !!loadSquad(db, pieces.code!)?.members.some(({ id }) => id === person),
    opened(guest) {
      guests.add(guest);
      awaySince.delete(guest.person);
      const squad = loadSquad(db, guest.pieces.code!);
      if (squad) tell(squad.code, { type: 'state', state: viewOf(squad) });
    },
    frame(guest, frame) {
      const squad = loadSquad(db, guest.pieces.code!);
      const isMember = squad?.members.some(({ id }) => id === guest.person);
      if (isMember && Object.hasOwn(hears, frame.type)) hears[frame.type]!(squad!, guest, frame);
    },
    closed(guest) {
      guests.delete(guest);
      const { person, pieces } = guest;
      if (isHere(pieces.code!, person)) return;
      whereabouts.delete(person);
      awaySince.set(person, Date.now());
      const squad = loadSquad(db, pieces.code!);
      if (squad) tell(squad.code, { type: 'state', state: viewOf(squad) });
    },
  });

  const sweep = setInterval(() => {
    for (const { code } of quietSquads(db)) {
      tell(code, { type: 'ended', reason: 'expired' });
      removeSquad(db, code);
    }
    for (const code of new Set([...guests].map(({ pieces }) => pieces.code!))) {
      const squad = loadSquad(db, code);
      if (!squad || isHere(code, squad.hostId) || Date.now() - (awaySince.get(squad.hostId) ?? 0) < PACE.hostAway) continue;
      const host = squad.members.find(({ id }) => isHere(code, id));
      if (!host) continue;
      change(squad, { hostId: host.id });
      tell(code, { type: 'host', hostId: host.id });
    }
  }, SWEEP_MS);
  sweep.unref();
  atClose(() => clearInterval(sweep));

  /** Whoever has no seat when the match begins doesn't play it, and has answered the call to it. */
  function beginning(activity: Activity, room: Room): Activity {
    const all = [...new Set([...activity.joined, ...activity.passed])];
    return { ...activity, joined: all.filter((id) => seatOf(room, id)), passed: all.filter((id) => !seatOf(room, id)) };
  }

  /** Also those who had a say without a seat, once the result names them. */
  const withLatecomers = (activity: Activity, room: Room): Activity =>
    activity.passed.filter((id) => playsIn(room, id)).reduce((now, id) => arrived(now, room, id), activity);

  const heads = ({ seats, watchers }: Room) => seats.length + watchers.length;
  return (room, before) => {
    if (room.status === before.status && room.settings === before.settings && heads(room) === heads(before)) return;
    const squad = squadFrom(db, room.code);
    if (!squad) return;
    const current = upToDate(squad);
    const plays = isPlaying(room) && current?.code === room.code;
    if (plays && !isPlaying(before)) change(squad, { activity: beginning(current, room), votes: stillWished(squad, current) });
    else {
      const activity = current && (plays || (room.status === 'ended' && current.code === room.code)) ? withLatecomers(current, room) : current;
      if (activity !== squad.activity) change(squad, { activity });
    }
  };
}
