/*
 * Holds the list of quick games with their texts and colours, next to the timings and difficulties
 * they share. The entries are built once, when the module loads, by a helper that asks `gameTitle`
 * for each name, so a game is renamed there and not here. `MiniShell` looks its game up by `id`
 * and throws when there is none. The round length also sets the seconds that a new clock store
 * starts with.
 */
import { gameTitle } from '../catalogue/gameTitle';

/** Seconds. */
export const MINI_ROUND_SECONDS = 60;
/** What a time pickup adds that names no amount of its own. */
export const MINI_TIME_BONUS_MS = 5000;
/** Seconds between the time pickups of a runner, at least and at most. */
export const MINI_TIME_PICKUP_EVERY: readonly [number, number] = [8, 10];
/** They end by a crash or an empty tank, so their completions say how long they lasted. */
export const MINI_ENDLESS_GAMES: readonly string[] = ['auto-dash', 'catch-the-food', 'word-flight', 'squish-masti', 'tak-tak-type'];
/**
 * An hour, in seconds like the round length, whereas the time bonus above is in milliseconds.
 */
export const MINI_ENDLESS_MAX_SECONDS = 3600;

/**
 * These words are more than keys: the shell shows the difficulty itself with a capital in its
 * header, and 'hard' is compared literally in the achievements. Renaming one changes both.
 */
export type MiniDifficulty = 'easy' | 'normal' | 'hard';

/**
 * The type doesn't ask for completeness: a difficulty added to the union compiles without an entry
 * here.
 */
export const MINI_DIFFICULTIES: readonly { id: MiniDifficulty; label: string; emoji: string }[] = [
  { id: 'easy', label: 'Easy', emoji: '🌱' },
  { id: 'normal', label: 'Normal', emoji: '🔥' },
  { id: 'hard', label: 'Hard', emoji: '💀' },
];

export interface MiniGame {
  /**
   * Has to be unique, since the shell takes the first match. It also starts the keys of unlocked
   * achievements, so a changed id lets a game earn them all over again.
   */
  id: string;
  name: string;
  emoji: string;
  desc: string;
  /**
   * The frame takes its accent from the skin or `accentFor`, not from this.
   */
  color: string;
  /**
   * Exactly three; the compiler refuses an entry with fewer or more.
   */
  steps: readonly [string, string, string];
}

/**
 * The strings after `desc` are gathered into `steps`. Emoji and colour come before the description
 * here, unlike in the interface, and as all of them are strings a swapped pair would still
 * compile.
 */
const game = (id: string, emoji: string, color: string, desc: string, ...steps: MiniGame['steps']): MiniGame => ({
  id,
  name: gameTitle(id),
  emoji,
  desc,
  color,
  steps,
});

/** Every game that runs in the frame for rounds. */
export const MINI_GAMES: readonly MiniGame[] = [
  game(
    'word-flight', '🚀', '#E5F8D5', 'Seven letter tiles. Endless skies. Spell words to keep flying.',
    'Tap tiles to spell a word, then tap the sky to fly.',
    'Longer words fill more fuel. A full bar climbs higher and faster.',
    'Out of fuel? Find 3 words before you hit the ground.',
  ),
  game(
    'quick-maths', '🧮', '#FFF4D6', 'Solve sums fast. They get harder.',
    'A sum appears. Tap the right answer.',
    'Right answers make it harder. Wrong ones cost a point.',
    'Most points in 60 seconds wins.',
  ),
  game(
    'pattern-pro', '🧩', '#E8F0FF', 'Find what comes next in the pattern.',
    'Look at the row of numbers, shapes or emoji.',
    'Tap the one that comes next.',
    'Most points in 60 seconds wins.',
  ),
  game(
    'memory-masala', '🍛', '#FFE9D6', 'Flip cards and match the food pairs.',
    'Tap two cards to flip them.',
    'Same food? They stay open. Different? They flip back.',
    'Clear the board fast. Time left = bonus points.',
  ),
  game(
    'auto-dash', '🛺', '#E5F8D5', 'Endless auto run through Hyderabad. Dodge, jump, grab coins and chai.',
    'Swipe or tap left / right to switch lanes. Swipe up to jump potholes.',
    'Dodge barriers, trucks and cows. 3 bumps and you crash. Chai every few seconds = shield + 5 extra seconds. Magnet pulls coins.',
    'Endless run: keep grabbing chai and the clock never runs out. It gets faster the longer you last.',
  ),
  game(
    'catch-the-food', '🔥', '#FFE4F1', 'Run the canteen lane. Grab biryani, chai and movie tickets. Dodge uncle.',
    'Swipe left / right to switch lanes. Swipe up to jump, down to slide.',
    'Grab food and movie tickets. Quick catches build a combo. Golden biryani every few seconds = +5 extra seconds.',
    'Endless run: keep grabbing biryani to keep going. Trip twice while uncle is close and he catches you.',
  ),
  game(
    'squish-masti', '🍡', '#FFE4F1', 'Drop squishy desi snacks in the jar. Two the same merge into something bigger.',
    'Drag to aim, let go to drop. The next snack waits in the corner.',
    'Two of the same touch and squish into the next one: Elaichi to Chai to Samosa... up to Tarbooz Raja.',
    'Quick merges stack a combo. Keep the jar under the line: stay over it too long and it is over.',
  ),
  game(
    'chai-chase', '☕', '#FFF1DF', 'Catch the chai before it disappears.',
    'Tap the glowing chai cup. Leave the chillies alone.',
    'The cup moves after every catch. Misses break your streak.',
    'Build a combo. Most points in 60 seconds wins.',
  ),
  game(
    'beat-drop', '🎯', '#F6EBFF', 'Stop the moving beat inside the green zone.',
    'Watch the beat travel across the track.',
    'Tap DROP when it reaches the green zone. Centre hits earn more.',
    'The beat gets faster. Most points in 60 seconds wins.',
  ),
  game(
    'tak-tak-type', '⌨️', '#FFF4D6', 'Desi typewriter. Strike the keys, ring the bell, dodge the ink blots.',
    'Tap the typewriter keys to stamp the line on the paper. Punctuation stamps itself.',
    'Clean strikes build a combo up to x4. A wrong key leaves an ink blot and breaks it.',
    'Finish a line for the bell and a bonus. 60 seconds, or Zen: one page, no clock.',
  ),
]; // prettier-ignore
