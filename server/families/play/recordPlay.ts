import { boardIdOf, boardMetric } from '@/games/boards/boardRules';
import { type Database, sql } from '../../database';
import { indiaDay } from '../../indiaDays';
import { earn } from './earnings';
import { questsOf } from './quests';
import { freezeMissed, streakOf } from './streaks';

const XP_A_GAME = 10;
const XP_A_DAY = 200;

export const PLAY_TABLES = `
  create table plays (
    id integer primary key, person text not null references people on delete cascade, game text not null, rounds integer not null,
    score real, level text, won integer not null default 0, ranked integer not null default 1, match text, day integer not null, at text not null,
    unique (person, match)
  ) strict;
  create index plays_of on plays (person, day);
  create index plays_at on plays (game, day);
`;

export interface Play {
  /** Somebody with an account: bots have none, and nothing of theirs is kept. */
  person: string;
  /** As the catalogue or its rooms call it. */
  game: string;
  at: string;
  rounds?: number;
  score?: number | null;
  /** How hard it was, where that can be chosen: each level has a best of its own. */
  level?: string | null;
  /** First among several people. Games that count wins rank by it. */
  won?: boolean;
  /** What its result promises. Any other game pays as far as the day's limit allows. */
  xp?: number;
  /** Bots sat at the table: it counts for streak, quests and points, but on no board and in no league. */
  withBots?: boolean;
  /** The match that it was part of, which counts once for each player however often it is reported. */
  match?: string;
}

export interface Award {
  award: number;
  xp: number;
  streak: number;
  questXp: number;
  prevBest: number | null;
}

/** A finished game, with all that it moves: points, quests, streak, league and the game's board. */
export function recordPlay(db: Database, { person, game: called, at, rounds = 1, score = null, level = null, won = false, xp, withBots = false, match }: Play): Award {
  const game = boardIdOf(called);
  const day = indiaDay();
  return db.together(() => {
    freezeMissed(db, person);
    const best = boardMetric(game).kind === 'low' ? sql`min(score)` : sql`max(score)`;
    const sameLevel = level === null ? sql`` : sql`and level = ${level}`;
    const { prevBest, earned } = db.get<{ prevBest: number | null; earned: number }>(sql`
      select (select ${best} from plays where person = ${person} and game = ${game} ${sameLevel}) as prevBest,
        coalesce((select sum(xp) from earnings where person = ${person} and day = ${day} and once is null), 0) as earned`)!;
    const open = questsOf(db, person).quests.filter(({ done }) => !done);
    const isNew = db.run(sql`insert or ignore into plays (person, game, rounds, score, level, won, ranked, match, day, at)
      values (${person}, ${game}, ${rounds}, ${score}, ${level}, ${won}, ${!withBots}, ${match}, ${day}, ${at})`) > 0;

    const award = isNew ? (xp ?? Math.min(XP_A_GAME, Math.max(0, XP_A_DAY - earned))) : 0;
    earn(db, { person, day, xp: award, at, ranked: !withBots });
    const finished = questsOf(db, person).quests.filter(({ id, done }) => done && open.some((quest) => quest.id === id));
    for (const quest of finished) earn(db, { person, day, xp: quest.xp, at, once: `quest:${quest.id}` });
    const { total } = db.get<{ total: number }>(sql`select xp as total from people where id = ${person}`)!;
    return { award, xp: total, streak: streakOf(db, person).streak, questXp: finished.reduce((sum, quest) => sum + quest.xp, 0), prevBest };
  });
}
