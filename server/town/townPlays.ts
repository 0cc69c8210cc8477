import { BRAIN_GAME_IDS, LIFE_GAME_IDS, PUZZLE_SCREENS } from '@/games/catalogue/gameIds';
import { boardMetric } from '@/games/boards/boardRules';
import { LEAGUE_TIERS } from '@/core/records/profile';
import { serverNow } from '../clock';
import { type Database, sql } from '../database';
import { earn } from '../families/play/earnings';
import { tierOf } from '../families/play/league';
import { addFreeze } from '../families/play/streaks';
import { indiaDay, indiaMidnight, weekStart } from '../indiaDays';
import type { Services } from '../services';
import { createRandom, type Random } from './random';

const GAMES = [...BRAIN_GAME_IDS, ...PUZZLE_SCREENS, ...LIFE_GAME_IDS, 'ludo', 'snakes-ladders', 'draw-guess', 'snake-showdown', 'jodi'];

/** What a good round brings, where that isn't the 1,000 of a daily puzzle. Nobody has more than a game can give. */
const TOP: Record<string, number> = {
  'quick-maths': 90,
  'pattern-pro': 60,
  'memory-masala': 110,
  'chai-chase': 120,
  'beat-drop': 120,
  'word-flight': 300,
  'auto-dash': 1600,
  'catch-the-food': 260,
  'squish-masti': 1800,
  'tak-tak-type': 70,
  shabd: 700,
  'shabd-daily': 900,
  'bug-hunt': 500,
  'queen-me': 500,
  'word-hunt': 500,
  'desi-riddles': 500,
  'funny-quiz': 600,
  'sprint-chaos': 600,
  'bug-triage': 600,
  'trend-timeline': 300,
  'slang-decoder': 900,
};
/** Scores stand this many steps apart at most, so that some tie. */
const STEPS = 40;

/** Those whom one signs in as. */
const KNOWN = 8;
const FORTNIGHT = 14;

/** How many of the others began last week in each league; the known ones were in the middle of gold. */
const OTHERS_IN = { bronze: 4, silver: 14, gold: 18, diamond: 12, legend: 4 };
const GOLD_UP = 7;
/** This week's places of the known ones in their group: somebody is close above and below each. */
const KNOWN_PLACES = [8, 4, 1, 12, 6, 10, 14, 17];

function evenings(db: Database, random: Random) {
  function sometime(day: number): string {
    const from = Date.parse(indiaMidnight(day));
    const to = Math.min(serverNow(), Date.parse(indiaMidnight(day + 1)));
    return new Date(from + random.next() * (to - from)).toISOString();
  }

  function play(person: string, game: string, day: number, skill: number): void {
    const wins = boardMetric(game).kind === 'wins';
    const step = Math.round((skill * 0.8 + random.next() * 0.2) * STEPS);
    const score = wins ? null : Math.max(1, Math.round((step * (TOP[game] ?? 1000)) / STEPS));
    for (let n = wins ? 1 + random.below(7) : 1; n > 0; n -= 1) {
      db.run(sql`insert into plays (person, game, rounds, score, won, day, at)
        values (${person}, ${game}, 1, ${score}, ${wins && random.next() < 0.3 + skill / 2}, ${day}, ${sometime(day)})`);
    }
  }
  return { sometime, play };
}

/** A fortnight of evenings: boards with ties and risers, and a league in full swing. */
export function fillPlays(db: Database, random: Random, residents: readonly { id: string }[]): void {
  const today = indiaDay();
  const monday = weekStart(today);
  const [known, others] = [residents.slice(0, KNOWN), residents.slice(KNOWN)];
  const { sometime, play } = evenings(db, random);

  function fillBoards(): void {
    for (const game of GAMES) {
      for (const { id } of random.shuffled(residents).slice(0, 34 + random.below(10))) {
        const skill = random.next();
        const last = known.some((person) => person.id === id) ? today - 1 : today;
        if (last >= monday) play(id, game, monday + random.below(last - monday + 1), skill);
        // Some have risen since, some have fallen.
        const before = Math.min(1, Math.max(0, skill + random.next() * 0.8 - 0.4));
        if (random.next() < 0.9) play(id, game, monday - 7 + random.below(7), before);
      }
    }
  }

  function fillLeagues(): void {
    const waiting = random.shuffled(others);
    for (const tier of LEAGUE_TIERS) {
      const players = waiting.splice(0, OTHERS_IN[tier]);
      if (tier === 'gold') players.splice(GOLD_UP, 0, ...known);
      players.forEach(({ id }, i) => {
        const day = monday - 7 + random.below(7);
        db.run(sql`insert into league_places (week, person, tier, party) values (${monday - 7}, ${id}, ${tier}, 0)`);
        earn(db, { person: id, day, xp: 420 - i * 12, at: sometime(day) });
      });
    }
    for (const tier of LEAGUE_TIERS) {
      const players = random.shuffled(others.filter(({ id }) => tierOf(db, id) === tier));
      if (tier === 'gold') [...known.keys()].sort((a, b) => KNOWN_PLACES[a]! - KNOWN_PLACES[b]!).forEach((n) => players.splice(KNOWN_PLACES[n]!, 0, known[n]!));
      // Steeper towards the top: one evening passes a neighbour or three, not everybody.
      const best = (120 + 130 * (today - monday)) * (0.8 + 0.1 * LEAGUE_TIERS.indexOf(tier));
      players.forEach(({ id }, i) => {
        const day = Math.max(monday, today - 1);
        earn(db, { person: id, day, xp: Math.round(best * (1 - i / (players.length + 4)) ** 1.6), at: sometime(day) });
      });
    }
  }

  fillBoards();
  fillLeagues();
  residents.forEach(({ id }, i) => addFreeze(db, id, i === 0 ? 2 : random.below(3)));
  // This week is told to its end: it stays as it is until Monday.
  db.run(sql`insert into town_days values (${monday + 6})`);
}

/** One more evening. Whoever has signed in plays for themselves. */
function playOn(db: Database, day: number): void {
  const random = createRandom(`evening ${day}`);
  const { sometime, play } = evenings(db, random);
  const others = db.all<{ id: string }>(sql`select id from accounts where signed_in_at is null`);
  for (const game of GAMES) {
    for (const { id } of random.shuffled(others).slice(0, 5 + random.below(4))) play(id, game, day, random.next());
  }
  for (const { id } of others) {
    if (random.next() < 0.7) earn(db, { person: id, day, xp: 10 * (1 + random.below(15)), at: sometime(day) });
  }
}

/** The town goes on playing: a new day finds new scores on the boards and a league that has moved. */
export function townLife({ app, db }: Services): void {
  db.tables('create table town_days (day integer primary key) strict;');
  let seen = 0;
  app.use('/v1/*', async (_, next) => {
    const today = indiaDay();
    if (seen !== today) {
      const { last } = db.get<{ last: number | null }>(sql`select max(day) as last from town_days`)!;
      db.together(() => {
        for (let day = Math.max((last ?? today) + 1, today - FORTNIGHT); day <= today; day += 1) {
          playOn(db, day);
          db.run(sql`insert into town_days values (${day})`);
        }
      });
      seen = today;
    }
    await next();
  });
}
