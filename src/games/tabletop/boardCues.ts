/*
 * Turns board events into sound and haptics. `cueFor` picks a cue from separate tables for my
 * events and those of others, `feel` holds back repeats from others, and `playCue` plays what is
 * left. `feelMove` lays a whole walk out on timers that end in `feel`. Clock ticks and reminder
 * times are worked out by pure functions here, and playing or scheduling them is up to the caller.
 */
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';

export type BoardEvent =
  | 'yourTurn' | 'rollPress' | 'rollStart' | 'land' | 'six' | 'burnt' | 'step' | 'landing' | 'capture' | 'snake' | 'ladder'
  | 'home' | 'win' | 'nudge' | 'safe'; // prettier-ignore

type Touch = 'tick' | 'tap' | 'thud' | 'boom' | 'success' | 'warn' | 'error' | 'yourTurn' | 'party' | 'step';

/**
 * A null `sfx` plays no sound, and an empty `haptics` list gives no touch; either can be used
 * without the other.
 */
export interface BoardCue {
  sfx: string | null;
  volume: number;
  /** One after the other. */
  haptics: readonly Touch[];
}

interface CueOptions {
  /** Which hop of a walk. */
  step?: number;
  victimIsMe?: boolean;
}

export const OTHERS_VOLUME = 0.4;
const OTHERS_GAP = 400;
/** The same thing from others sounds at most this often. */
export const OTHERS_GAP_MS: Partial<Record<BoardEvent, number>> = {
  rollStart: 900, land: 600, six: 600, capture: 500, snake: 700, ladder: 700, home: 700, safe: 700,
}; // prettier-ignore
const TOUCH_GAP_MS = 220;

const cue = (name: string | null, volume: number, ...haptics: Touch[]): BoardCue => ({ sfx: name, volume, haptics });
const SILENT = cue(null, 0);

/**
 * An event without an entry is silent. `rollStart` has none, as `rollPress` already rattles the
 * dice for their owner; `step` is handled apart in `cueFor`.
 */
const MINE: Partial<Record<BoardEvent, BoardCue>> = {
  yourTurn: cue('yourTurn', 0.9, 'yourTurn'),
  rollPress: cue('diceRattle', 1, 'boom'),
  land: cue('diceLand', 1, 'tap'),
  six: cue('sixSting', 1, 'boom'),
  burnt: cue('snakeWomp', 0.9, 'boom', 'tap'),
  landing: cue(null, 0, 'thud'),
  capture: cue('captureBonk', 1, 'boom'),
  snake: cue('snakeWomp', 1, 'boom', 'warn'),
  ladder: cue('ladderUp', 1, 'success'),
  home: cue('tokenHome', 1, 'thud'),
  win: cue('win', 1, 'party'),
  nudge: cue('nudge', 0.7, 'tick'),
  safe: cue('safeZone', 0.85, 'tick', 'tick'),
};

/**
 * Nearly all of these leave out haptics, so the phone stays still for other people's moves; the
 * exception is `win`, which is another player's win and plays the losing sound.
 */
const OTHERS: Partial<Record<BoardEvent, BoardCue>> = {
  rollStart: cue('diceRattle', 0.24),
  land: cue('diceLandSoft', OTHERS_VOLUME),
  six: cue('diceLandSoft', OTHERS_VOLUME),
  capture: cue('captureBonk', OTHERS_VOLUME * 0.8),
  snake: cue('softDown', OTHERS_VOLUME),
  ladder: cue('softUp', OTHERS_VOLUME),
  home: cue('softUp', OTHERS_VOLUME),
  win: cue('lose', 0.8, 'success'),
  safe: cue('safeZoneSoft', OTHERS_VOLUME * 0.8),
};

const CAPTURED_ME = cue('capturedMe', 1, 'boom', 'error');
const STEPS = [cue('step', 0.7, 'step'), cue('step2', 0.7, 'step')] as const;

/**
 * Another player's capture of my token has a cue of its own, which must be chosen before the table
 * lookup, or it would sound like any capture by others.
 */
export function cueFor(event: BoardEvent, mine: boolean, { step = 0, victimIsMe = false }: CueOptions = {}): BoardCue {
  // Hops alternate between two samples: 0 and 2 take the first, 1 and 3 the second.
  if (event === 'step') return mine ? STEPS[step % 2]! : SILENT;
  if (event === 'capture' && !mine && victimIsMe) return CAPTURED_ME;
  return (mine ? MINE : OTHERS)[event] ?? SILENT;
}

/** Lets a thing through once in a while. */
export function createCooldown(now: () => number = () => Date.now()): (key: string, gapMs: number) => boolean {
  const passed = new Map<string, number>();
  return (key, gapMs) => {
    const at = now();
    // A refused call isn't recorded, so a steady stream still gets through once per gap instead of
    // being held back for good. An unseen key counts as infinitely long ago and passes.
    if (at - (passed.get(key) ?? -Infinity) < gapMs) return false;
    passed.set(key, at);
    return true;
  };
}

/**
 * One instance for the whole module, so the gaps are shared by all callers of `feel`.
 */
const others = createCooldown();

export function playCue(played: BoardCue | null): void {
  if (!played) return;
  if (played.sfx) sfx.play(played.sfx, played.volume);
  // The first touch is immediate and later ones follow 220 ms apart. Those timers aren't kept, so
  // cancelling a walk doesn't stop a touch that is already queued.
  played.haptics.forEach((touch, i) => (i === 0 ? haptic[touch]() : void setTimeout(haptic[touch], TOUCH_GAP_MS * i)));
}

/** What happens on a board is heard and felt: mine always, that of others softly and not too often. */
export function feel(event: BoardEvent, mine: boolean, options: CueOptions = {}): void {
  // Being captured skips the cooldown and doesn't use it up, so it is felt even right after
  // another capture.
  const struck = event === 'capture' && options.victimIsMe === true;
  // `others` records a pass when it lets one through, so it has to stay last: my own events must
  // not use up the gap.
  if (mine || struck || others(`o:${event}`, OTHERS_GAP_MS[event] ?? OTHERS_GAP)) playCue(cueFor(event, mine, options));
}

export interface MoveScheduleEntry {
  atMs: number;
  event: BoardEvent;
  step?: number;
}

interface Walk {
  steps: number;
  hopMs: number;
  waitMs: number;
  mine: boolean;
  /** What happens at its end. */
  extra?: { atMs: number; kind: BoardEvent };
}

/**
 * Without steps nothing is scheduled, not even the extra. For others just the extra remains, so
 * their plain walks make no sound.
 */
export function moveSchedule({ steps, hopMs, waitMs, mine, extra }: Walk): MoveScheduleEntry[] {
  if (steps <= 0) return [];
  // `step` counts from 0, but a hop sounds when it ends: with a wait of 100 and hops of 220, step
  // 0 falls at 320.
  const hops = Array.from({ length: steps }, (_, step): MoveScheduleEntry => ({ atMs: waitMs + (step + 1) * hopMs, event: 'step', step }));
  return [
    ...(mine ? [...hops, { atMs: waitMs + steps * hopMs, event: 'landing' } as const] : []),
    ...(extra ? [{ atMs: waitMs + extra.atMs, event: extra.kind }] : []),
  ];
}

/** The sounds of a walk. What it returns cancels those still to come. */
export function feelMove({ victimIsMe, ...walk }: Walk & { victimIsMe?: boolean }): () => void {
  // `victimIsMe` goes along with each event, but `cueFor` heeds it for captures alone.
  const timers = moveSchedule(walk).map(({ atMs, event, step }) => setTimeout(() => feel(event, walk.mine, { step, victimIsMe }), atMs));
  return () => timers.forEach(clearTimeout);
}

export type TimerTier = 'red' | 'amber' | 'calm';

/**
 * Both bounds are inclusive: 3 is red, 3.5 and 5 are amber, 5.5 is calm.
 */
export function timerTier(seconds: number): TimerTier {
  if (seconds <= 3) return 'red';
  return seconds <= 5 ? 'amber' : 'calm';
}

const TICKS: Record<TimerTier, BoardCue | null> = { red: cue('tickUrgent', 1, 'tap'), amber: cue('tick', 0.6), calm: null };

/**
 * Null for others, at 0 and when calm; `playCue` accepts null, so the result can be passed
 * straight on.
 */
export const timerCue = (seconds: number, mine: boolean): BoardCue | null => (mine && seconds > 0 ? TICKS[timerTier(seconds)] : null);

interface Nudges {
  firstMs?: number;
  everyMs?: number;
  max?: number;
}

/**
 * Counted from the start of the wait: the defaults give 6000 and 12,000. A negative `max` gives an
 * empty list.
 */
export const nudgeDelays = ({ firstMs = 6000, everyMs = 6000, max = 2 }: Nudges = {}): number[] =>
  Array.from({ length: Math.max(0, max) }, (_, i) => firstMs + i * everyMs);

/**
 * For a wait already under way: after 7000 ms the first reminder is dropped and the second is due
 * in 5000.
 */
export const remainingNudges = (elapsedMs: number, nudges?: Nudges): number[] =>
  nudgeDelays(nudges).filter((delay) => delay > elapsedMs).map((delay) => delay - elapsedMs);

/**
 * Null, undefined and negative numbers belong to nobody, even if the list were to contain a
 * negative.
 */
export const isMine = (color: number | null | undefined, myColors: readonly number[]): boolean =>
  typeof color === 'number' && color >= 0 && myColors.includes(color);
