/*
 * Stores and serves one-to-one chats in which each side sees a mask until both have written. A
 * request goes through find, which ties the thread to the person asking; sending text then passes
 * a limit check, and say stores the message and flips the revealed flag. Reads are shaped by
 * summary, which decides from that flag how the peer appears. The functions handed back at the end
 * let the code that records card reactions start and fill threads; that caller has to consult
 * mayWrite itself, because say checks nothing. Closing a thread takes it out of the list and out
 * of between, while its rows stay.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { DAY_MS, HOUR_MS } from '@/core/time';
import { hasPii, withoutPii } from '@/match/contactDetails';
import { askVibe, coolState, roastStreak } from '@/match/humourRules';
import {
  roastThreadActionPath,
  roastThreadGamePath,
  roastThreadHiPath,
  roastThreadPath,
  roastThreadSendPath,
  roastThreadsPath,
  roastThreadVibePath,
} from '@/match/matchRoutes';
import { roastOpeners } from '@/match/matchRules';
import { THREAD_LIMITS, threadSendCheck, VIBE_OPTIONS } from '@/match/threadRecords';
import { sql } from '../../database';
import { indiaDate, indiaDay } from '../../indiaDays';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { answeredRoast } from '../../noticeCopy';
import { badInput, notFound, Refusal } from '../../refusal';
import { loadRoom } from '../../rooms/roomStore';
import { asker, type Env, type Services } from '../../services';
import { friendshipOf, personById, reachable, report } from '../people/people';
import { greet } from './acquaintance';
import { blockPerson, maskOf } from './masks';
import { residents } from './residents';
import { withoutNames } from './roastCards';

/** `one` opened it. */
const TABLES = `
  create table roast_threads (
    id text primary key, one text not null references people on delete cascade, other text not null references people on delete cascade,
    roast text, at text not null, revealed integer not null default 0, closed integer not null default 0
  ) strict;
  create table roast_messages (
    id text primary key, thread text not null references roast_threads on delete cascade,
    author text not null references people on delete cascade, body text not null, at text not null, game text, code text
  ) strict;
  create index roast_messages_thread on roast_messages (thread, at);
  create table roast_vibes (
    thread text not null references roast_threads on delete cascade, person text not null references people on delete cascade,
    value text not null, at text not null default '', primary key (thread, person)
  ) strict;
`;

/**
 * The flags revealed and closed are 0 or 1, since SQLite has no boolean type. Both go from 0 to 1
 * here and are not set back. The roast column holds the id of the reaction that led to the thread,
 * but has no foreign key, so looking it up may find nothing.
 */
interface Thread {
  id: string;
  one: string;
  other: string;
  roast: string | null;
  at: string;
  revealed: number;
  closed: number;
}

/**
 * On a game challenge, game and code are filled together by an update after the insert. On plain
 * text both stay null, and the detail route tells the two kinds apart by code.
 */
interface Message {
  id: string;
  author: string;
  body: string;
  at: string;
  game: string | null;
  code: string | null;
}

/**
 * The part of a roasts row that a thread shows as its beginning. Here person is the one who
 * reacted, and quote is what the other one had written.
 */
interface Origin {
  person: string;
  kind: string;
  prompt: string;
  quote: string;
  comment: string | null;
}

/** Chats of two people who roasted each other; who they are shows once each has written. */
export function roastThreads(services: Services) {
  const { app, db, notify, now } = services;
  db.tables(TABLES);
  const { later } = residents(services);

  const messagesIn = (id: string) => db.all<Message>(sql`select * from roast_messages where thread = ${id} order by at`);
  // Expects me to be one of the two: for anybody else it would hand back one.
  const peerIn = ({ one, other }: Thread, me: string) => (one === me ? other : one);
  const threadById = (id: string) => db.get<Thread>(sql`select * from roast_threads where id = ${id}`);

  // Looks both ways round, because one is merely whoever opened the thread. Closed threads don't
  // count, so the same two can start a fresh one afterwards.
  const between = (one: string, other: string): Thread | undefined =>
    db.get<Thread>(sql`select * from roast_threads where not closed and ((one = ${one} and other = ${other}) or (one = ${other} and other = ${one}))`);

  // Doesn't look for an existing thread. Callers ask between first, or the same two could end up
  // with two open threads. The new thread starts hidden and without messages.
  function open(one: string, other: string, roast: string): string {
    const id = randomUUID();
    db.run(sql`insert into roast_threads (id, one, other, roast, at) values (${id}, ${one}, ${other}, ${roast}, ${now()})`);
    return id;
  }

  /** True when this message shows the two to each other. */
  function say(thread: string, author: string, body: string): { id: string; reveals: boolean } {
    const id = randomUUID();
    db.run(sql`insert into roast_messages (id, thread, author, body, at) values (${id}, ${thread}, ${author}, ${body}, ${now()})`);
    // Counts people, not messages: three messages from one side still give 1, and the first from
    // the other side makes it 2.
    const { count } = db.get<{ count: number }>(sql`select count(distinct author) as count from roast_messages where thread = ${thread}`)!;
    // The update touches a row only while the thread is still hidden, so its change count is above
    // 0 exactly once. Later messages also see a count of 2 but change nothing, and so don't report
    // a second reveal.
    const reveals = count === 2 && db.run(sql`update roast_threads set revealed = 1 where id = ${thread} and not revealed`) > 0;
    notify(peerIn(threadById(thread)!, author), null, answeredRoast(thread));
    return { id, reveals };
  }

  /** Refuses what would be too much, or too soon. */
  function mayWrite(thread: Thread, me: string): void {
    // Totals cover both sides, while the hourly count and the time of the last message cover only
    // the writer's own. Messages come sorted by time, so the last of mine is the latest.
    const messages = messagesIn(thread.id);
    const mine = messages.filter(({ author }) => author === me).map(({ at }) => Date.parse(at));
    const at = Date.now();
    const check = threadSendCheck({
      closed: thread.closed === 1,
      revealed: thread.revealed === 1,
      total: messages.length,
      mineLastHour: mine.filter((time) => time > at - HOUR_MS).length,
      lastMineAt: mine.at(-1) ?? null,
      now: at,
    });
    if (!check.ok) throw new Refusal(check.code, 'not_now', check.error);
    // The last place before the reveal belongs to whoever hasn't written yet, or the thread could never open.
    if (!thread.revealed && mine.length >= THREAD_LIMITS.preRevealMax - 1) throw new Refusal(409, 'their_turn', 'Their turn. One reply from them reveals you both.');
  }

  /** Something to say that hasn't been said in this thread. */
  function line(seed: string, said: readonly string[] = []): string {
    // Six variations of the seed give a pool of openers that is the same for the same thread. The
    // first unsaid one wins; once all are used up, the fixed sentence below is returned, even if
    // it was said before.
    const lines = [0, 1, 2, 3, 4, 5].flatMap((n) => roastOpeners({}, `${seed}${n}`));
    return lines.find((text) => !said.includes(text)) ?? 'Okay, you win this one. Chai is on me.';
  }

  // A thread of other people, a peer who can't be reached and an unknown id all end in the same
  // not-found answer. Closed threads are still found, so routes that need an open one have to test
  // for it.
  function find(c: Context<Env>): Thread {
    const me = asker(c);
    const thread = db.get<Thread>(sql`select * from roast_threads where id = ${c.req.param('threadId')} and (one = ${me} or other = ${me})
      and ${reachable(me, sql`iif(one = ${me}, other, one)`)}`);
    if (!thread) throw notFound('That thread');
    return thread;
  }

  // Expects the thread's messages in time order and takes the last one as the preview. While the
  // thread is hidden, the peer carries alias and seed but neither id nor name.
  function summary(c: Context, me: string, thread: Thread, messages: readonly Message[]) {
    const other = personById(db, peerIn(thread, me))!;
    const { alias, seed } = maskOf(db, me, other.id);
    // Friendship is looked up only after the reveal. Until then friends is false and dm_user_id
    // null, so two who are already friends can't recognise each other by it.
    const friends = thread.revealed === 1 && friendshipOf(db, me, other.id) === 'friends';
    const last = messages.at(-1);
    return {
      id: thread.id,
      peer: thread.revealed
        ? { revealed: true, seed, other_id: other.id, username: other.username, avatar_url: absolute(c, other.avatar_url) }
        : { revealed: false, seed, alias },
      last: last?.body ?? null,
      last_at: last?.at ?? thread.at,
      mine_last: last?.author === me,
      revealed: thread.revealed === 1,
      closed: thread.closed === 1,
      converted: false,
      friends,
      total: messages.length,
      ...(!thread.closed && !friends && { cooling: coolState(Date.parse(last?.at ?? thread.at), Date.now()) }),
      streak: roastStreak(messages.map(({ at }) => indiaDate(indiaDay(Date.parse(at)))), indiaDate(indiaDay())),
      dm_user_id: friends ? other.id : null,
    };
  }

  app.get(roastThreadsPath.pattern, (c) => {
    const me = asker(c);
    // The iif picks whichever of the two isn't me, so reachable is tested against the peer no
    // matter who opened the thread.
    const mine = db.all<Thread>(sql`select * from roast_threads where (one = ${me} or other = ${me}) and not closed and ${reachable(me, sql`iif(one = ${me}, other, one)`)}`);
    const threads = mine.map((thread) => summary(c, me, thread, messagesIn(thread.id)));
    // A thread without messages is sorted by its opening time, which summary puts in last_at.
    // Newest come first.
    return c.json({ threads: threads.sort((one, other) => other.last_at.localeCompare(one.last_at)) });
  });

  app.get(roastThreadPath.pattern, (c) => {
    const [me, thread] = [asker(c), find(c)];
    const messages = messagesIn(thread.id);
    const peer = peerIn(thread, me);
    const roast = db.get<Origin>(sql`select person, kind, prompt, quote, comment from roasts where id = ${thread.roast}`);
    // The stored quote is kept as written, so the peer's names are taken out on each read until
    // the reveal. An empty prompt, as stored for anything but a prompt tile, becomes null.
    const origin = roast && { ...roast, prompt: roast.prompt || null, quote: thread.revealed ? roast.quote : withoutNames(roast.quote, personById(db, peer)!) };
    // Asks in one direction only, so the two calls below can tell a hi sent from a hi received.
    // The parameter asker hides the imported function of that name inside this arrow.
    const asked = (asker: string, other: string) => !!db.get(sql`select 1 from friendships where asker = ${asker} and asked = ${other}`);
    const isRated = !!db.get(sql`select 1 from roast_vibes where thread = ${thread.id} and person = ${me}`);
    return c.json({
      ...summary(c, me, thread, messages),
      hi_sent: thread.revealed === 1 && asked(me, peer),
      hi_received: thread.revealed === 1 && asked(peer, me),
      messages: messages.map(({ id, author, body, at, game, code }) => ({ id, mine: author === me, body, created_at: at, ...(code ? { kind: 'game', meta: { game, code } } : { kind: 'text' }) })),
      // Nobody is asked to explain what the other one wrote.
      openers: roastOpeners({ prompt: origin?.person === me ? { key: '', prompt: origin.prompt ?? '', answer: origin.quote } : null }, thread.id),
      limits: { msg_max: THREAD_LIMITS.msgMax, pre_reveal_max: THREAD_LIMITS.preRevealMax },
      origin: origin ? { kind: origin.kind, prompt: origin.prompt, quote: origin.quote, comment: origin.comment, mine: origin.person === me } : null,
      feedback: { ask: thread.revealed === 1 && askVibe({ answered: isRated, total: messages.length, ageDays: (Date.now() - Date.parse(thread.at)) / DAY_MS }) },
    });
  });

  app.post(roastThreadSendPath.pattern, async (c) => {
    const [me, thread] = [asker(c), find(c)];
    const typed = (await readInput(c)).text('text', { min: 1, max: THREAD_LIMITS.msgMax });
    // Both forms are kept: the stripped text is stored, while the typed one tells the sender at
    // the end whether something was removed. A message that was nothing but contact details comes
    // out empty and is refused.
    const text = withoutPii(typed);
    if (!text) throw badInput('Keep contact details out of it.');
    mayWrite(thread, me);
    // Message, author count and reveal belong together: a failure halfway must not leave a message
    // from both sides in a thread that is still hidden.
    const { id, reveals } = db.together(() => say(thread.id, me, text));
    const peer = peerIn(thread, me);
    later(peer, 6000, () => {
      // Everything is read again when the delay is over, since the thread may have moved on. A
      // reply is written only if my message is still the last one and nobody has closed the
      // thread. The texts said so far are passed on so that line can avoid them.
      const said = messagesIn(thread.id);
      if (said.at(-1)?.author === me && !threadById(thread.id)!.closed) say(thread.id, peer, line(thread.id, said.map(({ body }) => body)));
    });
    // The thread was loaded before the message was stored, so its flag may be out of date. The
    // result of say is combined with it to give the state after sending.
    return c.json({ id, revealed: reveals || thread.revealed === 1, newly_revealed: reveals, stripped: hasPii(typed) });
  });

  app.post(roastThreadGamePath.pattern, async (c) => {
    const [me, thread, input] = [asker(c), find(c), await readInput(c)];
    const [game, code] = [input.oneOf('game', ['xox']), input.text('code', { min: 1, max: 20 })];
    if (!thread.revealed || thread.closed) throw new Refusal(409, 'not_now', 'You can play once you both see who it is.');
    // A code without a room gives undefined here, which differs from the game too, so a missing
    // room and a room for another game get the same answer.
    if (loadRoom(db, code)?.room.game !== game) throw notFound('That room');
    // The challenge is stored as an ordinary message first, which also notifies the peer, and then
    // game and code are added to that row.
    const { id } = say(thread.id, me, 'XOX challenge');
    db.run(sql`update roast_messages set game = ${game}, code = ${code} where id = ${id}`);
    return c.json({ id });
  });

  app.post(roastThreadHiPath.pattern, (c) => {
    const [me, thread] = [asker(c), find(c)];
    if (!thread.revealed) throw new Refusal(403, 'hidden', 'You can say hi once you both see who it is.');
    const other = peerIn(thread, me);
    return c.json({ other, status: greet(services, me, other) });
  });

  app.post(roastThreadVibePath.pattern, async (c) => {
    const [me, thread] = [asker(c), find(c)];
    const value = (await readInput(c)).oneOf('value', VIBE_OPTIONS.map((option) => option.value));
    // Values go in by position, so their order has to follow the columns of roast_vibes. The key
    // is thread and person, so a second vote replaces the first.
    db.run(sql`insert or replace into roast_vibes values (${thread.id}, ${me}, ${value}, ${now()})`);
    return c.json({});
  });

  app.post(roastThreadActionPath.pattern, async (c) => {
    const [me, thread, input] = [asker(c), find(c), await readInput(c)];
    const [action, other] = [c.req.param('action'), peerIn(thread, me)];
    // Report, block and leave all go on to close the thread for both sides. An unknown action
    // throws before that, so a mistyped path closes nothing.
    if (action === 'report') report(db, now(), me, 'person', other, input.text('reason', { min: 1, max: 200 }));
    else if (action === 'block') blockPerson(db, me, other, thread.revealed === 1, now());
    else if (action !== 'leave') throw notFound('That');
    db.run(sql`update roast_threads set closed = 1 where id = ${thread.id}`);
    return c.json({});
  });

  return { between, open, mayWrite, say, later, line };
}
