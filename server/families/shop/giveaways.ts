/*
 * Serves the giveaways: the running ones, free entries, skill answers, what an order earned, the
 * rules page and the proof of a draw. Middleware on the giveaway and product routes first draws
 * whatever is due, so the handlers after it read a stored result. Entries are counted by
 * `weightsOf`; the code here refuses, writes guest rows and closes a draw. The stored proof also
 * holds who had which place, and the proof route tells each person just their own.
 */
import { randomUUID } from 'node:crypto';
import { html } from 'hono/html';
import { DAY_MS } from '@/core/time';
import * as paths from '@/shop/giveaway/giveawayRoutes';
import { drawWinners } from '@/shop/giveaway/rules/draw';
import { normalizeSkillAnswer } from '@/shop/giveaway/rules/giveawaySettings';
import { sha256HexJs } from '@/shop/giveaway/rules/sha256';
import { markdownLiteToText } from '@/shop/product/markdownLite';
import { sql } from '../../database';
import { readInput } from '../../input';
import { badInput, notFound, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import { allGiveaways, countsOf, earnedBy, GIVEAWAY_TABLES, giveawayById, type Held, RULES_VERSION, rulesOf, skillFor, statusOf, toGiveaway, weightsOf } from './giveawayRecords';
import { findOrder } from './orders';

/** A result stays among the running ones for so long. */
const SHOWN_DAYS = 14;

/** Lucky draws for what is bought in the shop, with a free way in, and a proof that anybody can check. */
export function giveaways({ app, db, notify, now }: Services): void {
  db.tables(GIVEAWAY_TABLES);

  /** Whoever asks first after the time of the draw has it drawn. */
  async function draw(giveaway: Held): Promise<void> {
    const { id, row, seed, drawn_at } = giveaway;
    if (drawn_at || Date.parse(row.draw_at) > Date.now()) return;
    // Only confirmed entries take part. Each person gets a fresh random id, so the published list
    // can show the weights without names. The draw and the list use the same array and so agree on
    // ids and order.
    const people = [...weightsOf(db, giveaway, true)].map(([person, { total }]) => ({ person, userId: randomUUID(), weight: total }));
    const { picks, ...totals } = await drawWinners({ seed, entrants: people, alternates: row.alternates_count, sha256Hex: sha256HexJs });
    const proof = {
      algorithm: 'SHA-256, seeded',
      seed,
      seedHash: row.seed_hash,
      ...totals,
      alternates: row.alternates_count,
      picks: picks.map(({ slot, userId, ticket, poolTotal }) => ({ slot, key: userId, ticket, poolTotal })),
      list: people.map(({ userId, weight }) => ({ k: userId, w: weight })),
      // Each person learns their own alone.
      keys: Object.fromEntries(people.map(({ person, userId }) => [person, userId])),
    };
    // The picks carry just the random ids, so the person is looked up through `people`. Without
    // entrants there is no first pick and the winner is null, yet the giveaway still counts as
    // drawn.
    const winner = people.find(({ userId }) => userId === picks[0]?.userId)?.person ?? null;
    // `drawWinners` is awaited, so two requests can both pass the check at the top. `drawn_at is
    // null` lets the first update through; the second changes no row, so its picks are dropped and
    // nobody is told twice.
    const drawn = db.run(sql`update giveaways set proof = ${JSON.stringify(proof)}, winner = ${winner}, drawn_at = ${now()} where id = ${id} and drawn_at is null`);
    if (drawn && winner) notify(winner, null, () => ({ category: 'drops', title: 'You won!', body: `${row.prize_title} is yours. Claim it in the app.`, link: `/giveaway/${id}` }));
  }

  // Hono runs handlers in the order they were registered, so this has to stay above the routes
  // that should see a finished draw.
  for (const path of ['/v1/giveaways/*', '/v1/shop/products/*']) {
    app.use(path, async (_, next) => {
      for (const giveaway of allGiveaways(db)) await draw(giveaway);
      await next();
    });
  }

  app.get(paths.activeGiveawaysPath.pattern, (c) => {
    const since = Date.now() - SHOWN_DAYS * DAY_MS;
    // Giveaways without a draw stay in the list whatever their dates, upcoming ones included;
    // drawn ones leave it 14 days after the draw.
    const shown = allGiveaways(db).filter(({ drawn_at }) => !drawn_at || Date.parse(drawn_at) > since);
    return c.json({ giveaways: shown.map((giveaway) => toGiveaway(c, db, giveaway, asker(c))) });
  });

  app.get(paths.orderEntriesPath.pattern, (c) => {
    const order = findOrder(db, c.req.param('orderId')!);
    // An unknown order has no buyer to match, so it gets the same answer as somebody else's.
    if (order?.buyer !== asker(c)) throw notFound('That order');
    const { product, quantity } = JSON.parse(order.item) as { product?: string; quantity?: number };
    const giveaway = allGiveaways(db).find((each) => each.productIds.includes(product ?? '') && statusOf(each) === 'live');
    if (!giveaway) return c.json({ pending: order.status === 'pending', entries: 0, giveawayId: null });
    // An unpaid order passes 0 items: the weights leave it out, so taking off its quantity would
    // credit it with entries that other orders brought. `myTotal` is still right then.
    const { total, earned } = earnedBy(db, giveaway, order.buyer, order.status === 'paid' ? (quantity ?? 1) : 0);
    return c.json({
      pending: order.status === 'pending',
      entries: earned,
      giveawayId: giveaway.id,
      prizeTitle: giveaway.row.prize_title,
      myTotal: total,
      skill: skillFor(db, giveaway, order.buyer),
    });
  });

  app.get(paths.giveawayPath.pattern, (c) => c.json({ giveaway: toGiveaway(c, db, giveawayById(db, c.req.param('giveawayId')!), asker(c)) }));
  app.get(paths.liveGiveawayPath.pattern, (c) => c.json(countsOf(db, giveawayById(db, c.req.param('giveawayId')!))));

  app.post(paths.enterGiveawayPath.pattern, async (c) => {
    const [me, giveaway, input] = [asker(c), giveawayById(db, c.req.param('giveawayId')!), await readInput(c)];
    if (input.raw('acceptRules') !== true) throw badInput('Accept the rules first.');
    if (input.text('rulesVersion') !== RULES_VERSION) throw new Refusal(409, 'rules_changed', 'The rules have changed. Read them again.');
    // Read afresh for the refusals below. The first two name their reason; `canEnterFree` then
    // catches the rest, which is a giveaway that is not live, has no free way in, or a person at
    // the cap.
    const { canEnterFree, eligibility, mine } = toGiveaway(c, db, giveaway, me);
    if (!eligibility.ok) throw new Refusal(403, eligibility.code, eligibility.message);
    if (mine.enteredFree) throw new Refusal(409, 'entered', 'You already have your free entry.');
    if (!canEnterFree) throw new Refusal(409, 'closed', 'There is no free entry right now.');
    // A skill answer may have made the row already, so on a conflict only `free` changes and the
    // tries are kept. It is set and not added to, so it cannot go beyond one.
    db.run(sql`insert into giveaway_guests (giveaway, person, free) values (${giveaway.id}, ${me}, 1) on conflict do update set free = 1`);
    return c.json({ entries: weightsOf(db, giveaway).get(me)?.total ?? 0 });
  });

  app.post(paths.skillPath.pattern, async (c) => {
    const [me, giveaway] = [asker(c), giveawayById(db, c.req.param('giveawayId')!)];
    const answer = normalizeSkillAnswer((await readInput(c)).text('answer', { min: 1, max: 80 }));
    const skill = skillFor(db, giveaway, me);
    if (!skill || giveaway.drawn_at) throw new Refusal(409, 'closed', 'There is nothing to answer any more.');
    // A right answer is final: sending another costs no try and cannot turn `correct` back.
    if (skill.correct) return c.json({ correct: true, attemptsLeft: skill.attemptsLeft });
    if (skill.attemptsLeft <= 0) throw new Refusal(409, 'no_tries', 'There are no tries left.');
    const correct = answer === normalizeSkillAnswer(giveaway.answer ?? '');
    // The row may stem from a free entry, whose `free` stays as it is. On a conflict `tries` is
    // the stored number, so the count goes on from there.
    db.run(sql`insert into giveaway_guests (giveaway, person, tries, correct) values (${giveaway.id}, ${me}, 1, ${correct})
      on conflict do update set tries = tries + 1, correct = ${correct}`);
    // `skill` was read before the write, so this try is taken off by hand: 2 left before means 1
    // now.
    return c.json({ correct, attemptsLeft: skill.attemptsLeft - 1 });
  });

  // The `html` tag escapes the text put into it, and `pre-wrap` keeps the line breaks of the
  // rules, which come as plain text.
  app.get(paths.rulesPagePath.pattern, (c) =>
    c.html(html`<!doctype html>
      <html lang="en">
        <meta charset="utf-8" /><meta name="viewport" content="width=device-width" /><title>Official rules · Quipzy</title>
        <body style="margin: 0 auto; max-width: 560px; padding: 24px 16px; font: 16px/1.5 system-ui, sans-serif; white-space: pre-wrap">${markdownLiteToText(rulesOf(giveawayById(db, c.req.param('giveawayId')!)))}</body>
      </html>`),
  );
  app.get(paths.proofPath.pattern, (c) => {
    const { proof, row } = giveawayById(db, c.req.param('giveawayId')!);
    // `keys` tells which person had which place, so it is taken out before the rest is spread into
    // the answer. Before the draw there is no proof, and the answer is the seed's hash with an
    // empty `myKey`, which is also what people without a place get.
    const { keys = {}, ...published } = JSON.parse(proof ?? '{}');
    return c.json({ seedHash: row.seed_hash, ...published, myKey: keys[asker(c)] ?? '' });
  });
}
