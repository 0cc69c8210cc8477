import { bottomStreak, type BiryaniRound, type BiryaniStyle, checkPot, speedTip } from './biryani';

/** The pot and the counter while a biryani is layered; every move gives the next state, or null when it can't be made. */
export interface Build {
  pot: (string | null)[];
  tray: string[];
  /** Places that are known to be right. */
  locked: boolean[];
  hints: number;
  checks: number;
  /** What was right at the first check. */
  first: boolean[] | null;
  /** Null until the pot is sealed. */
  tip: number | null;
  combo: number;
}

export const HINTS = 3;

export const startBuild = ({ style, tray }: BiryaniRound): Build => ({
  pot: style.layers.map(() => null),
  tray: [...tray],
  locked: style.layers.map(() => false),
  hints: 0,
  checks: 0,
  first: null,
  tip: null,
  combo: 0,
});

export const isFull = ({ pot }: Build): boolean => !pot.includes(null);
/** A check that finds every layer right seals the pot, and only that gives a tip. */
export const isSealed = ({ tip }: Build): boolean => tip !== null;

const without = <Item>(list: readonly Item[], item: Item): Item[] => list.filter((each) => each !== item);

export function addToPot(build: Build, id: string): { build: Build; slot: number } | null {
  const slot = build.pot.indexOf(null);
  if (slot < 0 || !build.tray.includes(id)) return null;
  return { build: { ...build, pot: build.pot.with(slot, id), tray: without(build.tray, id) }, slot };
}

export function takeOut(build: Build, slot: number): { build: Build; id: string } | null {
  const id = build.pot[slot];
  if (!id || build.locked[slot]) return null;
  return { build: { ...build, pot: build.pot.with(slot, null), tray: [...build.tray, id] }, id };
}

/** Throws out a piece that doesn't belong; with none left, puts the lowest open layer right. */
export function hint(build: Build, style: BiryaniStyle): { build: Build; id: string; binned: boolean } | null {
  if (build.hints >= HINTS) return null;
  const hints = build.hints + 1;
  const inPlay = [...build.tray, ...build.pot.filter((id, slot) => id !== null && !build.locked[slot])];
  const imposter = inPlay.find((id) => id !== null && !style.layers.includes(id));
  const clear = (id: string) => build.pot.map((each) => (each === id ? null : each));
  if (imposter) return { build: { ...build, pot: clear(imposter), tray: without(build.tray, imposter), hints }, id: imposter, binned: true };
  const slot = build.locked.indexOf(false);
  const id = style.layers[slot];
  if (id === undefined) return null;
  const moved = build.pot[slot];
  const tray = without(build.tray, id);
  if (moved && moved !== id) tray.push(moved);
  return { build: { ...build, pot: clear(id).with(slot, id), tray, locked: build.locked.with(slot, true), hints }, id, binned: false };
}

/** Only a full pot is judged: what is right stays in it for good, the rest goes back to the counter. */
export function check(build: Build, style: BiryaniStyle, activeMs: number) {
  if (!isFull(build)) return null;
  const results = checkPot(style, build.pot);
  const perfect = !results.includes(false);
  const streak = bottomStreak(results);
  const wrong = build.pot.filter((id, slot): id is string => id !== null && !results[slot]);
  const next: Build = {
    ...build,
    pot: build.pot.map((id, slot) => (results[slot] ? id : null)),
    tray: [...build.tray, ...wrong],
    locked: results,
    checks: build.checks + 1,
    first: build.first ?? results,
    tip: perfect ? speedTip(activeMs, results.length) : build.tip,
    combo: Math.max(build.combo, streak),
  };
  return { build: next, perfect, streak, wrong, locked: results.filter((right, slot) => right && !build.locked[slot]).length };
}
