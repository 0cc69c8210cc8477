/*
 * Registers the routes that write, save, list, play, publish and delete decks, with the queries
 * left to the deck store. An order is read and checked by `orderOf`, then `made` runs the writer,
 * checks the quota again and keeps the result as a private deck. One route streams the steps of
 * `made` as they come, while the other waits for the deck alone. Refusals before a stream opens
 * are thrown as usual; later ones are sent as an event.
 */
import { randomInt } from 'node:crypto';
import { findBannedTerms } from '@/core/bannedTerms';
import { checkBirthDate } from '@/core/people/birthDate';
import { myDecksPath } from '@/games/catalogue/playRoutes';
import { isCouplesDeck } from '@/games/catalogue/spec/deckChecks';
import type { GameType } from '@/games/catalogue/spec/GameSpec';
import { validateGameSpec } from '@/games/catalogue/spec/validateGameSpec';
import { COMMUNITY_DECK_SOURCES } from '@/games/community-deck/buildCommunityDeck';
import { AI_KINDS, AI_LANGUAGES } from '@/games/decks/deckKinds';
import { communityDecksPath, createDeckPath, deckPath, draftsPath, playDeckPath, publishDeckPath, writeDeckPath } from '@/games/decks/deckRoutes';
import type { DeckProgress } from '@/games/decks/writing/createGameStream';
import { type DeckRequest, quotaDecision } from '@/games/decks/writing/deckRequest';
import { sseFrame } from '@/games/decks/writing/eventStream';
import { stagePct } from '@/games/decks/writing/stages';
import type { Context } from 'hono';
import { stream } from 'hono/streaming';
import { sql } from '../../database';
import { indiaDay } from '../../indiaDays';
import { readInput } from '../../input';
import { Refusal } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { personById } from '../people/people';
import { communityDecks, DECK_TABLES, deckOf, decksBy, draftsOn, keepDeck, ownDeck, readDeck, shelveTownDecks } from './deckStore';
import { refuseUnsafe, townWriter, writeDeck } from './writeDeck';

/**
 * Counted apart from written decks. `draftsOn` counts rows that still exist, so deleting a draft
 * frees its place.
 */
const DRAFTS_A_DAY = 20;
/** Cards of a room are played on one phone like these. */
const DRAFT_KIND: Partial<Record<GameType, string>> = { guess_title: 'guess', act_it_out: 'charades' };
const LIMITS = { userDaily: 5, globalDaily: 0 };
const KINDS = AI_KINDS.map(({ id }) => id);
const LANGUAGES = AI_LANGUAGES.map(({ id }) => id);

/** Decks that people make from an idea, and share. */
export function decks({ app, db, now, log }: Services): void {
  db.tables(DECK_TABLES);

  // Counts rows in `decks_written` rather than decks, so deleting a written deck gives no place
  // back. It is called before writing, to spare work that can't be kept, and again before keeping.
  function refuseBeyondQuota(me: string): void {
    const written = db.get<{ count: number }>(sql`select count(*) as count from decks_written where person = ${me} and day = ${indiaDay()}`)!;
    const quota = quotaDecision(written.count, 0, LIMITS);
    if (!quota.ok) throw new Refusal(429, quota.reason, `You can make ${quota.limit} games a day.`);
  }

  async function orderOf(c: Context<Env>): Promise<DeckRequest> {
    const input = await readInput(c);
    const order: DeckRequest = {
      prompt: input.text('prompt', { min: 3, max: 200 }),
      kind: input.oneOf('kind', KINDS),
      language: input.oneOf('language', LANGUAGES),
      players: input.has('players') ? input.number('players', { min: 1, max: 50 }) : 4,
      rounds: input.has('rounds') ? input.number('rounds', { min: 1, max: 30, whole: true }) : 10,
      count: input.has('count') ? input.number('count', { min: 1, max: 60 }) : 14,
      ...(input.has('style') && { style: input.text('style', { max: 20 }) }),
      ...(input.has('difficulty') && { difficulty: input.text('difficulty', { max: 20 }) }),
      ...(input.has('formats') && { formats: input.texts('formats', { max: 20, each: 30 }) }),
    };
    const born = personById(db, asker(c))?.birth_date;
    const age = checkBirthDate(born);
    // Both parts are needed: a birth date that fails its check is treated like that of somebody
    // under age.
    if (order.kind === 'couples' && !(age.ok && age.adult)) throw new Refusal(403, 'adults_only', 'Couples decks are 18+ only.');
    refuseBeyondQuota(asker(c));
    refuseUnsafe(order);
    return order;
  }

  // Passes on the writer's progress and returns the kept deck. Nothing in here runs until the
  // first `next()`, so a refusal from `townWriter`, such as an idea without cards, reaches the
  // streaming route inside its `try` and becomes an error event.
  async function* made(order: DeckRequest, me: string): AsyncGenerator<DeckProgress, object> {
    const spec = yield* writeDeck(order, townWriter(order, randomInt(2 ** 32 - 1)));
    // Others may have been written at the same time.
    refuseBeyondQuota(me);
    // Nothing is awaited between the quota check and these inserts, so no other order in this
    // process can take the last place in between.
    const id = db.together(() => {
      db.run(sql`insert into decks_written values (${me}, ${indiaDay()})`);
      return keepDeck(db, me, spec, now());
    });
    // Read back from the database because the answer needs the owner's username and the play
    // count, which the spec doesn't have.
    return deckOf(readDeck(db, id, me));
  }

  app.post(writeDeckPath.pattern, async (c) => {
    const order = await orderOf(c);
    const me = asker(c);
    c.header('content-type', 'text/event-stream; charset=utf-8');
    c.header('cache-control', 'no-cache');
    return stream(c, async (out) => {
      // Stepped by hand because `for await` would drop the generator's return value, and that
      // value is the deck.
      const steps = made(order, me);
      try {
        for (;;) {
          const { done, value } = await steps.next();
          // Whoever has left wants no deck.
          if (out.aborted) {
            // While `made` is waiting at a step, this ends it there, so neither the deck nor its
            // quota row is written.
            await steps.return({});
            return;
          }
          await out.write(done ? sseFrame('done', { stage: 'done', pct: stagePct('done'), deck: value }) : sseFrame(value.stage, value));
          if (done) return;
        }
      } catch (error) {
        // The response has already begun, so its HTTP status can't change and travels in the event
        // instead. Unexpected errors are logged in full, while the phone gets a general message.
        const refused = error instanceof Refusal;
        if (!refused) log(`writing a deck: ${(error as Error).stack}`);
        const { status, code, message } = refused ? error : new Refusal(500, 'failed', 'Something went wrong. Try again.');
        await out.write(sseFrame('error', { stage: 'error', error: message, status, reason: code }));
      }
    });
  });

  app.post(createDeckPath.pattern, async (c) => {
    // Runs the same steps but drops the progress. Refusals are not caught here, so they leave the
    // route as thrown errors.
    const steps = made(await orderOf(c), asker(c));
    for (;;) {
      const { done, value } = await steps.next();
      if (done) return c.json({ deck: value }, 201);
    }
  });

  app.post(draftsPath.pattern, async (c) => {
    const me = asker(c);
    const input = await readInput(c);
    const source = input.oneOf('source', COMMUNITY_DECK_SOURCES);
    const checked = validateGameSpec(input.raw('spec'));
    if (!checked.ok || checked.spec.deck?.couples) throw new Refusal(400, 'bad_deck', 'That is no deck that we can keep.');
    const { spec } = checked;
    // The spec is searched as one JSON text, which covers its title and all its cards in one go.
    if (findBannedTerms(JSON.stringify(spec)).length) throw new Refusal(422, 'unsafe_content', 'That deck did not pass our safety check.');
    if (draftsOn(db, me, now()) >= DRAFTS_A_DAY) throw new Refusal(429, 'daily_limit', `You can save ${DRAFTS_A_DAY} decks a day.`);
    // Fields are picked by name, so whatever else the phone put in the spec is not stored.
    const { gameType, cards, title, language, rounds, roundSeconds, minPlayers, maxPlayers } = spec;
    const about = { title, language, rounds, roundSeconds, minPlayers, maxPlayers, cards, kind: DRAFT_KIND[gameType] ?? gameType };
    // `source` is what makes this deck a draft for `draftsOn`; without it the daily limit would
    // not count it.
    const id = keepDeck(db, me, { ...about, emoji: input.text('emoji', { max: 16 }) || '📚', description: `${cards.length} cards from a room`, howToPlay: [], source }, now());
    return c.json({ deck: deckOf(readDeck(db, id, me)) }, 201);
  });

  app.get(myDecksPath.pattern, (c) => c.json({ decks: decksBy(db, asker(c)).map(deckOf) }));
  app.get(communityDecksPath.pattern, (c) => {
    const me = asker(c);
    // Has to come before the list is read, or the first visitor would miss the town's decks. Later
    // calls find them there and return at once.
    shelveTownDecks(db, now());
    return c.json({ decks: communityDecks(db, me).map(deckOf) });
  });

  app.get(deckPath.pattern, (c) => c.json({ deck: deckOf(readDeck(db, c.req.param('id')!, asker(c))) }));
  app.post(playDeckPath.pattern, (c) => {
    // This read is also the permission check: it throws for a deck that the asker can't see,
    // before the count goes up.
    const { id } = readDeck(db, c.req.param('id')!, asker(c));
    db.run(sql`update decks set plays = plays + 1 where id = ${id}`);
    return c.json({});
  });
  app.post(publishDeckPath.pattern, (c) => {
    const row = ownDeck(db, c.req.param('id')!, asker(c));
    if (isCouplesDeck(deckOf(row))) throw new Refusal(409, 'for_two', 'Couples decks stay private between you two.');
    if (findBannedTerms(row.body).length) throw new Refusal(422, 'unsafe_content', 'That deck did not pass our safety check.');
    db.run(sql`update decks set public = 1 where id = ${row.id}`);
    // The row was read before the update, so its new state is laid over it here instead of reading
    // it again.
    return c.json({ deck: deckOf({ ...row, public: 1 }) });
  });
  app.delete(deckPath.pattern, (c) => {
    // `ownDeck` runs while the statement is being built, so it throws before anything is deleted.
    db.run(sql`delete from decks where id = ${ownDeck(db, c.req.param('id')!, asker(c)).id}`);
    return c.json({});
  });
}
