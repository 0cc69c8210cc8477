/*
 * Deals out a daily set of memes and turns the swipes on them into a humour profile. The set isn't
 * stored: `todays` works it out afresh from the day, the age pool and the memes in the table, so
 * reading and swiping agree as long as these don't change. Swipes are kept by person, meme and
 * day, and `humourOf` weighs them by age. With personalised recommendations off, no memes are
 * shown and no swipe is accepted.
 */
import { shuffleByText } from '@/core/chance';
import { ageBandOfBirthDate } from '@/core/people/ageRules';
import { strArray } from '@/core/records/readers';
import { HUMOUR_KEYS } from '@/core/records/roastCard';
import { type HumourProfile, humourVector, isSwipeValue, MEME_DAY_SIZE, MEME_POOL_MIN, memePoolFor } from '@/match/humourRules';
import { memeOfDayPath, memeSwipePath } from '@/match/matchRoutes';
import { type Database, sql } from '../../database';
import { indiaDay } from '../../indiaDays';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { badInput, notFound, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import { personById } from '../people/people';
import { switchesOf } from '../settings';

/**
 * The day is part of the key, so a meme that returns in a later round can be swiped again and
 * counts anew.
 */
const TABLES = `
  create table memes (id text primary key, picture text not null, caption text not null, styles text not null, pools text not null) strict;
  create table meme_swipes (
    person text not null references people on delete cascade, meme text not null references memes on delete cascade,
    day integer not null, value integer not null, primary key (person, meme, day)
  ) strict;
`;

interface Meme {
  id: string;
  picture: string;
  caption: string;
  styles: string;
  pools: string;
}

const TOP = 3;

/** What somebody's swipes say about their humour. */
export function humourOf(db: Database, person: string): HumourProfile {
  const today = indiaDay();
  const swipes = db.all<{ value: number; day: number; styles: string }>(sql`select value, day, styles from meme_swipes join memes on id = meme where person = ${person}`);
  // `ageDays` is 0 for today's swipes and grows by one each day. Both days must come from
  // `indiaDay`, or the difference means nothing.
  return humourVector(swipes.map(({ value, day, styles }) => ({ value, ageDays: today - day, styles: strArray(styles) })));
}

export const allowsRecommendations = (db: Database, person: string): boolean => switchesOf(db, person, 'privacy').personalisedRecs;

/** Five memes a day, the same for everybody of an age; all of them come before one returns. */
export function memes({ app, db }: Services): void {
  db.tables(TABLES);

  function todays(me: string) {
    // Whose age nobody knows sees what suits the youngest.
    const pool = memePoolFor(ageBandOfBirthDate(personById(db, me)!.birth_date) ?? '13-17');
    // Sorted by id because the shuffle starts from this order; the same text gives the same set
    // only for the same list.
    const all = db.all<Meme>(sql`select * from memes order by id`).filter(({ pools }) => strArray(pools).includes(pool));
    // The minimum must be no smaller than `MEME_DAY_SIZE`, or `rounds` below could be 0 and
    // `start` no number.
    if (all.length < MEME_POOL_MIN) return { pool, set: [] };
    const [day, rounds] = [indiaDay(), Math.floor(all.length / MEME_DAY_SIZE)];
    // With 20 memes and five a day there are 4 rounds. Day 20001 gives 20001 % 4 = 1, so memes 5
    // to 9 of shuffle 5000. Days 20000 to 20003 share that shuffle and don't overlap; day 20004
    // begins shuffle 5001.
    const start = (day % rounds) * MEME_DAY_SIZE;
    return { pool, set: shuffleByText(all, `memes ${Math.floor(day / rounds)}`).slice(start, start + MEME_DAY_SIZE) };
  }
  const swipedToday = (me: string) => new Set(db.all<{ meme: string }>(sql`select meme from meme_swipes where person = ${me} and day = ${indiaDay()}`).map(({ meme }) => meme));

  app.get(memeOfDayPath.pattern, (c) => {
    const me = asker(c);
    const [{ pool, set }, swiped, consents] = [todays(me), swipedToday(me), allowsRecommendations(db, me)];
    const left = set.filter(({ id }) => !swiped.has(id));
    // `available` looks at the set and not at what is left, so it stays true after the last swipe,
    // when `memes` is empty.
    return c.json({
      available: consents && set.length > 0,
      pool,
      done: set.length - left.length,
      size: MEME_DAY_SIZE,
      consent: consents ? 'on' : 'off',
      memes: consents ? left.map(({ id, picture, caption, styles }) => ({ id, image_url: absolute(c, picture), caption, styles: strArray(styles) })) : [],
    });
  });

  app.post(memeSwipePath.pattern, async (c) => {
    const [me, input] = [asker(c), await readInput(c)];
    const value = input.number('value');
    if (!isSwipeValue(value)) throw badInput('"value" is no swipe.');
    if (!allowsRecommendations(db, me)) throw new Refusal(403, 'no_consent', 'Personalised recommendations are off.');
    const { set } = todays(me);
    // Searched in today's set, so a meme of another day or pool is not found even though it
    // exists.
    const meme = set.find(({ id }) => id === input.text('meme'));
    if (!meme) throw notFound('That meme');
    // The first swipe of the day stands: after a 2, a -1 for the same meme changes nothing and
    // still gets a normal answer.
    db.run(sql`insert or ignore into meme_swipes values (${me}, ${meme.id}, ${indiaDay()}, ${value})`);
    const { vec } = humourOf(db, me);
    // Read after the insert, so this swipe already counts. Styles at zero or below are left out,
    // which can make `top` shorter than three or empty; equal ones keep the order of
    // `HUMOUR_KEYS`.
    const loved = HUMOUR_KEYS.filter((key) => vec[key]! > 0).toSorted((one, other) => vec[other]! - vec[one]!);
    const swiped = swipedToday(me);
    return c.json({ top: loved.slice(0, TOP), done: set.filter(({ id }) => swiped.has(id)).length, size: MEME_DAY_SIZE });
  });
}
