/*
 * Records finished games and works out streaks, quests and the weekly league from those records on
 * every read. Finishing a game stores a play and adds its XP to the person's total in people,
 * which in turn sets their level and tier. The quest chest adds XP as well, and opened_chests
 * remembers the days on which it was taken. Days are whole numbers counted in Indian time, so
 * neighbouring days differ by exactly 1.
 */
import { leaguePath, questChestPath, questsPath, streakPath } from '@/core/play/engageRoutes';
import { TIER_META } from '@/core/play/leagueTiers';
import { gameCompletePath } from '@/core/rest/routes';
import { DAY_MS, HOUR_MS } from '@/core/time';
import { serverNow } from '../clock';
import { type Database, sql } from '../database';
import { readInput } from '../input';
import { absolute } from '../media/media';
import { Refusal } from '../refusal';
import { asker, type Services } from '../services';
import { levelOf, type Person, personById } from './people/people';

/**
 * Added before cutting time into days and taken off again when turning a day back into an instant;
 * both must use the same offset.
 */
const INDIA_MS = 5.5 * HOUR_MS;
const XP_A_GAME = 10;
/**
 * At 10 XP a game, the first 20 games of a day pay.
 */
const XP_A_DAY = 200;

/**
 * The order of the keys matters: tierOf uses it as the ladder from lowest to highest.
 */
const TIERS = Object.keys(TIER_META);
/**
 * Levels 0 to 3 share the first tier, 4 to 7 the second; levels past the end stay in the last.
 */
const LEVELS_A_TIER = 4;
const GROUP = 30;

/**
 * A play keeps the XP really awarded, which may be 0, and the Indian day on which it counted. The
 * primary key of opened_chests allows one chest per person and day.
 */
const TABLES = `
  create table plays (
    id integer primary key, person text not null references people on delete cascade, game text not null,
    rounds integer not null, score real, xp integer not null, day integer not null, at text not null
  ) strict;
  create index plays_of on plays (person, day);
  create table opened_chests (person text not null references people on delete cascade, day integer not null, primary key (person, day)) strict;
`;

/** Days and weeks turn at midnight in India. */
export const indiaDay = (ms = serverNow()) => Math.floor((ms + INDIA_MS) / DAY_MS);
/**
 * The instant at which a day begins, in UTC: day 1 gives 1970-01-01T18:30:00.000Z.
 */
export const indiaMidnight = (day: number) => new Date(day * DAY_MS - INDIA_MS).toISOString();
/** Monday of the week: day 0 was a Thursday. */
export const weekStart = (day: number) => day - ((day + 3) % 7);

/** Days played in a row up to today, or up to yesterday while today may still be played. */
export function streakOf(db: Database, person: string) {
  const today = indiaDay();
  // Several games on one day count once, and the newest day comes first; the loop below relies on
  // both.
  const days = db.all<{ day: number }>(sql`select distinct day from plays where person = ${person} order by day desc`).map(({ day }) => day);
  let best = 0;
  let run = 0;
  let current = 0;
  days.forEach((day, i) => {
    // The entry before this one is the later day. The first entry has none before it and starts a
    // run of 1.
    run = days[i - 1] === day + 1 ? run + 1 : 1;
    best = Math.max(best, run);
    // Holds only while no day is missing since the newest. If today is 100 and the days are 99, 98
    // and 96, the differences are 0, 1 and 3 against indexes 0, 1 and 2, so current stops at 2.
    if (days[0]! >= today - 1 && days[0]! - day === i) current = i + 1;
  });
  // Without any plays this compares undefined with today, so it is false and both counts stay 0.
  const playedToday = days[0] === today;
  return { streak: current, best, freezes: 0, playedToday, atRisk: current > 0 && !playedToday };
}

/** Everybody plays in the league of their level. */
export const tierOf = (person: Pick<Person, 'xp'>): string =>
  TIERS[Math.min(TIERS.length - 1, Math.floor(levelOf(person) / LEVELS_A_TIER))]!;

/** This week's XP of everybody in the same tier, best first. */
export function leagueOf(db: Database, person: string, address: (path: string | null) => string | null) {
  const today = indiaDay();
  const monday = weekStart(today);
  const tier = tierOf(personById(db, person)!);
  // The join starts from plays, so somebody who hasn't played since Monday isn't listed.
  const rows = db.all<Person & { week_xp: number }>(sql`
    select people.*, sum(plays.xp) as week_xp from plays join people on people.id = person
    where day >= ${monday} group by people.id order by week_xp desc, username`);
  // Tiers come from levels worked out in code, so the filter runs here, and ranks are given after
  // it to count within the tier. Ranks 1 to 5 move up and 26 to 30 move down; a group of 25 or
  // fewer has nobody moving down.
  const members = rows.filter((row) => tierOf(row) === tier).slice(0, GROUP).map((row, i) => ({
    rank: i + 1,
    userId: row.id,
    username: row.username,
    avatarUrl: address(row.avatar_url),
    weekXp: row.week_xp,
    me: row.id === person,
    zone: i < 5 ? 'promote' : i >= 25 ? 'demote' : 'stay',
  }));
  const mine = members.find(({ me }) => me);
  // daysLeft counts today: 7 on Monday, 1 on Sunday. Somebody who hasn't played this week gets a
  // null rank and 0 XP.
  return {
    tier,
    week: indiaMidnight(monday).slice(0, 10),
    daysLeft: monday + 7 - today,
    lastResult: null,
    joined: !!mine,
    rank: mine?.rank ?? null,
    weekXp: mine?.weekXp ?? 0,
    members,
  };
}

/**
 * Progress isn't stored: it is counted from the day's plays, so it starts from zero when the day
 * turns.
 */
export function questsOf(db: Database, person: string) {
  const day = indiaDay();
  const { games, kinds, rounds } = db.get<{ games: number; kinds: number; rounds: number }>(sql`
    select count(*) as games, count(distinct game) as kinds, coalesce(sum(rounds), 0) as rounds
    from plays where person = ${person} and day = ${day}`)!;
  // Progress stops at the target, so 7 rounds show as 5 of 5.
  const quest = (id: string, title: string, emoji: string, target: number, count: number) => ({
    id,
    title,
    emoji,
    target,
    progress: Math.min(count, target),
    done: count >= target,
    xp: 20,
  });
  // Rounds add up across games: 2 in one and 3 in another finish both the last quest and the
  // variety one.
  const quests = [
    quest('play', 'Finish a game', '🎮', 1, games),
    quest('variety', 'Play 2 different games', '🎲', 2, kinds),
    quest('rounds', 'Play 5 rounds', '🔥', 5, rounds),
  ];
  // Hours are rounded up, so twenty minutes before midnight still says 1. The chest needs all the
  // quests done.
  return {
    day: indiaMidnight(day).slice(0, 10),
    resetsInHours: Math.ceil((Date.parse(indiaMidnight(day + 1)) - serverNow()) / HOUR_MS),
    quests,
    chest: {
      xp: 50,
      ready: quests.every(({ done }) => done),
      claimed: !!db.get(sql`select 1 from opened_chests where person = ${person} and day = ${day}`),
    },
  };
}

export function play({ app, db, now }: Services): void {
  db.tables(TABLES);

  app.post(gameCompletePath.pattern, async (c) => {
    const me = asker(c);
    const input = await readInput(c);
    const game = input.text('gameId', { min: 1, max: 60 });
    const rounds = input.number('rounds', { min: 0, max: 1000 });
    const score = input.has('score') ? input.number('score') : null;
    // Taken once, so the daily cap and the stored play use the same day even if midnight passes
    // meanwhile.
    const day = indiaDay();
    return c.json(
      db.together(() => {
        // Must run before the insert, or prevBest would include the score just sent. It is null
        // when the game has no earlier score.
        const { best, earned } = db.get<{ best: number | null; earned: number }>(sql`
          select (select max(score) from plays where person = ${me} and game = ${game}) as best,
            coalesce((select sum(xp) from plays where person = ${me} and day = ${day}), 0) as earned`)!;
        // After 190 XP a game still pays 10; after 200 it pays 0. The play is stored either way
        // and counts for streaks and quests.
        const award = Math.min(XP_A_GAME, Math.max(0, XP_A_DAY - earned));
        db.run(sql`insert into plays (person, game, rounds, score, xp, day, at)
          values (${me}, ${game}, ${Math.round(rounds)}, ${score}, ${award}, ${day}, ${now()})`);
        db.run(sql`update people set xp = xp + ${award} where id = ${me}`);
        // Read after the update, so the answer carries the new total.
        const { xp } = db.get<{ xp: number }>(sql`select xp from people where id = ${me}`)!;
        return { award, xp, streak: streakOf(db, me).streak, questXp: 0, prevBest: best };
      }),
    );
  });

  app.get(streakPath.pattern, (c) => c.json(streakOf(db, asker(c))));
  app.get(questsPath.pattern, (c) => c.json(questsOf(db, asker(c))));
  app.post(questChestPath.pattern, (c) => {
    const me = asker(c);
    const { chest } = questsOf(db, me);
    if (!chest.ready || chest.claimed) throw new Refusal(409, 'not_ready', chest.claimed ? 'You have opened it today.' : 'Finish the quests first.');
    db.together(() => {
      // Goes before the XP: a second chest on the same day breaks the primary key and throws
      // before anything is added.
      db.run(sql`insert into opened_chests values (${me}, ${indiaDay()})`);
      db.run(sql`update people set xp = xp + ${chest.xp} where id = ${me}`);
    });
    return c.json({ xp: chest.xp, freeze: false });
  });

  // Links need the request, so leagueOf is handed a function and knows nothing of the request
  // itself.
  app.get(leaguePath.pattern, (c) => c.json(leagueOf(db, asker(c), (path) => absolute(c, path))));
}
