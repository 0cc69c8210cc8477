import { decimal, flag, oneOf, type Values, whole } from '../rooms/fields';
import type { LiveGame, Match, Table } from '../rooms/LiveGame';
import { type BotLevel, type ShowdownState, SS_HZ } from './arena';
import { deltaFrame, type FrameNews, fullFrame, gather, noNews } from './showdownFrames';
import { ssInput, ssLeave, ssNew, ssStandings, ssStep } from './showdownRules';

/** The arena itself. It is never stored: a match that the server lost can't go on. */
interface Arena {
  world: ShowdownState;
  news: FrameNews;
  /** Ticks since a snake's player was last here. */
  away: number[];
  /** Snakes whose players have left for good. */
  left: Set<number>;
  /** Who needs the whole match with the next frame. */
  wanted: Set<string>;
  /** Ticks since the last person went out. */
  deserted: number;
  toJSON: () => null;
}

export interface ShowdownMatch extends Match {
  phase: 'play' | 'final';
  /** By snake. */
  ids: string[];
  arena: Arena;
}

export const showdownSettings = {
  /** Bots take empty seats until there are so many snakes. */
  fill: { ...whole(0, 8), first: 3 },
  level: oneOf('normal', 'easy', 'hard'),
};

export const showdownFrames = {
  /** Where the snake should turn. */
  steer: { a: decimal(-Math.PI, Math.PI) },
  boost: { on: flag },
  /** Here again, or lost: the whole match, please. */
  sync: {},
};

type At = Table<Values<typeof showdownSettings>>;

const TICK_MS = 1000 / SS_HZ;
/** A frame every second tick, a full one every five seconds. */
const FRAME_TICKS = 2;
const FULL_TICKS = 5 * SS_HZ;
/** A late clock catches up by so many ticks, and forgets the rest. */
const MOST_TICKS = 5;
/** The room calls somebody away after four seconds; six more, and their snake is out. */
const AWAY_TICKS = 6 * SS_HZ;
/** Once only bots are left, their match is over soon. */
const DESERTED_TICKS = 2 * SS_HZ;

const levelOf = (level: BotLevel): number => ['easy', 'normal', 'hard'].indexOf(level) + 1;
const frameOf = (arena: Arena) => ({ type: 'frame', frame: fullFrame(arena.world), events: [] });

/** One tick: bots steer who isn't here in person, whoever stays away goes out. */
function step({ ids, arena }: ShowdownMatch, { players, settings }: At): void {
  const { world, away, left, news } = arena;
  for (const [i, snake] of world.snakes.entries()) {
    const player = players.find(({ id }) => id === ids[i]);
    snake.bot = player?.played ? levelOf(settings.level) : 0;
    away[i] = player?.away ? away[i]! + 1 : 0;
    if (!player || away[i] > AWAY_TICKS) left.add(i);
  }
  ssStep(world);
  for (const id of left) ssLeave(world, id);
  gather(news, world);
  arena.deserted = world.snakes.some(({ alive, bot }) => alive && bot === 0) ? 0 : arena.deserted + 1;
}

function tell(arena: Arena, at: At, isOver: boolean): void {
  const { world, news, wanted } = arena;
  if (world.tick % FRAME_TICKS !== 0 && !isOver) return;
  if (world.tick % FULL_TICKS === 0) {
    at.tell({ ...frameOf(arena), events: news.events });
  } else {
    at.tell({ type: 'frame', frame: deltaFrame(world, news) });
    for (const to of wanted) at.tell(frameOf(arena), { to });
  }
  wanted.clear();
  arena.news = noNews();
}

export const showdownRoom: LiveGame<{ state: ShowdownMatch; frames: typeof showdownFrames; settings: typeof showdownSettings }> = {
  players: [1, 8],
  settings: showdownSettings,
  frames: showdownFrames,
  steady: true,
  replaces: true,
  fill: ({ fill }) => fill,

  start(at) {
    const { players, chance, now } = at;
    const world = ssNew(Math.floor(chance.next() * 2 ** 32), players.map(({ name }) => ({ name }))); // prettier-ignore
    const arena: Arena = { world, news: noNews(), away: players.map(() => 0), left: new Set(), wanted: new Set(), deserted: 0, toJSON: () => null };
    at.tell(frameOf(arena));
    return { phase: 'play', turn: 1, due: now + TICK_MS, ids: players.map(({ id }) => id), arena };
  },

  act: {
    steer(state, { who, a }) {
      const id = state.ids.indexOf(who);
      const snake = state.arena.world.snakes[id];
      if (snake) ssInput(state.arena.world, id, a, snake.boost);
      return state;
    },
    boost(state, { who, on }) {
      const id = state.ids.indexOf(who);
      const snake = state.arena.world.snakes[id];
      if (snake) ssInput(state.arena.world, id, snake.ta, on);
      return state;
    },
    sync(state, { who }, at) {
      // Between two frames the answer would clash with the next one.
      if (state.arena.world.tick % FRAME_TICKS === 0) at.tell(frameOf(state.arena), { to: who });
      else state.arena.wanted.add(who);
      return state;
    },
  },

  tick(state, at) {
    const { arena } = state;
    const { world } = arena;
    const isOver = () => world.over || arena.deserted > DESERTED_TICKS;
    let ticks = 0;
    // A timer may strike a moment early.
    do {
      step(state, at);
      state.due! += TICK_MS;
      tell(arena, at, isOver());
    } while (++ticks < MOST_TICKS && state.due! <= at.now && !isOver());
    if (isOver()) return { ...state, phase: 'final', due: null };
    state.due = Math.max(state.due!, at.now);
    return state;
  },

  view: ({ phase, ids, arena: { world } }) => ({
    snakes: ids,
    results: phase === 'final' ? world.snakes.map(({ mass, kills }) => ({ mass: Math.floor(mass), kills })) : [],
  }),

  /** How many others somebody has outlived: places never tie. */
  scores: ({ ids, arena: { world } }) => ssStandings(world).map((id, i, all) => ({ id: ids[id]!, score: all.length - 1 - i })),

  /** Bots steer at every tick, not when the room asks. */
  bot: () => null,
};
