/*
 * Stores one review per person and page, with votes on it, and serves them as lists. A shared
 * select adds the author and the vote counts to a review, and toRecord turns such a row into what
 * the phone gets. The asker's own review travels apart from the list, both when reading and after
 * saving. Stars are counted over all reviews of the page, whoever asks.
 */
import type { Context } from 'hono';
import { buzzReviewPath, buzzReviewsPath, buzzReviewVotePath } from '@/buzz/buzzRoutes';
import { parseReviewInput, REVIEW_PAGE, reviewCursor } from '@/buzz/page/reviews/reviewRules';
import { entityStyleFor } from '@/buzz/styles/entityStyles';
import { findBannedTerms } from '@/core/bannedTerms';
import { type Database, sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { badInput, notFound } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { factsOf, pageBySlug, type PageRow } from './buzzPages';
import { reachable } from '../people/people';

/**
 * unique (page, person) is what the upsert in the save route relies on. Votes have the kind in
 * their key, so one person may find a review both helpful and funny.
 */
const REVIEW_TABLES = `
  create table buzz_reviews (
    id text primary key, page text not null references buzz_pages on delete cascade, person text not null references people on delete cascade,
    rating integer not null, text text not null, tags text not null, spoiler integer not null, created_at text not null, edited integer not null default 0,
    unique (page, person)
  ) strict;
  create table buzz_review_votes (
    review text not null references buzz_reviews on delete cascade, person text not null references people on delete cascade,
    kind text not null, primary key (review, person, kind)
  ) strict;
`;

/**
 * What the shared select gives. spoiler, edited and the my_ columns are 0 or 1, and tags is JSON
 * text, until toRecord converts them.
 */
interface ReviewRow {
  id: string;
  rating: number;
  text: string;
  tags: string;
  spoiler: number;
  created_at: string;
  edited: number;
  username: string;
  avatar_url: string | null;
  helpful: number;
  funny: number;
  my_helpful: number;
  my_funny: number;
}

/** How many gave one star, two stars … */
export function starsOf(db: Database, page: string): { dist: number[] } {
  const rows = db.all<{ rating: number; n: number }>(sql`select rating, count(*) as n from buzz_reviews where page = ${page} group by rating`);
  // Stars that nobody gave have no row, so the five places are filled here: two fives and one two
  // give [0, 1, 0, 0, 2].
  return { dist: [1, 2, 3, 4, 5].map((star) => rows.find(({ rating }) => rating === star)?.n ?? 0) };
}

const styleOf = (db: Database, page: PageRow) => entityStyleFor(page.type, page.slug, factsOf(db, page));

/** The stars that people give a Buzz page, and why. */
export function buzzReviews({ app, db, now }: Services): void {
  db.tables(REVIEW_TABLES);

  // Refers to buzz_reviews.id of the query around it, so it works just inside a select from
  // buzz_reviews.
  const votes = (kind: 'helpful' | 'funny') => sql`(select count(*) from buzz_review_votes where review = buzz_reviews.id and kind = ${kind})`;
  const voted = (kind: 'helpful' | 'funny', me: string) =>
    sql`exists (select 1 from buzz_review_votes where review = buzz_reviews.id and kind = ${kind} and person = ${me})`;
  // Stops after the join, so that each caller adds its own `where`.
  const reviews = (me: string) => sql`select buzz_reviews.*, username, avatar_url, ${votes('helpful')} as helpful, ${votes('funny')} as funny,
    ${voted('helpful', me)} as my_helpful, ${voted('funny', me)} as my_funny
    from buzz_reviews join people on people.id = person`;

  // The named fields are taken out of the row first; otherwise the spread would send them a second
  // time, flat beside `user` and `my_votes`.
  const toRecord = (c: Context<Env>, { username, avatar_url, my_helpful, my_funny, ...row }: ReviewRow) => ({
    ...row,
    tags: JSON.parse(row.tags) as string[],
    spoiler: row.spoiler === 1,
    edited: row.edited === 1,
    status: 'published',
    user: { username, avatar_url: absolute(c, avatar_url) },
    my_votes: { helpful: my_helpful === 1, funny: my_funny === 1 },
  });

  const ownReview = (c: Context<Env>, page: string) => {
    const row = db.get<ReviewRow>(sql`${reviews(asker(c))} where page = ${page} and person = ${asker(c)}`);
    return row ? toRecord(c, row) : null;
  };

  app.get(buzzReviewsPath.pattern, (c) => {
    const me = asker(c);
    const { id } = pageBySlug(db, me, c.req.param('slug')!);
    const sort = c.req.query('sort') === 'new' ? 'new' : 'top';
    const from = reviewCursor(sort, c.req.query('cursor'));
    if (!from) throw badInput('That list can not go on from there.');
    // Among reviews with as many votes, those with words come before bare stars, then the newer
    // ones.
    const order = sort === 'new' ? sql`created_at desc` : sql`helpful + funny desc, text <> '' desc, created_at desc`;
    // Asks for one row more than a page holds, which tells whether there is a next page without a
    // count. The asker's own review is left out as it goes in `mine`. "~" sorts after the digits
    // that a date begins with, so without a `before` the time limit lets everything through.
    const rows = db.all<ReviewRow>(sql`${reviews(me)} where page = ${id} and person <> ${me} and ${reachable(me, sql`person`)}
      and created_at < ${from.before ?? '~'} order by ${order} limit ${REVIEW_PAGE + 1} offset ${from.offset}`);
    const items = rows.slice(0, REVIEW_PAGE);
    // The two orders go on differently: "new" from the time of the last review shown, "top" from
    // an offset. A first full page of "top" gives REVIEW_PAGE as its next cursor.
    const next = rows.length > REVIEW_PAGE ? (sort === 'new' ? items.at(-1)!.created_at : String(from.offset + REVIEW_PAGE)) : null;
    return c.json({ summary: starsOf(db, id), mine: ownReview(c, id), items: items.map((row) => toRecord(c, row)), next });
  });

  app.put(buzzReviewPath.pattern, async (c) => {
    const me = asker(c);
    const page = pageBySlug(db, me, c.req.param('slug')!);
    // The page's style goes into the check, so the same tag can pass on one kind of page and be
    // dropped on another.
    const checked = parseReviewInput((await readInput(c)).all, styleOf(db, page));
    if (!checked.ok) throw badInput(checked.error);
    const { rating, text, tags, spoiler } = checked.value;
    if (findBannedTerms(text).length > 0) throw badInput('That breaks our community rules. Put it another way.');
    // A second save updates the row in place. The id and created_at stay as they were, so votes
    // remain attached and an edit doesn't lift the review to the top of the "new" list.
    db.run(sql`insert into buzz_reviews (id, page, person, rating, text, tags, spoiler, created_at)
      values (${crypto.randomUUID()}, ${page.id}, ${me}, ${rating}, ${text}, ${JSON.stringify(tags)}, ${spoiler}, ${now()})
      on conflict (page, person) do update set rating = excluded.rating, text = excluded.text, tags = excluded.tags, spoiler = excluded.spoiler, edited = 1`);
    return c.json({ review: ownReview(c, page.id), held: false });
  });

  app.delete(buzzReviewPath.pattern, (c) => {
    const me = asker(c);
    // Deleting where there is no review is no error; the votes on a deleted one go with it by the
    // cascade.
    db.run(sql`delete from buzz_reviews where page = ${pageBySlug(db, me, c.req.param('slug')!).id} and person = ${me}`);
    return c.json({});
  });

  app.put(buzzReviewVotePath.pattern, async (c) => {
    const me = asker(c);
    const id = c.req.param('reviewId')!;
    const input = await readInput(c);
    const kind = input.oneOf('kind', ['helpful', 'funny']);
    // Someone who can't reach the author gets the same answer as for an unknown review, also when
    // taking a vote back.
    if (!db.get(sql`select 1 from buzz_reviews where id = ${id} and ${reachable(me, sql`person`)}`)) throw notFound('That review');
    // The primary key with "or ignore" makes a repeated vote harmless, so a phone may send the
    // same state twice.
    if (input.flag('on')) db.run(sql`insert or ignore into buzz_review_votes values (${id}, ${me}, ${kind})`);
    else db.run(sql`delete from buzz_review_votes where review = ${id} and person = ${me} and kind = ${kind}`);
    return c.json(db.get(sql`select ${votes('helpful')} as helpful, ${votes('funny')} as funny from buzz_reviews where id = ${id}`));
  });
}
