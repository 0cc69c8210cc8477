/*
 * Maps a path to the sounds its screen needs and starts loading them. The lists are built once,
 * when the module loads, and looked up by prefix, so a narrower prefix has to stand before a wider
 * one such as `/life/`. `warmRoute` takes the path together with the list found for it, and sends
 * the sounds either to the frame-by-frame loader or straight to the pool.
 */
import { CP_SFX, sfx } from './sfx';
import { ttg } from './soundTtg';

/** The sounds that a game needs, ready before its screen opens. */

const words = (list: string): readonly string[] => list.split(' ');

const COMMON_SFX = words('tap pop whoosh countdown reveal softUp softDown nudge win lose');
/**
 * The space at the end of the first part matters: without it softUp and softDown would join into
 * one unknown name.
 */
const BOARD_SFX = words(
  'yourTurn diceRattle diceLand diceLandSoft sixSting step step2 snakeWomp captureBonk capturedMe ladderUp tokenHome softUp ' +
    'softDown nudge safeZone safeZoneSoft tick tickUrgent tap win lose',
);
const MINI_SFX = words('tap whoosh countdown timeUp correct wrong streak coin flip ladderUp levelUp win');

/**
 * A name may come twice, as nudge does in `common('nudge')`. That costs no extra player in the
 * pool, where pins are a set and filling stops at a target.
 */
const common = (more: string) => [...COMMON_SFX, ...words(more)];

/** The first prefix that fits counts. */
export const ROUTE_WARM: readonly (readonly [string, readonly string[]])[] = [
  ['/ludo/', BOARD_SFX],
  ['/snakes/', BOARD_SFX],
  ['/arcade/xox', common('nudge')],
  ['/xox/', common('nudge')],
  ['/arcade/boxes', common('stamp coin yourTurn')],
  ['/boxes/', common('coin yourTurn stamp')],
  ['/arcade/jodi', words('tap pop swipe buzz correct wrong streak levelUp win lose')],
  ['/atlas/', common('buzz correct wrong swipe tick timeUp')],
  ['/auction', common('stamp coin')],
  ['/movie-auction', common('stamp coin')],
  ['/bingo/', common('buzz flip levelUp stamp streak')],
  ['/chits', common('buzz coin swipe flip stamp streak correct wrong siren')],
  ['/couples', [...new Set(['cp_tap', ...CP_SFX])]],
  ['/court/', common('swipe stamp')],
  ['/cricket/', common('levelUp correct wrong')],
  ['/deck-room/', common('correct wrong streak levelUp tick')],
  ['/draw/', common('coin correct wrong timeUp')],
  ['/guess/', common('coin flip stamp tick timeUp correct streak wrong')],
  ['/life/algorithm-says', words('tap whoosh reveal win likePop unlike nudge wrong choose')],
  ['/life/biryani-builder', words('tap whoosh reveal win buzz coin levelUp nudge pop softDown stamp streak swipe wrong')],
  ['/life/chai-rush', words('tap whoosh reveal win coin pop streak levelUp slurp tickUrgent timeUp wrong')],
  ['/life/reel-or-real', words('tap whoosh reveal win swipe pop correct')],
  ['/life/slang-decoder', words('tap whoosh reveal win flip correct wrong')],
  ['/life/swiggy-or-cook', words('tap whoosh reveal win swipe pop wrong kaching munch')],
  ['/life/thali-match', words('tap whoosh reveal win correct wrong softDown pop')],
  ['/life/trend-timeline', words('tap whoosh reveal win lose pop streak levelUp wrong softDown')],
  ['/life/', words('tap whoosh reveal win choose pop')],
  ['/minigames/beat-drop', MINI_SFX],
  ['/minigames/chai-chase', MINI_SFX],
  ['/minigames/memory-masala', MINI_SFX],
  ['/minigames/pattern-pro', MINI_SFX],
  ['/minigames/quick-maths', MINI_SFX],
  ['/minigames/tak-tak-type', [...MINI_SFX, ...words('typeKey0 typeKey1 typeKey2 typeKey3 typeSpace typeReturn typeMiss karma')]],
  ['/minigames/word-flight', words('tap countdown whoosh flip correct coin wrong streak levelUp reveal siren lose win')],
  ['/party', common('coin flip streak swipe timeUp levelUp correct wrong tick')],
  ['/puzzles', common('correct wrong flip swipe tick buzz streak kaching levelUp')],
  ['/tambola/', common('buzz coin tick stamp')],
];

/** The very same list each time for a game: whoever warms can tell that it is the same. */
export const warmForPath = (path: string): readonly string[] | null =>
  ROUTE_WARM.find(([prefix]) => path.startsWith(prefix))?.[1] ?? null;

/**
 * Paths reported to `ttg` even when they have no list of sounds.
 */
const TIMED = ['/minigames/', '/snake-showdown', '/together/'];

/**
 * With a list, `/ludo/1` is reported and warmed at once, while `/minigames/quick-maths` is
 * reported and prewarmed. Without one, `/minigames/auto-run` is only reported, and a path outside
 * the timed prefixes does nothing.
 */
export function warmRoute(path: string, sounds: readonly string[] | null): void {
  // The route is reported before any loading for it begins.
  if (sounds || TIMED.some((prefix) => path.startsWith(prefix))) ttg.route(path);
  if (!sounds) return;
  // A mini-game's transition must not stall: its sounds come a few a frame.
  if (path.startsWith('/minigames/')) ttg.prewarm(path, sounds);
  else sfx.warm(sounds);
}
