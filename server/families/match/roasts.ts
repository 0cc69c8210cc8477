/*
 * Records laughs and roasts about single tiles of a person's card, limits them per day and lets
 * the card's owner answer. A reaction starts from a dealt match, is checked against the card as it
 * stands now, and is saved with a copy of the tile's words. A thread comes about in two ways: at
 * once, when the other one has already reacted to me, or when the owner replies from the inbox.
 * The threads themselves are kept by roastThreads, which is set up here and reads the roasts table
 * in turn.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { parseCard, ROAST_CARD_LIMITS } from '@/core/records/roastCard';
import { DAILY_ROAST_CAP } from '@/core/records/roastQuota';
import { cardTiles } from '@/match/cardRules';
import { hasPii, withoutPii } from '@/match/contactDetails';
import { roastActionPath, roastInboxPath, roastInboxSeenPath, roastReplyPath, suggestionReactPath } from '@/match/matchRoutes';
import { THREAD_LIMITS } from '@/match/threadRecords';
import { type Database, sql } from '../../database';
import { indiaDay } from '../../indiaDays';
import { readInput } from '../../input';
import { roastedCard } from '../../noticeCopy';
import { badInput, notFound, Refusal } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { personById, reachable, report } from '../people/people';
import { haveMet, type Match } from './acquaintance';
import { blockPerson, maskOf } from './masks';
import { cardOf, toCardAnswer } from './roastCards';
import { roastThreads } from './roastThreads';

/** `person` laughed at or roasted what `other` wrote on their card. */
const TABLES = `
  create table roasts (
    id text primary key, person text not null references people on delete cascade, other text not null references people on delete cascade,
    day integer not null, target text not null, kind text not null, prompt text not null, quote text not null, comment text, at text not null,
    seen integer not null default 0, state text not null default 'open', thread text, target_kind text not null default 'prompt', unique (person, other, day, target)
  ) strict;
  create index roasts_other on roasts (other, at);
`;

/**
 * A row starts open, becomes replied through answer, and becomes dismissed through any of the
 * three actions, also after a reply. Dismissed rows disappear from the inbox but still count
 * towards the sender's quota. The thread column is filled by a reply; a thread opened by mutual
 * reactions leaves it null.
 */
export interface Roast {
  id: string;
  person: string;
  other: string;
  kind: string;
  target_kind: 'prompt' | 'meme';
  prompt: string;
  quote: string;
  comment: string | null;
  at: string;
  seen: number;
  state: 'open' | 'replied' | 'dismissed';
  thread: string | null;
}

/** So many roasts without an answer, and the app asks for one before the next is sent. */
const MANY = 3;

export function quotaOf(db: Database, me: string) {
  // Laughs use up the quota as well, since kind isn't looked at. The day is the Indian one stored
  // with the row, not worked out from the timestamp.
  const { used } = db.get<{ used: number }>(sql`select count(*) as used from roasts where person = ${me} and day = ${indiaDay()}`)!;
  const { unanswered } = db.get<{ unanswered: number }>(sql`select count(*) as unanswered from roasts where other = ${me} and state = 'open' and ${reachable(me, sql`person`)}`)!;
  // The nudge is only reported; no check here refuses a roast because of it. With two unanswered
  // it is false, with three it turns true. The lower bound keeps left at 0 should more rows exist
  // than the cap allows.
  return { cap: DAILY_ROAST_CAP, used, left: Math.max(0, DAILY_ROAST_CAP - used), unanswered, nudge: unanswered >= MANY };
}

/**
 * Gives the tile references themselves, so a caller can mark each tile as well as test for one.
 */
export const reactedToday = (db: Database, me: string, other: string): string[] =>
  db.all<{ target: string }>(sql`select target from roasts where person = ${me} and other = ${other} and day = ${indiaDay()}`).map(({ target }) => target);

/** Laughs and roasts about what people wrote on their cards, and what their owners answer. */
export function roasts(services: Services): void {
  const { app, db, notify, now } = services;
  db.tables(TABLES);
  const threads = roastThreads(services);

  app.post(suggestionReactPath.pattern, async (c) => {
    const [me, input] = [asker(c), await readInput(c)];
    // The match may be from an earlier day, and snoozed ones are accepted too. Blocked and
    // reported ones count as not found.
    const match = db.get<Match>(sql`select * from matches where id = ${c.req.param('matchId')} and person = ${me} and status not in ('blocked', 'reported')
      and ${reachable(me, sql`other`)}`);
    if (!match) throw notFound('That match');
    const kind = input.oneOf('kind', ['laugh', 'roast']);
    const target = input.text('target_ref', { min: 1, max: 60 });
    const typed = input.text('comment', { max: ROAST_CARD_LIMITS.commentMax });
    const card = cardOf(db, match.other);
    const targetKind = input.oneOf('target_kind', ['prompt', 'meme']);
    const shown = card && parseCard(toCardAnswer(c, db, me, personById(db, match.other)!, card, false));
    // The target has to be a tile of the current card, so a tile removed since the card was shown
    // is refused. Inside this callback kind is the tile's own, not the laugh or roast read above.
    const tile = cardTiles(shown).find(({ kind, ref }) => kind === targetKind && ref === target);
    if (!tile) throw notFound('That answer');
    const comment = withoutPii(typed);

    // The checks and the insert run as one unit, so the count they rely on still holds when the
    // row goes in. The repeat check comes first: somebody who has used up the quota and taps the
    // same tile again hears that they reacted already.
    const thread = db.together(() => {
      if (reactedToday(db, me, match.other).includes(target)) throw new Refusal(409, 'reacted', 'You reacted to this one today.');
      if (!quotaOf(db, me).left) throw new Refusal(429, 'no_roasts_left', 'No roasts left. Fresh ones at midnight.');
      const id = randomUUID();
      db.run(sql`insert into roasts (id, person, other, day, target, target_kind, kind, prompt, quote, comment, at)
        values (${id}, ${me}, ${match.other}, ${indiaDay()}, ${target}, ${targetKind}, ${kind}, ${targetKind === 'prompt' ? tile.title : ''}, ${tile.body}, ${comment || null}, ${now()})`);
      // Only a new match moves on to roasted; a later status such as hi or snoozed is left alone.
      db.run(sql`update matches set status = 'roasted' where id = ${match.id} and status = 'new'`);
      // Any earlier reaction from the other side that wasn't dismissed counts, whatever its day
      // and whether laugh or roast.
      const isMutual = db.get(sql`select 1 from roasts where person = ${match.other} and other = ${me} and state <> 'dismissed'`);
      // Null means either that the other one hasn't reacted or that an open thread exists already.
      // In both cases the reaction can still be answered from the inbox.
      return isMutual && !threads.between(me, match.other) ? threads.open(me, match.other, id) : null;
    });
    notify(match.other, null, roastedCard(kind));
    if (!thread) letAnswer(match.other, me);
    // The quota is counted afresh after the insert, so left already includes this reaction.
    return c.json({ left: quotaOf(db, me).left, thread, stripped: hasPii(typed) });
  });

  app.get(roastInboxPath.pattern, (c) => {
    const me = asker(c);
    // Reactions from people who can't be reached are left out here and in the unanswered count, so
    // the nudge doesn't ask about something the inbox hides.
    const items = db.all<Roast>(sql`select * from roasts where other = ${me} and state <> 'dismissed' and ${reachable(me, sql`person`)} order by at desc limit 50`);
    return c.json({
      items: items.map((item) => {
        // The sender appears by mask alone; the person id stays out of the answer.
        const { alias, seed } = maskOf(db, me, item.person);
        return {
          id: item.id,
          kind: item.kind,
          target_kind: item.target_kind,
          prompt: item.prompt || null,
          quote: item.quote,
          comment: item.comment,
          created_at: item.at,
          seen: item.seen === 1,
          replied: item.state === 'replied',
          thread_id: item.thread,
          from: { alias, seed },
        };
      }),
      quota: quotaOf(db, me),
    });
  });

  app.post(roastInboxSeenPath.pattern, (c) => {
    db.run(sql`update roasts set seen = 1 where other = ${asker(c)}`);
    return c.json({});
  });

  // Requires me to be the one roasted, so senders can't reply to or dismiss their own. A dismissed
  // roast is no longer found, but one already replied to is.
  function findRoast(c: Context<Env>): Roast {
    const me = asker(c);
    const roast = db.get<Roast>(sql`select * from roasts where id = ${c.req.param('reactionId')} and other = ${me} and state <> 'dismissed' and ${reachable(me, sql`person`)}`);
    if (!roast) throw notFound('That roast');
    return roast;
  }

  // Writes in the name of roast.other, the owner of the card. If a thread has to be opened, the
  // owner becomes its one. The roaster's reaction isn't a message, so in a fresh thread this reply
  // alone reveals nobody; that takes a message from the roaster.
  function answer(roast: Roast, text: string): string {
    return db.together(() => {
      const thread = threads.between(roast.person, roast.other)?.id ?? threads.open(roast.other, roast.person, roast.id);
      threads.say(thread, roast.other, text);
      db.run(sql`update roasts set state = 'replied', thread = ${thread} where id = ${roast.id}`);
      return thread;
    });
  }

  app.post(roastReplyPath.pattern, async (c) => {
    const roast = findRoast(c);
    const text = withoutPii((await readInput(c)).text('text', { min: 1, max: THREAD_LIMITS.msgMax }));
    if (!text) throw badInput('Keep contact details out of it.');
    // Replying from the inbox must not get round the limits of a thread that is already running.
    // Without one there are no messages to count, so there is nothing to check.
    const thread = threads.between(roast.person, roast.other);
    if (thread) threads.mayWrite(thread, roast.other);
    return c.json({ thread: answer(roast, text) });
  });

  app.post(roastActionPath.pattern, async (c) => {
    const [me, roast, input] = [asker(c), findRoast(c), await readInput(c)];
    const action = c.req.param('action');
    // Whichever action is chosen, the roast ends up dismissed. An unknown one throws first and
    // leaves it as it was.
    if (action === 'report') report(db, now(), me, 'person', roast.person, input.text('reason', { min: 1, max: 200 }));
    else if (action === 'block') blockPerson(db, me, roast.person, haveMet(db, me, roast.person), now());
    else if (action !== 'dismiss') throw notFound('That');
    db.run(sql`update roasts set state = 'dismissed' where id = ${roast.id}`);
    return c.json({});
  });

  /** Residents of the town answer a roast after a while; whoever is signed in decides for themselves. */
  function letAnswer(resident: string, me: string): void {
    threads.later(resident, 20_000, () => {
      // Picks the newest open roast when the delay ends, not the one that started it. If two come
      // in quickly, the first call answers the second roast and the second call the first. If all
      // have been answered or dismissed by then, nothing happens.
      const roast = db.get<Roast>(sql`select * from roasts where other = ${resident} and person = ${me} and state = 'open' and ${reachable(me, sql`other`)} order by at desc limit 1`);
      if (roast) answer(roast, threads.line(roast.id));
    });
  }
}
