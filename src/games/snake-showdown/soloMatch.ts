/*
 * Plays a match against bots one tick at a time. The player is entered first and read as snake 0,
 * with the bots behind it. Steering and boosting only note a wish, which a tick hands to the rules
 * just before their step. Ticks first use up the countdown, then move the match, and the one that
 * ends it carries the result. After that, or after a stop, they bring null.
 */
import { type BotLevel, type ShowdownState, SS_HZ } from './arena';
import { type ShowdownEntry, ssInput, ssNew, ssRankOf, ssSeconds, ssStep } from './showdownRules';

export const BOTS_BY_LEVEL: Record<BotLevel, number> = { easy: 5, normal: 7, hard: 9 };
/**
 * Ids step through the names by 7, so the length must share no factor with 7. With ten names and
 * seed 3, id 1 gets index 0 and id 2 index 7; with 14 names, ids 1 and 3 would meet.
 */
const BOT_NAMES = ['Biryani Boss', 'Chai Viper', 'Mango Mamba', 'Lassi Noodle', 'Samosa Sid', 'Pani Puri', 'Jalebi Jet', 'Vada Venom', 'Kulfi Coil', 'Masala Max'] as const; // prettier-ignore

/** Ten snakes of a match never share a name. */
export const botName = (seed: number, id: number): string => BOT_NAMES[(seed + 7 * id) % BOT_NAMES.length]!;

/** How a match against bots ended for the player. */
export interface ShowdownSoloResult {
  rank: number;
  of: number;
  mass: number;
  peak: number;
  kills: number;
  secs: number;
  won: boolean;
}

function soloMatch(seed: number, level: BotLevel, skin: number): ShowdownState {
  const bots = Array.from({ length: BOTS_BY_LEVEL[level] }, (_, i): ShowdownEntry => ({ name: botName(seed, i + 1), bot: level }));
  return ssNew(seed, [{ name: 'You', skin }, ...bots]);
}

function soloResult(state: ShowdownState, peak: number): ShowdownSoloResult {
  const me = state.snakes[0]!;
  // Being alive at the end isn't enough: the rules must also have named snake 0 the winner.
  const won = state.over && me.alive && state.winner === 0;
  return { rank: won ? 1 : ssRankOf(state, 0), of: state.snakes.length, mass: Math.floor(me.mass), peak: Math.floor(peak), kills: me.kills, secs: ssSeconds(state, 0), won };
}

const COUNTDOWN_S = 3;

/** What a tick brought: a second of the countdown, or a step of the match and at the end its result. */
export type SoloTick = { seconds: number } | { played: true; result?: ShowdownSoloResult };

/** A match against bots that moves on whenever it is told to. */
export function createSoloRun(seed: number, level: BotLevel, skin: number) {
  const state = soloMatch(seed, level, skin);
  // Held for the whole run, which counts on the rules changing this snake in place.
  const me = state.snakes[0]!;
  const wish = { a: me.a, boost: false, set: false };
  let wait = COUNTDOWN_S * SS_HZ;
  let peak = me.mass;
  let ended = false;
  return {
    state,
    names: state.snakes.map(({ name }) => name),
    steer: (a: number): void => void Object.assign(wish, { a, set: true }),
    // Letting go before any wish was made leaves `set` false, so the snake keeps to its course
    // until the player first steers or boosts.
    boost: (boost: boolean): void => void Object.assign(wish, { boost, set: wish.set || boost }),
    stop(): void {
      ended = true;
    },
    /** Null when there is nothing to tell. */
    tick(): SoloTick | null {
      if (ended) return null;
      if (wait > 0) {
        wait -= 1;
        // Speaks only on whole seconds: from 3 s, the ticks report 2, 1 and 0, and the 3 itself is
        // never told.
        return wait % SS_HZ === 0 ? { seconds: wait / SS_HZ } : null;
      }
      if (wish.set) ssInput(state, 0, wish.a, wish.boost);
      ssStep(state);
      if (me.alive) peak = Math.max(peak, me.mass);
      // The player's death ends the run, even while bots are still alive.
      ended = state.over || !me.alive;
      return ended ? { played: true, result: soloResult(state, peak) } : { played: true };
    },
  };
}

const HEADLINES = {
  won: ['Last snake standing. Bow down.', 'Apex noodle. Everyone else is dinner.', 'Champion of the coil.'],
  close: ['So close. The crown smelled your breath.', 'Podium snake. Respect.', 'Almost the apex noodle.'],
  out: ['Cut off. Happens to the best noodles.', 'Snack, not snake. Run it back.', 'Ouch. Somebody ate well tonight.'],
};

export function soloHeadline({ won, rank, kills, secs }: ShowdownSoloResult): string {
  const lines = won ? HEADLINES.won : rank <= 3 ? HEADLINES.close : HEADLINES.out;
  // The same result gets the same line: 2 kills and 41.5 s make 43, and 43 % 3 picks the second.
  // Each list needs three lines for this.
  return lines[Math.trunc(kills + secs) % 3]!;
}

