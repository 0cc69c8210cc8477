/*
 * Serves a Buzz page's crew list, live sessions, chat and events. Routes that name a page resolve
 * its slug with pageBySlug; those that name a session go through findLive, which accepts a running
 * one only. Rights come from an actor built out of the person's row in page_roles. A live is a row
 * in page_lives that counts as running while ends_at lies ahead, so starting, ending and running
 * out all come down to that one column. Who is watching and who may speak by invitation is kept in
 * memory, not in the database.
 */
import { randomUUID } from 'node:crypto';
import { liveChatPath, liveMessagesPath } from '@/buzz/adda/addaRoutes';
import { endLivePath, joinLivePath, liveSessionsPath, liveSpeakersPath, liveStatePath, pageEventsPath, pageRolesPath } from '@/buzz/live/liveRoutes';
import { LIVE_MAX_MINUTES, sessionEndsAt, validateLiveSession } from '@/buzz/live/liveSessions';
import { buzzEventVisibility, isBuzzEventMode } from '@/buzz/live/pageEvents';
import { canCreateEvent, canEndSession, canGoLive, canSpeakLive, type LiveActor } from '@/buzz/live/pageRoles';
import { type Database, sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { badInput, notFound, notYours, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import type { EventRow } from '../events/eventRecords';
import { addEvent } from '../events/hosting';
import { type Person, personById, reachable } from '../people/people';
import { pageBySlug } from './buzzPages';

/**
 * Deleting a page or a person takes their roles, lives and messages along. Deleting an event just
 * empties page_lives.event, so a live that was tied to it goes on without it.
 */
const TABLES = `
  create table page_roles (
    page text not null references buzz_pages on delete cascade, person text not null references people on delete cascade,
    role text not null, primary key (page, person)
  ) strict;
  create table page_lives (
    id text primary key, page text not null references buzz_pages on delete cascade, host text not null references people on delete cascade,
    kind text not null, title text not null, event text references events on delete set null, ends_at text not null, started_at text not null
  ) strict;
  create table live_messages (
    id text primary key, page text not null references buzz_pages on delete cascade, person text not null references people on delete cascade,
    text text not null, at text not null
  ) strict;
`;

const MESSAGE_MAX = 280;
const MESSAGES_SHOWN = 50;
const MEETING = 'buzz-live';
/** Phones ask twice in this time. */
const WATCHING_MS = 60_000;

interface LiveRow {
  id: string;
  page: string;
  host: string;
  kind: string;
  title: string;
  started_at: string;
}

const nowText = () => new Date().toISOString();

/**
 * The live that is running on a page, or undefined. ISO times in UTC and of one format sort as
 * text in the order of time, so a plain comparison does, and a live whose minutes have run out
 * drops from view with no job to close it.
 */
const sessionOn = (db: Database, page: string) => db.get<LiveRow>(sql`select * from page_lives where page = ${page} and ends_at > ${nowText()}`);

/** The page's events that show now, and how. */
function eventsOn(db: Database, page: string, whose = sql`true`) {
  const session = sessionOn(db, page);
  // Besides the event's own columns this fetches the number of guests and the id of a running live
  // tied to the event. That id is null once the live has ended, because the subquery tests ends_at
  // as well.
  const rows = db.all<EventRow>(sql`select events.*, (select count(*) from guests where event = events.id) as booked,
    (select page_lives.id from page_lives where event = events.id and page_lives.ends_at > ${nowText()}) as live_session_id
    from events where page = ${page} and ${whose} order by starts_at`);
  // flatMap filters and maps in one go: an event without a visibility gives an empty list and
  // disappears from the result.
  return rows.flatMap((event) => {
    const visibility = buzzEventVisibility(event, Date.now(), session ? [session.id] : []);
    return visibility ? [{ event, visibility }] : [];
  });
}

/** Whether something is on at a page: then its crowd can chat. */
export const isLive = (db: Database, page: string): boolean =>
  sessionOn(db, page) !== undefined || eventsOn(db, page).some(({ visibility }) => visibility === 'live');

const roleOn = (db: Database, page: string, person: string) =>
  db.get<{ role: string }>(sql`select role from page_roles where page = ${page} and person = ${person}`)?.role ?? null;

const actorOn = (db: Database, page: string, userId: string): LiveActor => ({ userId, staffRole: null, pageRole: roleOn(db, page, userId) });

/** A page's crew, its lives with their chat, and its events. */
export function buzzLives({ app, db, meetings, now }: Services): void {
  db.tables(TABLES);
  /** When somebody last looked at what is on at a page. */
  const seen = new Map<string, Map<string, number>>();

  // Notes that this person is looking now, then counts those who looked within WATCHING_MS. The
  // map is keyed by person, so asking again moves the time forward and doesn't count twice. The
  // asker is included: the first to look gets 1. Someone who last asked 59,999 ms ago still
  // counts, at 60,000 ms no longer.
  function watchersOf(page: string, person: string): number {
    const watchers = seen.get(page) ?? new Map<string, number>();
    seen.set(page, watchers.set(person, Date.now()));
    return [...watchers.values()].filter((at) => Date.now() - at < WATCHING_MS).length;
  }

  app.get(pageRolesPath.pattern, (c) => {
    const { id } = pageBySlug(db, asker(c), c.req.param('slug')!);
    const items = db.all(sql`select username, role from page_roles join people on people.id = person where page = ${id} and ${reachable(asker(c), sql`person`)}`);
    return c.json({ items });
  });

  app.get(liveStatePath.pattern, (c) => {
    const me = asker(c);
    const { id } = pageBySlug(db, me, c.req.param('slug')!);
    const actor = actorOn(db, id, me);
    const session = sessionOn(db, id);
    // Asking for the state is itself what marks somebody as watching, so this GET changes `seen`.
    const watching = watchersOf(id, me);
    // A voice live counts the people present in its meeting room; other kinds count those who have
    // lately asked for this state.
    const listeners = session?.kind === 'voice' ? meetings.present(MEETING, session.id).length : watching;
    const hostOf = (person: string) => {
      const { username, avatar_url } = personById(db, person)!;
      return { username, avatar_url: absolute(c, avatar_url), role: roleOn(db, id, person) };
    };
    // Events are listed when the asker can reach their host, and my_ticket is looked up for the
    // asker, so two people may get different lists for the same page.
    const events = eventsOn(db, id, reachable(me, sql`host`)).map(({ event, visibility }) => ({
      id: event.id,
      title: event.title,
      visibility,
      mode: event.mode,
      venue_name: event.venue,
      city: event.city,
      cover_url: absolute(c, event.cover),
      starts_at: event.starts_at,
      booked: event.booked,
      capacity: event.capacity,
      my_ticket: db.get(sql`select 1 from guests where event = ${event.id} and person = ${me}`) !== undefined,
      host: hostOf(event.host),
    }));
    // With no live running, `session` is undefined and JSON leaves the key out. is_live calls
    // eventsOn without the filter on hosts, the same test that the chat routes use, so it can be
    // true while `events` is empty for this person.
    return c.json({
      session: session && { id: session.id, title: session.title, kind: session.kind, host: hostOf(session.host), listeners },
      events,
      can_go_live: canGoLive(actor),
      can_create_event: canCreateEvent(actor),
      can_end: session !== undefined && canEndSession(actor, session.host),
      my_upcoming: db.all(sql`select id, title, status, mode, starts_at from events where page = ${id} and host = ${me} and status in ('pending', 'approved')
        and starts_at > ${nowText()} order by starts_at`),
      is_live: isLive(db, id),
    });
  });

  app.post(liveSessionsPath.pattern, async (c) => {
    const me = asker(c);
    const { id: page } = pageBySlug(db, me, c.req.param('slug')!);
    if (!canGoLive(actorOn(db, page, me))) throw notYours();
    // The default comes before the spread, so minutes from the body win: a body without them asks
    // for LIVE_MAX_MINUTES, one with 30 is checked as 30.
    const checked = validateLiveSession({ minutes: LIVE_MAX_MINUTES, ...(await readInput(c)).all });
    if (!checked.ok) throw badInput(checked.error);
    // Nothing is awaited between this check and the insert, so two requests to the same process
    // can't both find the page free. Keep it after the reading of the body, which does wait.
    if (sessionOn(db, page)) throw new Refusal(409, 'live_already', 'This page is live already.');
    const { kind, title, minutes, event_id } = checked.value;
    const id = randomUUID();
    // The event is looked up together with the page. An id that belongs to another page, or to no
    // event, gives null, and the live starts without an event.
    db.run(sql`insert into page_lives (id, page, host, kind, title, event, ends_at, started_at)
      values (${id}, ${page}, ${me}, ${kind}, ${title}, (select id from events where id = ${event_id} and page = ${page}), ${sessionEndsAt(Date.now(), minutes)}, ${now()})`);
    return c.json({ id }, 201);
  });

  const runningLive = (id: string) => db.get<LiveRow>(sql`select * from page_lives where id = ${id} and ends_at > ${nowText()}`);

  // An ended live and an unknown id get the same answer. Callers can use the row without a check
  // for undefined, where runningLive leaves that case to them.
  function findLive(id: string): LiveRow {
    const live = runningLive(id);
    if (!live) throw notFound('That live');
    return live;
  }

  /** Listeners whose hand was answered, by live. */
  const heard = new Map<string, Set<string>>();
  // Two ways to the microphone: the person's role on the page or being the host, judged by
  // canSpeakLive, or an entry in `heard`. The role is read afresh at each call; the entries last
  // as long as the process.
  const speaksIn = ({ id, page, host }: LiveRow, person: string) => canSpeakLive(actorOn(db, page, person), host) || heard.get(id)?.has(person) === true;

  // Tells the meeting room who a person is and whether they may speak. Null stands for a live that
  // isn't running, which is why this uses runningLive and doesn't throw.
  meetings.serve(MEETING, (id, person) => {
    const live = runningLive(id);
    return live ? { name: personById(db, person)!.username, speaks: speaksIn(live, person) } : null;
  });

  app.post(joinLivePath.pattern, (c) => {
    const [me, live] = [asker(c), findLive(c.req.param('sessionId')!)];
    if (live.kind !== 'voice') throw new Refusal(409, 'no_voice', 'This live has no voice room.');
    // Whoever may end the live may also let others speak: the speakers route below tests the same
    // right.
    const rights = { can_speak: speaksIn(live, me), can_let_speak: canEndSession(actorOn(db, live.page, me), live.host) };
    return c.json({ title: live.title, ...rights, provider: 'livekit', ...meetings.ticket(c, MEETING, live.id, me) });
  });

  app.post(liveSpeakersPath.pattern, async (c) => {
    const live = findLive(c.req.param('sessionId')!);
    if (!canEndSession(actorOn(db, live.page, asker(c)), live.host)) throw notYours();
    const person = (await readInput(c)).id('person');
    // The first invitation of a live makes its set; inviting the same person again changes
    // nothing.
    heard.set(live.id, (heard.get(live.id) ?? new Set()).add(person));
    return c.json({});
  });

  app.post(endLivePath.pattern, (c) => {
    const live = findLive(c.req.param('sessionId')!);
    if (!canEndSession(actorOn(db, live.page, asker(c)), live.host)) throw notYours();
    // Ending moves ends_at to now and keeps the row. The queries ask for ends_at later than now,
    // so the live is over at once, and a second call to end it gets "not found" from findLive.
    db.run(sql`update page_lives set ends_at = ${nowText()} where id = ${live.id}`);
    return c.json({});
  });

  app.post(pageEventsPath.pattern, async (c) => {
    const me = asker(c);
    const { id: page } = pageBySlug(db, me, c.req.param('slug')!);
    if (!canCreateEvent(actorOn(db, page, me))) throw notYours();
    const input = await readInput(c);
    // A missing mode means offline. Anything else that isn't a known mode is refused before the
    // event is added.
    const mode = input.raw('mode') ?? 'offline';
    if (!isBuzzEventMode(mode)) throw badInput('An event is online, offline or hybrid.');
    addEvent(db, me, input, { page, mode });
    return c.json({ message: mode === 'online' ? 'All set. It shows on the page when it begins.' : 'All set. It is on the page now.' }, 201);
  });

  // The newest messages come first, from people the asker can reach. rowid settles the order of
  // messages that carry the same time, so the later insert counts as newer.
  const saidOn = (me: string, page: string) =>
    db.all<Pick<Person, 'username' | 'avatar_url'> & { id: string; text: string }>(sql`select live_messages.id, username, avatar_url, text
      from live_messages join people on people.id = person where page = ${page} and ${reachable(me, sql`person`)} order by at desc, live_messages.rowid desc limit ${MESSAGES_SHOWN}`);

  app.get(liveChatPath.pattern, (c) => {
    const { id } = pageBySlug(db, asker(c), c.req.param('slug')!);
    const messages = saidOn(asker(c), id).map((message) => ({ ...message, avatar_url: absolute(c, message.avatar_url) }));
    // The query takes the newest MESSAGES_SHOWN and the reversal puts them oldest first. Old
    // messages are still given when nothing is on; just the posting of new ones is closed.
    return c.json({ is_live: isLive(db, id), messages: messages.reverse() });
  });

  app.post(liveMessagesPath.pattern, async (c) => {
    const me = asker(c);
    const { id: page } = pageBySlug(db, me, c.req.param('slug')!);
    if (!isLive(db, page)) throw new Refusal(409, 'not_live', 'The live chat has closed.');
    const text = (await readInput(c)).text('text', { min: 1, max: MESSAGE_MAX });
    // The values have no column names, so they must keep the order of the table: id, page, person,
    // text, at.
    db.run(sql`insert into live_messages values (${randomUUID()}, ${page}, ${me}, ${text}, ${now()})`);
    // Reads the message back through the chat's own query, to answer with the same fields as the
    // list. Nothing is awaited since the insert, so no other request's message can slip in
    // between.
    const [message] = saidOn(me, page);
    return c.json({ message: { ...message, avatar_url: absolute(c, message!.avatar_url) } }, 201);
  });
}
