/*
 * Puts a fixed list of giveaways into the database, passing each through two checks and throwing
 * at the first one that fails. The checked settings become one JSON row, while the answer to the
 * skill question and the seed of the draw go into columns of their own. Giveaways that have
 * already opened then get entries from some residents. The drops must be in their table
 * beforehand, since a giveaway can be tied to one by its title.
 */
import { DAY_MS } from '@/core/time';
import { validateGiveaway } from '@/shop/giveaway/rules/giveawaySettings';
import { goLiveProblems } from '@/shop/giveaway/rules/officialRules';
import { sha256HexSync } from '@/shop/giveaway/rules/sha256';
import { type Database, sql } from '../database';
import type { Random } from './random';

/** The official rules of every giveaway, before they are filled in. */
const RULES = `# {{prize_title}}

{{entry_headline}}

## When
- Entries open {{starts_at}} and close {{ends_at}}.
- The winner is drawn {{draw_at}}.

## How to enter
{{how_to_enter}}
- At most {{max_entries_per_user}} entries per person. Friends who join with your code can add up to {{referral_cap}}.

## Skill question
{{skill_question}}

## The prize
{{prize_description}} It is worth ₹{{retail_value}}. It can't be swapped for money.

## Who may enter
People of {{min_age}} or older who live in India. Excluded states: {{excluded_states}}.

## The draw
Everybody's entries go into one list. The seed behind this fingerprint picks from it, and is published afterwards, so that anybody can repeat the draw: {{seed_hash}}
- The winner has {{claim_window_days}} days to claim. After that one of {{alternates_count}} others gets the prize.

## Fair play
{{normal_pricing}} {{promo_nature}}`;

/** Days from now; `products` and `pictures` as the shop numbers and names them. */
const GIVEAWAYS = [
  {
    title: 'Comfort set', description: 'The flame plushie, the chai mug, and an evening off.', worth: 1048, pictures: ['plushie', 'mug'], products: [0, 3],
    opens: -3, closes: 9, free: true, goal: 200,
  },
  {
    title: 'Golden attendance cap', description: 'The only one with golden letters. No college has let it in yet.', worth: 1999, pictures: ['cap'], products: [5, 6],
    opens: -2, closes: 6, free: false, question: 'How much attendance do most colleges ask for?', options: ['74%', '75%', '100%'], answer: '75%',
  },
  { title: 'Year of chai', description: 'A mug, and a kilo of chai every month.', worth: 3600, pictures: ['mug'], products: [4], opens: 3.5, closes: 10, free: true, drop: 'Chai for a year' },
  { title: 'Very first flame plushie', description: 'Number one of all that were ever sewn.', worth: 999, pictures: ['plushie'], products: [1], opens: -20, closes: -2, free: true },
];

/** Opens them as the people at Quipzy would: only what passes every check. */
export function openGiveaways(db: Database, random: Random, residents: readonly { id: string }[], productId: (n: number) => string, picture: (name: string) => string): void {
  // Negative days lie in the past and fractions count too: with `opens` at -3 and `closes` at 9,
  // entries began three days ago and the draw, half a day after the close, is 9.5 days ahead.
  const at = (days: number) => new Date(Date.now() + days * DAY_MS).toISOString();
  for (const { title, description, worth, pictures, products, opens, closes, free, goal, question, options, answer, drop } of GIVEAWAYS) {
    const checked = validateGiveaway({
      prizeTitle: title, prizeDescription: description, prizeImages: pictures.map(picture), retailValue: worth, startsAt: at(opens), endsAt: at(closes), drawAt: at(closes + 0.5),
      rulesMd: RULES, entryMode: free ? 'purchase_or_free' : 'purchase_only', freeEntryEnabled: free, skillQuestion: question, skillOptions: options, skillAnswer: answer, unitsGoal: goal,
      maxEntriesPerUser: 20,
    });
    if (!checked.ok) throw new Error(checked.error);
    // The answer is split off so that it isn't written out with the other settings; the row tells
    // only whether there is one, in `skill_set`.
    const { skillAnswer, ...settings } = checked.value;
    // A random id is hashed into the seed, and the seed is hashed again for the row. Whoever knows
    // the seed later can compare it with that fingerprint, but can't get the seed from it.
    const seed = sha256HexSync(random.id());
    // Each capital becomes an underscore and a small letter, so `prizeTitle` turns into
    // `prize_title`, the spelling of the marks in RULES. The fields after the spread win over
    // settings of the same name.
    const row = {
      ...Object.fromEntries(Object.entries(settings).map(([name, value]) => [name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`), value])),
      status: 'live', skill_set: Boolean(skillAnswer), legal_signoff_at: at(opens - 1), seed_hash: sha256HexSync(seed),
    };
    // The moment handed over is the giveaway's start, not the present: the list holds one that
    // closed two days ago and one that opens in three and a half.
    const problems = goLiveProblems(row, Date.parse(settings.startsAt));
    if (problems.length > 0) throw new Error(problems.join(' '));
    const id = random.id();
    // The title has to match a drop letter for letter, so a drop that is renamed in DROPS needs
    // the same change in GIVEAWAYS.
    const dropId = drop ? db.get<{ id: string }>(sql`select id from drops where title = ${drop}`)!.id : null;
    db.run(sql`insert into giveaways (id, drop_id, settings, products, answer, seed)
      values (${id}, ${dropId}, ${JSON.stringify(row)}, ${JSON.stringify(products.map(productId))}, ${skillAnswer ?? null}, ${seed})`);
    // Before the opening nobody has entered, and the first resident is left out. Each of the
    // others enters with a chance of 40 in 100.
    for (const person of opens < 0 ? residents.slice(1) : []) {
      if (random.next() < 0.4) db.run(sql`insert into giveaway_guests (giveaway, person, free, correct) values (${id}, ${person.id}, ${free}, 1)`);
    }
  }
}
