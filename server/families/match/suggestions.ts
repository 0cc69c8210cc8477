import { randomInt, randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { ageBandOfBirthDate } from '@/core/people/ageRules';
import { strArray } from '@/core/records/readers';
import { POST_REACTIONS } from '@/core/records/reactionKinds';
import { suggestionBlockPath, suggestionHiPath, suggestionReportPath, suggestionSnoozePath, suggestionsPath } from '@/core/rest/routes';
import { roastAgeGroup } from '@/match/cardRules';
import { EXPOSURE_CAP, matchTierFor, REPEAT_DAYS, REVEAL_AT, topicOf, topicWord } from '@/match/matchRules';
import { sql } from '../../database';
import { indiaDay, indiaMidnight } from '../../indiaDays';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { notFound, Refusal } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { readable } from '../posts/postRecords';
import { type Person, personById, reachable, report } from '../people/people';
import { switchesOf } from '../settings';
import { greet, isRevealed, type Match, sharedSince } from './acquaintance';
import { blockPerson, MASK_TABLES, maskOf } from './masks';
import { CARD_TABLES, cardOf, toCardAnswer } from './roastCards';
import { quotaOf, reactedToday } from './roasts';

const A_DAY = 10;

const TABLES = `
  create table matches (
    id text primary key, person text not null references people on delete cascade, other text not null references people on delete cascade,
    day integer not null, status text not null default 'new', overlap integer not null, score integer not null, at text not null default '',
    unique (person, other, day)
  ) strict;
  create index matches_other on matches (other, day);
`;

/** Under-eighteens are among themselves, and whose age nobody knows meets nobody. */
function ageGroupOf({ birth_date }: Pick<Person, 'birth_date'>): string | null {
  const band = ageBandOfBirthDate(birth_date);
  return band && roastAgeGroup(band);
}

const common = (one: readonly string[], other: readonly string[]) => one.filter((item) => other.includes(item));

/** Ten strangers a day who laugh alike. Each stays hidden until the two have met by what they do. */
export function suggestions(services: Services): void {
  const { app, db, now } = services;
  db.tables(MASK_TABLES + CARD_TABLES + TABLES);

  function dealOut(me: Person, day: number): void {
    const group = ageGroupOf(me);
    if (!group) return;
    const mine = db.get<{ count: number }>(sql`select count(distinct post) as count from reactions where person = ${me.id} and kind in (${POST_REACTIONS})`)!.count;
    const overlaps = new Map(
      db
        .all<{ other: string; count: number }>(sql`select theirs.person as other, count(distinct mine.post) as count
          from reactions mine join reactions theirs on theirs.post = mine.post and theirs.person <> ${me.id}
          where mine.person = ${me.id} and mine.kind in (${POST_REACTIONS}) and theirs.kind in (${POST_REACTIONS}) group by theirs.person`)
        .map(({ other, count }) => [other, count]),
    );
    const strangers = db.all<Person & { last: number }>(sql`
      select people.*, coalesce((select max(day) from matches where person = ${me.id} and other = people.id), 0) as last from people
      where id <> ${me.id} and ${reachable(me.id, sql`people.id`)}
      and not exists (select 1 from friendships where (asker = ${me.id} and asked = people.id) or (asker = people.id and asked = ${me.id}))
      and not exists (select 1 from roast_threads where (one = ${me.id} and other = people.id) or (one = people.id and other = ${me.id}))
      and not exists (select 1 from matches where person = ${me.id} and other = people.id and status <> 'new' and day > ${day - REPEAT_DAYS})
      and not exists (select 1 from preferences where person = people.id and name = 'roastMatch' and json_extract(value, '$.visible') = 0)
      and (select count(*) from matches where other = people.id and day = ${day}) < ${EXPOSURE_CAP}`);
    const myTopics = strArray(me.roast_tags);
    const myChips = cardOf(db, me.id)?.chips ?? [];
    const ranked = strangers
      .filter((person) => ageGroupOf(person) === group)
      .map((person) => {
        const overlap = overlaps.get(person.id) ?? 0;
        const card = cardOf(db, person.id);
        const alike = 8 * common(myTopics, strArray(person.roast_tags)).length + 8 * common(myChips, card?.chips ?? []).length;
        const score = Math.min(98, Math.round(42 + (50 * overlap) / Math.max(1, mine) + alike));
        // New faces first, and among them those who have something to roast.
        return { person, overlap, score, rank: (person.last > day - REPEAT_DAYS ? 0 : 1000) + (card ? 200 : 0) + score + randomInt(10) };
      })
      .sort((one, other) => other.rank - one.rank);
    for (const { person, overlap, score } of ranked.slice(0, A_DAY)) {
      db.run(sql`insert into matches (id, person, other, day, overlap, score, at) values (${randomUUID()}, ${me.id}, ${person.id}, ${day}, ${overlap}, ${score}, ${now()})`);
    }
  }

  const dealt = (me: string, day: number) => db.all<Match>(sql`select * from matches where person = ${me} and day = ${day} order by score desc, id`);

  /** What both reacted to; what one of the two wrote would give them away. */
  const proofOf = ({ person, other }: Match) =>
    db
      .all<{ content: string; tags: string }>(sql`select distinct posts.id, content, tags, posts.created_at from reactions mine
        join reactions theirs on theirs.post = mine.post and theirs.person = ${other} and theirs.kind in (${POST_REACTIONS})
        join posts on posts.id = mine.post
        where mine.person = ${person} and mine.kind in (${POST_REACTIONS}) and author not in (${[person, other]}) and content <> '' and ${readable(person)}
        order by posts.created_at desc limit 3`)
      .map(({ content, tags }) => ({ content, tags: strArray(tags) }));

  const sharedBuzz = ({ person, other }: Match) =>
    db
      .all<{ name: string }>(sql`select name from buzz_follows mine join buzz_follows theirs on theirs.page = mine.page and theirs.person = ${other}
        join buzz_pages on buzz_pages.id = mine.page where mine.person = ${person} order by name limit 8`)
      .map(({ name }) => name);

  function reasonFor({ overlap }: Match, me: Person, other: Person): string {
    if (overlap) return `You both laughed at ${overlap} of the same posts`;
    const [topic] = common(strArray(me.roast_tags), strArray(other.roast_tags)).flatMap((slug) => topicOf(slug) ?? []);
    return topic ? `You both roast ${topicWord(topic.label).toLowerCase()}` : 'A new face with a sense of humour';
  }

  function toAnswer(c: Context, me: Person, match: Match) {
    const other = personById(db, match.other)!;
    const shared = sharedSince(db, me.id, other.id, match.at);
    const revealed = isRevealed(db, me.id, other.id, shared);
    const { alias, seed } = maskOf(db, me.id, other.id);
    const card = cardOf(db, other.id);
    const chips = common(cardOf(db, me.id)?.chips ?? [], card?.chips ?? []);
    const who = {
      other_id: other.id,
      username: other.username,
      avatar_url: absolute(c, other.avatar_url),
      bio: other.bio,
      city: other.show_city ? other.city : null,
      college: other.college,
      incoming: !!db.get(sql`select 1 from friendships where asker = ${other.id} and asked = ${me.id} and accepted_at is null`),
      trust: other.verified ? ['Verified'] : [],
    };
    return {
      id: match.id,
      status: match.status,
      revealed,
      ...(revealed ? who : { username: null, avatar_url: null, alias, seed }),
      label: matchTierFor(match.score),
      score: match.score,
      top_reason: reasonFor(match, me, other),
      overlap_count: shared,
      to_reveal: revealed ? 0 : REVEAL_AT - shared,
      proof: proofOf(match),
      shared_buzz: sharedBuzz(match),
      reacted: reactedToday(db, me.id, other.id),
      card: card && toCardAnswer(card, other, !revealed),
      ...(chips.length > 0 && { humour: { pct: Math.round((100 * chips.length) / card!.chips.length), shared: chips } }),
    };
  }

  const GONE = ['snoozed', 'blocked', 'reported'];

  app.get(suggestionsPath.pattern, (c) => {
    const [me, day] = [personById(db, asker(c))!, indiaDay()];
    const answer = db.together(() => {
      if (!dealt(me.id, day).length) dealOut(me, day);
      const all = dealt(me.id, day);
      const walled = new Set(db.all<{ other: string }>(sql`select other from walls where person = ${me.id}`).map(({ other }) => other));
      const here = all.filter(({ status, other }) => !GONE.includes(status) && !walled.has(other) && !personById(db, other)!.deletion_at);
      return { suggestions: here.map((match) => toAnswer(c, me, match)), total: all.length, handled: all.filter(({ status }) => status !== 'new').length };
    });
    return c.json({
      ...answer,
      resets_at: indiaMidnight(day + 1),
      reveal_at: REVEAL_AT,
      consent: 'on',
      visible: switchesOf(db, me.id, 'roastMatch').visible,
      roasts: quotaOf(db, me.id),
    });
  });

  function findMatch(c: Context<Env>): Match & { revealed: boolean } {
    const me = asker(c);
    const match = db.get<Match>(sql`select * from matches where id = ${c.req.param('matchId')} and person = ${me} and ${reachable(me, sql`other`)}`);
    if (!match) throw notFound('That match');
    return { ...match, revealed: isRevealed(db, me, match.other, sharedSince(db, me, match.other, match.at)) };
  }
  const settle = ({ id }: Match, status: string) => db.run(sql`update matches set status = ${status} where id = ${id}`);

  app.post(suggestionHiPath.pattern, (c) => {
    const match = findMatch(c);
    if (!match.revealed) throw new Refusal(403, 'hidden', 'You can say hi once you both see who it is.');
    const status = greet(services, asker(c), match.other);
    settle(match, status === 'accepted' ? 'friends' : 'hi');
    return c.json({ status });
  });

  app.post(suggestionSnoozePath.pattern, (c) => {
    settle(findMatch(c), 'snoozed');
    return c.json({});
  });

  app.post(suggestionBlockPath.pattern, (c) => {
    const match = findMatch(c);
    blockPerson(db, asker(c), match.other, match.revealed, now());
    settle(match, 'blocked');
    return c.json({});
  });

  app.post(suggestionReportPath.pattern, async (c) => {
    const match = findMatch(c);
    report(db, now(), asker(c), 'person', match.other, (await readInput(c)).text('reason', { min: 1, max: 200 }));
    settle(match, 'reported');
    return c.json({});
  });
}
