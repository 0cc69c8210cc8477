/*
 * Chooses up to ten strangers per person and Indian day, stores them as matches and serves them as
 * cards to react to. The first request of a day ranks the candidates and writes the rows; later
 * requests read the same rows again. What is shown of each stranger is worked out anew on every
 * read, from what the two have shared since the match was dealt. Hi, snooze, block and report look
 * up the match and then move its status, which also decides whom the next deals leave out.
 * Existing friends get a similar comparison by a separate route that stores nothing.
 */
import { randomInt, randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { ageBandOfBirthDate } from '@/core/people/ageRules';
import { strArray } from '@/core/records/readers';
import { DAY_MS } from '@/core/time';
import { suggestionBlockPath, suggestionHiPath, suggestionReportPath, suggestionSnoozePath, suggestionsPath } from '@/core/rest/routes';
import { roastAgeGroup } from '@/match/cardRules';
import { humourMatch, pickStandout } from '@/match/humourRules';
import { friendsVibePath } from '@/match/matchRoutes';
import { EXPOSURE_CAP, matchTierFor, REPEAT_DAYS, REVEAL_AT, topicOf, topicWord } from '@/match/matchRules';
import { GOLDEN_ANGLE, hash01 } from '@/match/radar/radarRules';
import { trustOf } from '@/match/squadRules';
import { sql } from '../../database';
import { indiaDay, indiaMidnight } from '../../indiaDays';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { notFound, Refusal } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { friendshipOf, type Person, personById, reachable, report } from '../people/people';
import { switchesOf } from '../settings';
import { greet, isRevealed, laughsOf, type Match, proofOf, sharedBuzz, sharedSince } from './acquaintance';
import { blockPerson, MASK_TABLES, maskOf } from './masks';
import { allowsRecommendations, humourOf } from './memes';
import { cardOf, toCardAnswer } from './roastCards';
import { quotaOf, reactedToday } from './roasts';

/**
 * Serves both as the size of a day's deal and as the number of sectors idFor cuts the circle into.
 */
const A_DAY = 10;

/**
 * The unique key lets the same stranger return on another day but not twice on one. The index on
 * other and day serves the count of how often somebody was dealt out today.
 */
const TABLES = `
  create table matches (
    id text primary key, person text not null references people on delete cascade, other text not null references people on delete cascade,
    day integer not null, status text not null default 'new', overlap integer not null, score integer not null, at text not null default '', standout integer not null default 0,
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

/** Short enough for a match's one line on a small phone. */
const laughsInCommon = (overlap: number) => `${overlap} ${overlap === 1 ? 'laugh' : 'laughs'} in common`;

/** The radar places people by their ids: these stand apart on it. */
function idFor(place: number): string {
  // Each place gets its own multiple of 36 degrees: 0, 108, 216, 324, then 72 for place 4. Since 3
  // and 10 share no divisor, the ten places fill all ten sectors.
  const wanted = (360 / A_DAY) * ((3 * place) % A_DAY);
  for (;;) {
    const id = randomUUID();
    const angle = hash01(id) * 360 + place * GOLDEN_ANGLE;
    // Draws random ids until one lands within 8 degrees after the wanted angle, about 45 tries on
    // average if the hash is even. Neighbours are then at least 28 degrees apart. The double
    // remainder handles negative differences: -10 becomes 350, not a small number that would pass.
    if ((((angle - wanted) % 360) + 360) % 360 < 8) return id;
  }
}

/** Ten strangers a day who laugh alike. Each stays hidden until the two have met by what they do. */
export function suggestions(services: Services): void {
  const { app, db, now } = services;
  db.tables(MASK_TABLES + TABLES);

  function dealOut(me: Person, day: number): void {
    // Without an age group nothing is dealt, and the day's list stays empty.
    const group = ageGroupOf(me);
    if (!group) return;
    const laughs = laughsOf(db, me.id);
    // Leaves out anybody with a friendship in either direction, even one not accepted yet, anybody
    // with a thread, even a closed one, and anybody whose match was acted on within REPEAT_DAYS.
    // People without a roastMatch setting count as visible. EXPOSURE_CAP limits how many lists one
    // person appears in on the same day.
    const strangers = db.all<Person & { last: number; picked: number }>(sql`
      select people.*, coalesce((select max(day) from matches where person = ${me.id} and other = people.id), 0) as last,
        (select count(*) from matches where other = people.id and standout and day > ${day - REPEAT_DAYS}) as picked from people
      where id <> ${me.id} and ${reachable(me.id, sql`people.id`)}
      and not exists (select 1 from friendships where (asker = ${me.id} and asked = people.id) or (asker = people.id and asked = ${me.id}))
      and not exists (select 1 from roast_threads where (one = ${me.id} and other = people.id) or (one = people.id and other = ${me.id}))
      and not exists (select 1 from matches where person = ${me.id} and other = people.id and status <> 'new' and day > ${day - REPEAT_DAYS})
      and not exists (select 1 from preferences where person = people.id and name = 'roastMatch' and json_extract(value, '$.visible') = 0)
      and (select count(*) from matches where other = people.id and day = ${day}) < ${EXPOSURE_CAP}`);
    const myTopics = strArray(me.roast_tags);
    const myChips = cardOf(db, me.id)?.chips ?? [];
    const humour = humourOf(db, me.id);
    const ranked = strangers
      .filter((person) => ageGroupOf(person) === group)
      .map((person) => {
        const { overlap, share } = laughs(person.id);
        const card = cardOf(db, person.id);
        const humourPct = humourMatch(humour, humourOf(db, person.id)).pct;
        const alike = 7 * common(myTopics, strArray(person.roast_tags)).length + 7 * common(myChips, card?.chips ?? []).length;
        // For example, a share of 0.2, one common topic, one common chip and a humour match of 50
        // give 34 + 14 + 14 + 10 = 72. The score stops at 98.
        const score = Math.min(98, Math.round(34 + 70 * share + alike + humourPct / 5));
        // New faces first, and among them those who have something to roast.
        return { person, overlap, score, humourPct, standoutCount: person.picked, rank: (person.last > day - REPEAT_DAYS ? 0 : 1000) + (card ? 200 : 0) + score + randomInt(10) };
      })
      .sort((one, other) => other.rank - one.rank);
    const standout = pickStandout(ranked);
    // Putting the standout first keeps it from being cut off by the limit, and the set drops its
    // second appearance. Rank decides who gets in; the final order goes by score.
    const ten = [...new Set([...(standout ? [standout] : []), ...ranked])].slice(0, A_DAY).sort((one, other) => other.score - one.score);
    ten.forEach(({ person, overlap, score }, place) =>
      db.run(sql`insert into matches (id, person, other, day, overlap, score, at, standout)
        values (${idFor(place)}, ${me.id}, ${person.id}, ${day}, ${overlap}, ${score}, ${now()}, ${person === standout?.person})`),
    );
  }

  // Equal scores fall back to rowid, which keeps the order of insertion and so the places the ids
  // were made for.
  const dealt = (me: string, day: number) => db.all<Match>(sql`select * from matches where person = ${me} and day = ${day} order by score desc, rowid`);

  // Uses the overlap saved on the day of the deal. Without one, the first common topic that
  // topicOf still knows is named; unknown slugs drop out.
  function reasonFor({ overlap }: Match, me: Person, other: Person): string {
    if (overlap) return laughsInCommon(overlap);
    const [topic] = common(strArray(me.roast_tags), strArray(other.roast_tags)).flatMap((slug) => topicOf(slug) ?? []);
    return topic ? `You both roast ${topicWord(topic.label).toLowerCase()}` : 'A new face with a sense of humour';
  }

  function trustIn({ id, joined }: Person) {
    const since = new Date(Date.now() - 90 * DAY_MS).toISOString();
    // Counts people rather than reports, so one person reporting five times weighs as one.
    const { reporters90d } = db.get<{ reporters90d: number }>(sql`select count(distinct person) as reporters90d from reports where subject = 'person' and subject_id = ${id} and at > ${since}`)!;
    const accountDays = (Date.now() - Date.parse(joined)) / DAY_MS;
    return trustOf({ emailVerified: !!services.accounts.byId(id)?.confirmed_at, phoneVerified: false, banned: false, accountDays, reporters90d });
  }

  function toAnswer(c: Context, me: Person, match: Match) {
    const other = personById(db, match.other)!;
    // Counts from the moment of the deal, unlike match.overlap, which goes into the reason line.
    // The two numbers can therefore differ on the same card.
    const shared = sharedSince(db, me.id, other.id, match.at);
    const revealed = isRevealed(db, me.id, other.id, shared);
    const { alias, seed } = maskOf(db, me.id, other.id);
    const card = cardOf(db, other.id);
    const humour = humourMatch(humourOf(db, me.id), humourOf(db, other.id));
    // Of somebody hidden even this would tell who they are.
    const friendship = revealed ? friendshipOf(db, me.id, other.id) : 'none';
    // Built for everybody but added to the answer only once revealed. The other branch below sends
    // alias and seed instead, so a new field that identifies somebody belongs in here.
    const who = {
      other_id: other.id,
      username: other.username,
      avatar_url: absolute(c, other.avatar_url),
      bio: other.bio,
      city: other.show_city ? other.city : null,
      college: other.college,
      incoming: !!db.get(sql`select 1 from friendships where asker = ${other.id} and asked = ${me.id} and accepted_at is null`),
      trust: trustIn(other).badges,
    };
    return {
      id: match.id,
      status: friendship === 'friends' ? 'friends' : friendship === 'pending_out' ? 'hi' : match.status,
      revealed,
      ...(revealed ? who : { username: null, avatar_url: null, alias, seed }),
      label: matchTierFor(match.score),
      score: match.score,
      top_reason: reasonFor(match, me, other),
      overlap_count: shared,
      to_reveal: revealed ? 0 : REVEAL_AT - shared,
      proof: proofOf(db, me.id, other.id),
      shared_buzz: sharedBuzz(db, me.id, other.id),
      reacted: reactedToday(db, me.id, other.id),
      card: card && toCardAnswer(c, db, me.id, other, card, !revealed),
      ...(humour.pct > 0 && { humour: { pct: humour.pct, shared: humour.shared } }),
    };
  }

  // These disappear from the list, yet still count in total and handled, so removing somebody
  // doesn't make room for a replacement the same day.
  const GONE = ['snoozed', 'blocked', 'reported'];

  app.get(suggestionsPath.pattern, (c) => {
    // The day is read once, so that looking up, dealing and the reset time agree even if midnight
    // passes meanwhile.
    const [me, day] = [personById(db, asker(c))!, indiaDay()];
    const consents = allowsRecommendations(db, me.id);
    const answer = db.together(() => {
      if (!consents) return { suggestions: [], total: 0, handled: 0 };
      // Looking and dealing share one transaction, so a day isn't dealt twice. If nobody was
      // found, there are no rows and the next request tries again.
      if (!dealt(me.id, day).length) dealOut(me, day);
      const all = dealt(me.id, day);
      const walled = new Set(db.all<{ other: string }>(sql`select other from walls where person = ${me.id}`).map(({ other }) => other));
      // Walls and pending deletions are checked on each read, because they can come about after
      // the deal.
      const here = all.filter(({ status, other }) => !GONE.includes(status) && !walled.has(other) && !personById(db, other)!.deletion_at);
      return { suggestions: here.map((match) => toAnswer(c, me, match)), total: all.length, handled: all.filter(({ status }) => status !== 'new').length };
    });
    return c.json({
      ...answer,
      resets_at: indiaMidnight(day + 1),
      reveal_at: REVEAL_AT,
      consent: consents ? 'on' : 'off',
      visible: switchesOf(db, me.id, 'roastMatch').visible,
      roasts: quotaOf(db, me.id),
    });
  });

  app.get(friendsVibePath.pattern, (c) => {
    const me = asker(c);
    const laughs = laughsOf(db, me);
    const friends = db.all<Person>(sql`select people.* from friends join people on people.id = friend where person = ${me} and ${reachable(me, sql`friend`)}`);
    const answer = friends.map((friend) => {
      const { overlap, share } = laughs(friend.id);
      // No overlap leaves the score at 0 instead of the base of 30. With an overlap, a share of
      // 0.4 gives 66, and 0.8 would give 102 and is held at 98.
      const score = overlap && Math.min(98, Math.round(30 + 90 * share));
      return {
        other_id: friend.id,
        username: friend.username,
        avatar_url: absolute(c, friend.avatar_url),
        label: matchTierFor(score),
        score,
        top_reason: overlap ? laughsInCommon(overlap) : null,
        proof: overlap ? proofOf(db, me, friend.id) : [],
        shared_count: overlap,
        reasons: [],
        shared_buzz: sharedBuzz(db, me, friend.id),
      };
    });
    return c.json({ friends: answer.toSorted((one, other) => other.score - one.score) });
  });

  // Accepts a match of any day, as long as it is mine and the other one can be reached. Whether it
  // is revealed is worked out now and not taken from the row.
  function findMatch(c: Context<Env>): Match & { revealed: boolean } {
    const me = asker(c);
    const match = db.get<Match>(sql`select * from matches where id = ${c.req.param('matchId')} and person = ${me} and ${reachable(me, sql`other`)}`);
    if (!match) throw notFound('That match');
    return { ...match, revealed: isRevealed(db, me, match.other, sharedSince(db, me, match.other, match.at)) };
  }
  // Overwrites whatever status was there. Any status but new keeps the person out of deals until
  // REPEAT_DAYS have passed, so a snooze ends by itself.
  const settle = ({ id }: Match, status: string) => db.run(sql`update matches set status = ${status} where id = ${id}`);

  app.post(suggestionHiPath.pattern, (c) => {
    const match = findMatch(c);
    if (!match.revealed) throw new Refusal(403, 'hidden', 'You can say hi once you both see who it is.');
    const status = greet(services, asker(c), match.other);
    // An accepted greeting means the two are friends now; any other outcome is saved as hi.
    settle(match, status === 'accepted' ? 'friends' : 'hi');
    return c.json({ status });
  });

  app.post(suggestionSnoozePath.pattern, (c) => {
    settle(findMatch(c), 'snoozed');
    return c.json({});
  });

  app.post(suggestionBlockPath.pattern, (c) => {
    const match = findMatch(c);
    // The match is loaded before the block, with its revealed state, which blockPerson is given.
    // Settling afterwards needs just the id.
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
