/*
 * Turns the snakes and events of one tick into plain data for the glass. `hudOf` builds a fresh
 * state, and `keepHud` hands back the previous object when nothing visible differs, so a caller
 * can tell by identity whether to draw. The kill feed is made separately from the events. Lookups
 * take a snake's id as its index in the list, an order that callers have to keep.
 */
import { type ShowdownEvent, type ShowdownSnake, SS_HZ, SS_ZONE_START_S, ssTimeLeft, ssZoneRadius } from './arena';

export interface SnakeBoardRow {
  id: number;
  place: number;
  name: string;
  mass: number;
  skin: number;
  me: boolean;
  alive: true;
}

export interface SnakeHudState {
  board: SnakeBoardRow[];
  alive: number;
  total: number;
  /** Seconds. */
  left: number;
  mass: number;
  kills: number;
  /** I am outside while the zone closes. */
  zoneClosing: boolean;
  out: boolean;
  /** Among the living; 0 for none. */
  rank: number;
  /** Seconds until the zone closes. */
  zoneIn: number;
}

export interface KillFeedLine {
  key: string;
  text: string;
  mine: boolean;
}

type Named = Pick<ShowdownSnake, 'name'>;

export const emptyHud = (): SnakeHudState => ({ board: [], alive: 0, total: 0, left: 0, mass: 0, kills: 0, zoneClosing: false, out: false, rank: 0, zoneIn: 0 });

/** The heaviest, and me below them if I am not there. Among equals I am the first. */
export function leaderboard(snakes: readonly ShowdownSnake[], meId: number, top = 5): SnakeBoardRow[] {
  // Sorting uses the exact mass and only the shown one is cut to whole numbers, so 50.9 stands
  // above 50.2 though both read 50.
  const rows = snakes
    .filter(({ alive }) => alive)
    .toSorted((a, b) => b.mass - a.mass || Number(b.id === meId) - Number(a.id === meId))
    .map(({ id, name, mass, skin }, i): SnakeBoardRow => ({ id, place: i + 1, name, mass: Math.floor(mass), skin, me: id === meId, alive: true }));
  const own = rows.findIndex(({ me }) => me);
  return [...rows.slice(0, top), ...(own >= top ? [rows[own]!] : [])];
}

const FATES = { zone: 'got caught by the zone', wall: 'hit the wall', left: 'left' };

export function feedLines(events: readonly ShowdownEvent[], snakes: readonly Named[], me: number, tick: number): KillFeedLine[] {
  // `own` differs by its place in the sentence: "You" as the subject, "you" as the object.
  const nameOf = (id: number, own: string) => (id === me ? own : (snakes[id]?.name ?? 'Someone'));
  return events.flatMap((event, i) => {
    // Unique only while each tick is turned into lines once, as the index starts at 0 in each
    // call.
    const key = `${tick}-${i}`;
    if (event.k === 'kill') {
      const { killer, victim } = event;
      return [{ key, text: `${nameOf(killer, 'You')} cut off ${nameOf(victim, 'you')}`, mine: killer === me || victim === me }];
    }
    if (event.k !== 'out') return [];
    return [{ key, text: `${nameOf(event.victim, 'You')} ${FATES[event.cause] ?? FATES.left}`, mine: event.victim === me }];
  });
}

export function rankAlive(snakes: readonly ShowdownSnake[], me: number): number {
  const own = snakes[me];
  // Only strictly heavier snakes count, so masses 90, 50, 50 rank 1, 2, 2.
  return own?.alive ? 1 + snakes.filter(({ alive, mass }) => alive && mass > own.mass).length : 0;
}

const sameRow = (a: SnakeBoardRow, b: SnakeBoardRow | undefined): boolean =>
  a.id === b?.id && a.place === b.place && a.mass === b.mass && a.name === b.name && a.skin === b.skin && a.me === b.me;

/** The old state as long as nothing that is seen has changed. */
export function keepHud(prev: SnakeHudState, next: SnakeHudState): SnakeHudState {
  // Rounded up, the seconds change the state once per second instead of at each tick. The rounded
  // values are what is stored, so `prev` should come from here too.
  const seen = { ...next, left: Math.ceil(next.left), zoneIn: Math.ceil(next.zoneIn) };
  const { board, ...plain } = seen;
  // The board is compared row by row below, because it is a new array each time and would never be
  // identical.
  const isSame = Object.entries(plain).every(([name, value]) => prev[name as keyof SnakeHudState] === value);
  return isSame && board.length === prev.board.length && board.every((row, i) => sameRow(row, prev.board[i])) ? prev : seen;
}

/**
 * 125 gives 2:05. Fractions are cut off, so 59.5 reads 0:59.
 */
export const fmtClock = (seconds: number): string => `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;

export const zoneIn = (tick: number): number => Math.max(0, SS_ZONE_START_S - tick / SS_HZ);

export function isOutside({ alive, x, y }: ShowdownSnake, tick: number): boolean {
  return alive && tick / SS_HZ > SS_ZONE_START_S && Math.hypot(x, y) > ssZoneRadius(tick);
}

/** What the glass shows of this moment. */
export function hudOf(snakes: readonly ShowdownSnake[], me: number, tick: number): SnakeHudState {
  const own = snakes[me];
  // Without a snake at `me`, mass, kills and rank are 0 and `out` is true.
  return {
    board: leaderboard(snakes, me),
    alive: snakes.filter(({ alive }) => alive).length,
    total: snakes.length,
    left: ssTimeLeft(tick),
    mass: Math.floor(own?.mass ?? 0),
    kills: own?.kills ?? 0,
    zoneClosing: own !== undefined && isOutside(own, tick),
    out: !own?.alive,
    rank: rankAlive(snakes, me),
    zoneIn: zoneIn(tick),
  };
}
