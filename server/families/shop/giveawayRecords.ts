/*
 * Stores the shop's giveaways and works out from paid orders and guest rows who has how many
 * entries and what one person sees of it. `weightsOf` is at the centre: public counts, a person's
 * standing, what an order earned and the draw itself come from it, and no running total is kept.
 * `standing` gathers the facts about one person, which `toGiveaway` and `dropOf` shape into two
 * different answers. Rows pass through `held` first, which parses their JSON columns.
 */
import type { Context } from 'hono';
import { DAY_MS } from '@/core/time';
import { rulesPagePath } from '@/shop/giveaway/giveawayRoutes';
import { fillRules } from '@/shop/giveaway/rules/officialRules';
import { GIVEAWAY_LIMITS, type GiveawayRow } from '@/shop/giveaway/rules/limits';
import { acceptsEntries } from '@/shop/giveaway/rules/schedule';
import { giveawayEligibility, giveawayWeight, topPercent, winnerPublicName } from '@/shop/giveaway/rules/standing';
import { type Database, sql } from '../../database';
import { absolute } from '../../media/media';
import { notFound } from '../../refusal';
import { friendsWhoJoined } from './referrals';

/** `settings` is a giveaway's row as its rules read it, `products` whose purchase brings entries, `proof` how it was drawn. */
export const GIVEAWAY_TABLES = `
  create table giveaways (
    id text primary key, drop_id text, settings text not null, products text not null, answer text, seed text not null,
    proof text, winner text references people on delete set null, drawn_at text
  ) strict;
  create table giveaway_guests (
    giveaway text not null references giveaways on delete cascade, person text not null references people on delete cascade,
    free integer not null default 0, tries integer not null default 0, correct integer not null default 0, primary key (giveaway, person)
  ) strict;
`;

/**
 * A free entry has to send this very string, so changing it refuses clients that still show the
 * former rules until they have fetched them again.
 */
export const RULES_VERSION = '1';
/** What friends who joined may add. */
const DROP = { title: 'Quipzy Drops', referral_bonus_cap: 5 };

/**
 * The columns as they are stored, with `settings` and `products` still JSON text. `seed` and
 * `answer` come along in each object, so an answer to a client must name its fields, as
 * `toGiveaway` and `dropOf` do, and not spread the whole.
 */
interface Stored {
  id: string;
  drop_id: string | null;
  settings: string;
  products: string;
  answer: string | null;
  proof: string | null;
  seed: string;
  winner: string | null;
  drawn_at: string | null;
}

/**
 * `row` is typed as complete, but `held` just parses it, so the stored settings must really
 * contain each field.
 */
export interface Held extends Stored {
  row: Required<GiveawayRow>;
  productIds: string[];
}

const held = (stored: Stored): Held => ({ ...stored, row: JSON.parse(stored.settings), productIds: JSON.parse(stored.products) });

export const allGiveaways = (db: Database): Held[] => db.all<Stored>(sql`select * from giveaways`).map(held);

export function giveawayById(db: Database, id: string): Held {
  const stored = db.get<Stored>(sql`select * from giveaways where id = ${id}`);
  if (!stored) throw notFound('That giveaway');
  return held(stored);
}

/**
 * `free` and `correct` are 0 or 1, `tries` counts the answers given, right or wrong. The row first
 * appears with a free entry or an answer, whichever comes first.
 */
type Guest = { person: string; free: number; tries: number; correct: number };

/** Friends who joined add to what somebody has bought and been given. */
const weigh = (db: Database, { row }: Held, person: string, { purchase, free }: { purchase: number; free: number }) =>
  giveawayWeight({ purchase, free, referrals: friendsWhoJoined(db, person), referralCap: DROP.referral_bonus_cap, maxPerUser: row.max_entries_per_user });

/** Everybody's entries, as they count now. `confirmed`: only what a right answer has confirmed, where one is asked for. */
export function weightsOf(db: Database, giveaway: Held, confirmed = false) {
  const { id, row, productIds } = giveaway;
  // Adds up the quantities of paid orders for the giveaway's products. The start belongs to the
  // window and the end does not. The times are compared as text and so have to share one ISO form.
  const bought = db.all<{ person: string; n: number }>(sql`select buyer as person, sum(item ->> 'quantity') as n from orders
    where buyer is not null and status = 'paid' and seller = 'shop' and item ->> 'product' in (${productIds}) and settled_at >= ${row.starts_at} and settled_at < ${row.ends_at} group by buyer`);
  const guests = new Map(db.all<Guest>(sql`select * from giveaway_guests where giveaway = ${id}`).map((guest) => [guest.person, guest]));
  const items = new Map(bought.map(({ person, n }) => [person, n]));
  const asks = confirmed && row.entry_mode === 'purchase_only';
  // Both sources are joined, so a free entry alone is enough to be counted. For a confirmed count
  // of a `purchase_only` giveaway, people without a right answer drop out; in other modes
  // `confirmed` changes nothing.
  const people = [...new Set([...items.keys(), ...guests.keys()])].filter((person) => !asks || guests.get(person)?.correct);
  return new Map(
    people
      .map((person) => {
        // Somebody may have a guest row just from answering, with no items and no free entry.
        // Whoever comes to a total of 0 is filtered out below, so the size of the map is the
        // number of entrants.
        const purchase = (items.get(person) ?? 0) * row.entries_per_item;
        return [person, weigh(db, giveaway, person, { purchase, free: guests.get(person)?.free ?? 0 })] as const;
      })
      .filter(([, { total }]) => total > 0),
  );
}

/** What so many bought items added for somebody: less when they reached the cap, and nothing beyond it. */
export function earnedBy(db: Database, giveaway: Held, person: string, items: number) {
  const now = weightsOf(db, giveaway).get(person);
  if (!now) return { total: 0, earned: 0 };
  // Weighs the same person again as if these items had not been bought; the difference is what
  // they added. With a cap of 20, one entry per item and nothing else, a third order of 8 makes 24
  // items: 20 now, 16 without it, so 4 earned. This needs `purchase` to be the figure before the
  // cap, and the items to be among those counted already.
  const before = weigh(db, giveaway, person, { ...now, purchase: now.purchase - items * giveaway.row.entries_per_item });
  return { total: now.total, earned: now.total - before.total };
}

const totalOf = (weights: ReturnType<typeof weightsOf>) => [...weights.values()].reduce((sum, { total }) => sum + total, 0);

/**
 * Counts entries that no right answer has confirmed as well, so a `purchase_only` giveaway can
 * show more here than take part in its draw.
 */
export function countsOf(db: Database, giveaway: Held) {
  const weights = weightsOf(db, giveaway);
  return { totalEntries: totalOf(weights), entrants: weights.size, at: new Date().toISOString(), status: statusOf(giveaway) };
}

/**
 * The order matters: a finished draw outranks the dates, and `acceptsEntries` is asked after the
 * start has passed, so that its no can only mean closed.
 */
export function statusOf({ row, drawn_at }: Held): 'upcoming' | 'live' | 'closed' | 'drawn' {
  if (drawn_at) return 'drawn';
  if (Date.now() < Date.parse(row.starts_at)) return 'upcoming';
  return acceptsEntries(row) ? 'live' : 'closed';
}

const guestOf = (db: Database, { id }: Held, person: string): Guest =>
  db.get<Guest>(sql`select * from giveaway_guests where giveaway = ${id} and person = ${person}`) ?? { person, free: 0, tries: 0, correct: 0 };

/**
 * Null means that there is no question. A right answer uses up a try like a wrong one. `required`
 * is true just for `purchase_only`, the one mode in which the draw leaves out people without a
 * right answer.
 */
export function skillFor(db: Database, giveaway: Held, person: string) {
  const { row } = giveaway;
  if (!row.skill_question) return null;
  const { tries, correct } = guestOf(db, giveaway, person);
  return {
    question: row.skill_question,
    options: row.skill_options,
    required: row.entry_mode === 'purchase_only',
    answered: tries > 0,
    correct: correct === 1,
    attemptsLeft: GIVEAWAY_LIMITS.skillAttempts - tries,
  };
}

const usernameOf = (db: Database, person: string) => db.get<{ username: string }>(sql`select username from people where id = ${person}`)?.username;
const STAGE = 'Prize to be claimed';

/** What one person sees of it. */
function standing(db: Database, giveaway: Held, me: string) {
  const { row } = giveaway;
  const weights = weightsOf(db, giveaway);
  // Somebody without entries is missing from the map, and gets a weight made from the cap alone,
  // so that the answers can read the same fields for everybody.
  const mine = weights.get(me) ?? giveawayWeight({ maxPerUser: row.max_entries_per_user });
  const asker = db.get<{ birth_date: string | null; state: string | null }>(sql`select birth_date, state from people where id = ${me}`)!;
  const eligibility = giveawayEligibility({ birthDate: asker.birth_date, state: asker.state, minAge: row.min_age, excludedStates: row.excluded_states });
  const enteredFree = guestOf(db, giveaway, me).free === 1;
  // How many people have each total: totals of 3, 3 and 20 give 3 → 2 and 20 → 1. `topPercent`
  // places this person among them.
  const buckets = new Map<number, number>();
  for (const { total } of weights.values()) buckets.set(total, (buckets.get(total) ?? 0) + 1);
  // Speaks of the giveaway alone. Whether this person may still use the free entry is decided by
  // `canEnterFree` in `toGiveaway`.
  const takesFree = row.entry_mode === 'purchase_or_free' && row.free_entry_enabled && statusOf(giveaway) === 'live';
  return { mine, weights, eligibility, enteredFree, takesFree, capped: mine.total >= row.max_entries_per_user, top: topPercent(mine.total, buckets) };
}

const winnerName = (db: Database, winner: string) => winnerPublicName({ username: usernameOf(db, winner), stage: 'verified' });
const prizeOf = (c: Context, { row }: Held) => ({
  title: row.prize_title,
  description: row.prize_description,
  images: row.prize_images.map((image) => absolute(c, image)),
  retailValue: Number(row.retail_value),
});

export const rulesOf = ({ row }: Held): string => fillRules(row, DROP);

/**
 * The route for free entries decides by `canEnterFree`, `eligibility` and `mine` from here, so
 * changing them changes who gets in and not just what is displayed. `result` stays null after a
 * draw without a winner.
 */
export function toGiveaway(c: Context, db: Database, giveaway: Held, me: string) {
  const { id, row, drop_id, productIds, winner, drawn_at } = giveaway;
  const { mine, weights, eligibility, enteredFree, takesFree, capped, top } = standing(db, giveaway, me);
  return {
    id,
    dropId: drop_id,
    productIds,
    status: statusOf(giveaway),
    startsAt: row.starts_at,
    endsAt: row.ends_at,
    prize: prizeOf(c, giveaway),
    rules: rulesOf(giveaway),
    rulesVersion: RULES_VERSION,
    entryMode: row.entry_mode,
    entriesPerItem: row.entries_per_item,
    maxEntriesPerUser: row.max_entries_per_user,
    minAge: row.min_age,
    canEnterFree: takesFree && !enteredFree && eligibility.ok && !capped,
    eligibility,
    mine: { total: mine.total, topPercent: top, capped, enteredFree },
    skill: skillFor(db, giveaway, me),
    result: drawn_at && winner ? { iWon: winner === me, winner: winnerName(db, winner), stageLabel: STAGE } : null,
    totalEntries: totalOf(weights),
    entrants: weights.size,
  };
}

/** The draw that comes with a product, for the product's own page. */
export function dropOf(c: Context, db: Database, productId: string, me: string) {
  // Takes the first giveaway that lists the product, whatever its status, so a closed or drawn one
  // still shows on the page.
  const giveaway = allGiveaways(db).find(({ productIds }) => productIds.includes(productId));
  if (!giveaway) return null;
  const { id, row, drop_id, productIds, winner, drawn_at } = giveaway;
  const { mine, weights, enteredFree, takesFree, capped } = standing(db, giveaway, me);
  // Counts units towards the goal, and unlike `weightsOf` includes orders without a buyer. `sum`
  // over no rows is null, which becomes 0 in `progress`.
  const sold = db.get<{ n: number | null }>(sql`select sum(item ->> 'quantity') as n from orders
    where status = 'paid' and seller = 'shop' and item ->> 'product' in (${productIds}) and settled_at >= ${row.starts_at} and settled_at < ${row.ends_at}`)!.n;
  // `room` is what is left below the cap: 20 allowed and 16 held leave 4. `freeEntry.available`
  // can be true for somebody who has entered already, so it has to be read together with
  // `entered`.
  return {
    giveawayId: id,
    dropId: drop_id ?? '',
    dropTitle: DROP.title,
    entryMode: row.entry_mode,
    prize: prizeOf(c, giveaway),
    entriesPerItem: row.entries_per_item,
    maxEntriesPerUser: row.max_entries_per_user,
    status: statusOf(giveaway),
    startsAt: row.starts_at,
    endsAt: row.ends_at,
    drawAt: row.draw_at,
    progress: { totalEntries: totalOf(weights), entrants: weights.size, unitsSold: sold ?? 0, goal: row.units_goal, at: new Date().toISOString() },
    mine: { total: mine.total, purchase: mine.purchase, free: mine.free, capped, room: row.max_entries_per_user - mine.total },
    freeEntry: { available: takesFree, entered: enteredFree },
    skill: skillFor(db, giveaway, me),
    rulesUrl: absolute(c, rulesPagePath(id)),
    winner:
      drawn_at && winner
        ? {
            name: winnerName(db, winner),
            stage: 'verified',
            stageLabel: STAGE,
            iWon: winner === me,
            drawnAt: drawn_at,
            claimDeadline: new Date(Date.parse(drawn_at) + row.claim_window_days * DAY_MS).toISOString(),
          }
        : null,
  };
}
