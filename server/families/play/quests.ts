/*
 * Works out somebody's three quests of the day and the state of the chest. Nothing about a quest
 * is stored: the day's number picks it, and progress is counted afresh from the plays of that day.
 * recordPlay compares the answer before and after a game to see which quests it finished.
 */
import { HOUR_MS } from '@/core/time';
import { serverNow } from '../../clock';
import { type Database, sql } from '../../database';
import { indiaDate, indiaDay, indiaMidnight } from '../../indiaDays';

type Count = 'games' | 'kinds' | 'rounds';

/**
 * `of` names the count that is held against `target`.
 */
interface Wanted {
  title: string;
  emoji: string;
  of: Count;
  target: number;
}

const wanted = (title: string, emoji: string, of: Count, target: number): Wanted => ({ title, emoji, of, target });

/** One of each row a day: something quick, something new, something for the evening. */
const ROWS = {
  play: [wanted('Finish a game', '🎮', 'games', 1), wanted('Finish 2 games', '🎮', 'games', 2)],
  variety: [wanted('Play 2 different games', '🎲', 'kinds', 2), wanted('Play 3 different games', '🎲', 'kinds', 3)],
  rounds: [wanted('Play 5 rounds', '🔥', 'rounds', 5), wanted('Finish 4 games', '🔥', 'games', 4), wanted('Play 8 rounds', '🔥', 'rounds', 8)],
};

export const CHEST = 'chest';
const CHEST_XP = 50;
export const QUEST_XP = 20;

const paidFor = (db: Database, person: string, day: number, once: string) =>
  !!db.get(sql`select 1 from earnings where person = ${person} and day = ${day} and once = ${once}`);

export function questsOf(db: Database, person: string) {
  const day = indiaDay();
  // An aggregate without grouping returns one row even when nothing was played, so the result is
  // there and the sum falls back to 0.
  const counts = db.get<Record<Count, number>>(sql`
    select count(*) as games, count(distinct game) as kinds, coalesce(sum(rounds), 0) as rounds
    from plays where person = ${person} and day = ${day}`)!;
  const quests = Object.entries(ROWS).map(([id, row], i) => {
    // The first row changes daily, the second every two days, the third every three. Day 101 gives
    // index 1 (101 % 2), 0 (50 % 2) and 0 (33 % 3): 2 games, 2 different games, 5 rounds.
    const { title, emoji, of, target } = row[Math.floor(day / (i + 1)) % row.length]!;
    return { id, title, emoji, target, progress: Math.min(counts[of], target), done: counts[of] >= target, xp: QUEST_XP };
  });
  const claimed = paidFor(db, person, day, CHEST);
  return {
    day: indiaDate(day),
    resetsInHours: Math.ceil((Date.parse(indiaMidnight(day + 1)) - serverNow()) / HOUR_MS),
    quests,
    chest: { xp: CHEST_XP, ready: !claimed && quests.every(({ done }) => done), claimed },
  };
}
