/** What plays the sounds; the app installs one at start-up. */
export interface SfxPlayer {
  play(name: string, volume?: number): void;
  preload?(): void;
  warm?(names: readonly string[]): void;
  stop?(): void;
  dispose?(): void;
  ambient?(name: string | null, volume?: number): void;
  setVolume?(volume: number): void;
}

let player: SfxPlayer = { play: () => {} };

export function setSfxImpl(installed: SfxPlayer): void {
  player = installed;
}

/** A sound is never worth a failed action. */
function quietly(call: (player: SfxPlayer) => void): void {
  try {
    call(player);
  } catch {
    // Silent, as a missing sound is.
  }
}

export const sfx = {
  play: (name: string, volume?: number) => quietly((p) => p.play(name, volume)),
  preload: () => quietly((p) => p.preload?.()),
  /** Makes sounds ready to start without delay. */
  warm: (names: readonly string[]) =>
    quietly((p) => {
      p.preload?.();
      p.warm?.(names);
    }),
  stop: () => quietly((p) => p.stop?.()),
  /** Stops everything and lets the players go. */
  dispose: () => quietly((p) => p.dispose?.()),
  /** Starts the looping ambience of this name in place of any other; null ends it. */
  ambient: (name: string | null, volume?: number) => quietly((p) => p.ambient?.(name, volume)),
  setVolume: (volume: number) => quietly((p) => p.setVolume?.(volume)),
};

export const V3_SFX = [
  'combo_0', 'combo_1', 'combo_2', 'combo_3', 'combo_4', 'count_tick', 'count_go', 'near_whoosh', 'streak_up',
  'ui_click', 'ui_back', 'ui_toggle', 'arcade_win', 'arcade_lose', 'board_win', 'board_lose', 'quiz_win', 'quiz_lose',
  'cricket_win', 'cricket_lose', 'party_win', 'party_lose', 'new_best',
] as const;

export const PICKUP_SFX = [
  'dash_coin0', 'dash_coin1', 'dash_coin2', 'dash_coin3', 'dash_coin4',
  'food_pop0', 'food_pop1', 'food_pop2', 'food_pop3', 'food_pop4', 'food_bonus',
] as const;

export const CTF_SFX = [
  'ctf_crunch', 'ctf_sip', 'ctf_fizz', 'ctf_sweet', 'ctf_ticket', 'ctf_gold', 'ctf_carve', 'ctf_ollie', 'ctf_slide',
  'ctf_near', 'ctf_combo', 'ctf_bonk', 'ctf_caught', 'ctf_magnet', 'ctf_shield', 'ctf_turbo', 'ctf_escape', 'ctf_tick',
  'ctf_go',
] as const;

export const SQ_SFX = [
  'sq_drop', 'sq_land0', 'sq_land1', 'sq_land2', 'sq_m1', 'sq_m2', 'sq_m3', 'sq_m4', 'sq_m5', 'sq_m6', 'sq_m7',
  'sq_big', 'sq_combo', 'sq_warn', 'sq_tick', 'sq_over', 'sq_pop', 'sq_earn',
] as const;

export const CP_SFX = [
  'cp_flip', 'cp_scratch', 'cp_reveal', 'cp_match', 'cp_neutral', 'cp_shuffle', 'cp_clink', 'cp_lift', 'cp_thumpA',
  'cp_thumpB', 'cp_sync', 'cp_dare', 'cp_sip', 'cp_levelup', 'cp_tick', 'cp_go', 'cp_lock', 'cp_pass', 'cp_heart',
  'cp_send', 'cp_tap',
] as const;

/** The sounds that end a game: they cut through everything else. */
export const STINGERS: ReadonlySet<string> = new Set([
  'win', 'lose', 'timeUp', 'arcade_win', 'arcade_lose', 'board_win', 'board_lose', 'quiz_win', 'quiz_lose',
  'cricket_win', 'cricket_lose', 'party_win', 'party_lose', 'new_best',
]);
