/*
 * Runs one flight from countdown to crash and returns what the screen shows and the actions a
 * player can take. The rules work on immutable states: a tick or an action computes the next
 * state, and applyFlight stores it, reports to the shell, aims the sky and announces what changed.
 * The ref now holds the newest state, while flight holds the last one drawn and may lag behind it.
 * Actions must therefore read now.current. Words, hints, shuffles and skips do nothing unless the
 * flight is live.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useLatest } from '@/motion/useLatest';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import type { MiniRoundProps } from '../minigames/miniRound';
import { monoNow } from '../minigames/roundClock';
import {
  advanceFlight,
  applyHint,
  climbSpeed,
  createWordFlight,
  FALL_WORDS,
  fallDuration,
  type FlightState,
  type HintKind,
  MAX_TIER,
  type Rejection,
  shuffleTiles,
  SKY_NAMES,
  skipRack,
  skyStage,
  starsFor,
  submitTiles,
  type SubmitResult,
  tierGoal,
} from './flightRules';
import { GOLD_RING, RAINBOW_SPARKS, SMOKE, SPARKS } from './flightViz';
import type { Pop } from './Popup';
import type { Verdict } from './Slot';
import type { Mood } from './tileLook';
import type { useFlightSky } from './useFlightSky';

/**
 * Leaves out 'over', since a word sent after the end gets no message; launchWord rules that reason
 * out before it looks here.
 */
const REFUSED: Record<Exclude<Rejection, 'over'>, string> = {
  letters: 'Those letters aren’t up here.',
  'too-short': 'Three letters or more, captain.',
  unknown: 'Not in the dictionary. Nice try!',
  duplicate: 'You found that one already.',
};
const TICK_MS = 50;
const COUNT_MS = 650;
const CRASH_MS = 1100;
const VERDICT_MS = 550;
const MOOD_MS = 900;
const POP_MS = 1150;
/**
 * Fuel strictly below this darkens the mood; exactly 25 is not yet low.
 */
const LOW_FUEL = 25;

/** What of a flight a player can see; the screen is drawn again when it changes. */
const seenOf = ({ phase, rack, score, combo, tier, hints, used, fallWords, altitude, fuel, fallMs }: FlightState) =>
  [phase, rack, score, combo, tier, hints, used.length, fallWords, Math.round(altitude / 50), Math.round(fuel), Math.round(fallMs / 80)].join();

interface Launched {
  word: string;
  verdict: Verdict;
}

/** One flight: its clock, its words, and what each of them sets off. */
export function useFlight(props: MiniRoundProps, sky: ReturnType<typeof useFlightSky>['hands']) {
  const { seed, difficulty, paused } = props;
  // Read at the moment of a call, so timers reach the newest callbacks without being restarted
  // when the props change.
  const shell = useLatest(props);
  // The seed and difficulty are read at the first render; changing them later does not start
  // another flight.
  const [flight, setFlight] = useState(() => createWordFlight(seed, difficulty));
  // Indexes into the rack's tiles, in the order of spelling. They mean nothing once the tiles have
  // changed.
  const [picked, setPicked] = useState<readonly number[]>([]);
  const [launched, setLaunched] = useState<Launched | null>(null);
  const [status, setStatus] = useState('Spell a word. Longer flies higher.');
  const [pop, setPop] = useState<Pop | null>(null);
  const [mood, setMood] = useState<{ is: Mood; beat: number }>({ is: null, beat: 0 });
  /** Seconds to lift-off, then null. */
  const [count, setCount] = useState<number | null>(3);
  const now = useRef(flight);
  // What has already been announced: the last statistics, the highest sky and the crash, so none
  // is told twice. The counter in pops gives each banner its own id. As a ref it can change
  // without a redraw.
  const told = useRef({ stats: '', stage: 0, crashed: false, pops: 0 });

  const shout = (big: string, color: string, small = '') => setPop({ id: ++told.current.pops, big, color, small });
  // Makes a new object even for the same mood, so a second cheer in a row restarts its timer.
  const feel = (is: Mood) => setMood({ is, beat: monoNow() });

  function report({ score, maxCombo, elapsedMs, bestAltitude, words, hintsUsed }: FlightState): void {
    const { onScore, onCombo, onDuration, onStats } = shell.current;
    onScore(score);
    onCombo?.(maxCombo);
    onDuration(Math.round(elapsedMs / 1000));
    const stars = starsFor(bestAltitude);
    const stats = [
      { label: 'Height', value: `${(bestAltitude / 1000).toFixed(1)} km` },
      { label: 'Words', value: String(words) },
      { label: 'Best combo', value: `×${maxCombo}` },
      { label: 'Stars', value: stars ? '★'.repeat(stars) : '–' },
      { label: 'Hints used', value: String(hintsUsed) },
    ];
    // Compares the texts as shown. A climb from 1210 to 1240 metres is "1.2 km" both times, so on
    // its own it sends no new statistics.
    const key = stats.map(({ value }) => value).join();
    if (key !== told.current.stats) onStats(stats);
    told.current.stats = key;
  }

  function applyFlight(next: FlightState, force = true): void {
    // The rules return the same object when nothing happened, so comparing references is enough.
    // The old state is kept for the checks below, which react to changes between the two.
    const before = now.current;
    if (next === before) return;
    now.current = next;
    report(next);
    const falling = next.phase === 'falling';
    // A fall has negative speed: the starting height spread over the fall's duration in seconds,
    // less another 60. From 6000 with a duration of 20000 ms that is -6000 / 20 - 60 = -360.
    sky.current.aim({
      alt: next.altitude,
      speed: falling ? -next.fallFrom / (fallDuration(next.difficulty) / 1000) - 60 : climbSpeed(next.tier),
      fall: falling ? 1 : 0,
      low: next.phase === 'playing' && next.fuel < LOW_FUEL ? 1 : 0,
    });
    // Actions draw at once, but a tick draws only when a rounded value moves. Altitudes 110 and
    // 120 both round to 2 steps of 50, so that climb alone does not redraw the screen.
    if (force || seenOf(next) !== seenOf(before)) setFlight(next);
    // Other letters lie where the word was.
    if (next.tiles !== before.tiles) setPicked([]);

    // Uses the best height, so falling and climbing back through a sky does not announce it again.
    const stage = skyStage(next.bestAltitude);
    if (stage > told.current.stage) {
      told.current.stage = stage;
      shout(SKY_NAMES[stage]!, '#BFE6FF', `${(next.altitude / 1000).toFixed(1)} km`);
      sfx.play('reveal');
      haptic.pulse();
    }
    // Compares both phases, so the alarm goes off at the start of a fall and not at each tick of
    // it.
    if (before.phase === 'playing' && falling) {
      feel('panic');
      setStatus(`FREE FALL! Find ${FALL_WORDS} words before the ground!`);
      haptic.warn();
      sfx.play('siren');
      sky.current.jolt({ shake: 0.8, burst: SMOKE, by: 0.42 });
    } else if (next.phase === 'playing' && before.fuel >= LOW_FUEL && next.fuel < LOW_FUEL) feel('panic');
    if (next.phase === 'over' && !told.current.crashed) {
      told.current.crashed = true;
      haptic.boom();
      sfx.play('lose');
      sky.current.jolt({ shake: 1.4, flash: 0.6, burst: SMOKE, by: 0.8 });
      setStatus('CRASH LANDING!');
    }
  }

  const crashed = flight.phase === 'over';
  useEffect(() => {
    if (!crashed) return;
    // Leaves the crash on the screen for a moment before the round ends.
    const timer = setTimeout(() => shell.current.onFinish(), CRASH_MS);
    return () => clearTimeout(timer);
  }, [crashed, shell]);

  useEffect(() => {
    shell.current.onWarm(count !== null && count > 0);
    if (count === null || paused) return;
    if (count > 0) sfx.play('countdown');
    else sfx.play('whoosh');
    // Counts 3, 2, 1, 0 and then null, one step per 650 ms. A pause drops the timer, and resuming
    // gives the current number its full time again.
    const timer = setTimeout(() => setCount(count === 0 ? null : count - 1), COUNT_MS);
    return () => clearTimeout(timer);
  }, [count, paused, shell]);

  // Play opens while the count is still 0, which is 3 × 650 = 1950 ms after an unpaused start.
  const live = (count === null || count === 0) && !paused && !crashed;
  // An effect event sees the newest render without being a dependency, so the interval below need
  // not restart. Passing false lets applyFlight skip needless redraws.
  const tick = useEffectEvent((ms: number) => applyFlight(advanceFlight(now.current, ms), false));
  useEffect(() => {
    if (!live) return;
    // Measures real time instead of trusting the interval: a tick that comes after 70 ms advances
    // the flight by 70. It is read anew after a pause, so paused time does not count.
    let last = monoNow();
    const timer = setInterval(() => {
      const at = monoNow();
      tick(at - last);
      last = at;
    }, TICK_MS);
    return () => clearInterval(timer);
  }, [live]);

  useClearing(launched, VERDICT_MS, () => setLaunched(null));
  useClearing(pop, POP_MS, () => setPop(null));
  // Panic gets no timer and stays until another mood replaces it. A cheer or sulk gives way after
  // 900 ms, back to panic if the flight is still falling or low on fuel.
  useClearing(mood.is === 'panic' ? null : mood, MOOD_MS, () => setMood((old) => ({ ...old, is: now.current.phase === 'falling' || now.current.fuel < LOW_FUEL ? 'panic' : null })));

  // Only celebrates the word; launchWord stores the new state afterwards. That is why the next
  // state is read from the result here and not from now.current.
  function accept(result: Extract<SubmitResult, { accepted: true }>, word: string): void {
    const { state: next, points, rating, desi, tierUp, reignited, hinted, hintEarned } = result;
    feel('cheer');
    const note = hintEarned > 0 ? ` · +${hintEarned} 💡` : '';
    const wordLine = `${word} +${points.toLocaleString()}${desi ? ' · DESI ×1.5' : ''}${hinted ? ' · HINT ×0.5' : ''}${note}`;
    // The most urgent news wins: words left in a fall, then an earned hint, then progress in the
    // tier.
    const wordStatus =
      next.phase === 'falling'
        ? `${next.fallWords}/${FALL_WORDS} words — keep going!`
        : hintEarned > 0
          ? '3 in a row! +1 hint 💡'
          : next.tier >= MAX_TIER
            ? `${next.used.length} found here. Skip for new letters.`
            : `${next.used.length}/${tierGoal(next.tier)} words to climb`;
    const long = word.length >= 5;
    // One word can do several things at once, and the first branch that fits gives the single
    // banner, sound and jolt. Relighting the engine comes before a new tier, and both come before
    // the rating.
    if (reignited) {
      shout('REIGNITED!', '#7CFFB2', `+${points.toLocaleString()}${note}`);
      setStatus('Back in the sky!');
      haptic.party();
      sfx.play('levelUp');
      sky.current.jolt({ shake: 0.7, zoom: 1, flash: 0.5, burst: GOLD_RING, by: 0.5 });
    } else if (tierUp) {
      shout(`TIER ${next.tier}!`, '#FFD54A', `×${next.tier} points · new letters${note}`);
      setStatus(`Climbing faster. Find ${tierGoal(next.tier)} words next.`);
      haptic.party();
      sfx.play('levelUp');
      sky.current.jolt({ shake: 0.6, zoom: 1.2, flash: 0.35, hitstop: 0.12, burst: GOLD_RING, by: 0.5 });
    } else if (rating === 'PERFECT!') {
      shout(rating, '#FFFFFF', wordLine);
      setStatus(wordStatus);
      haptic.party();
      sfx.play('streak');
      sky.current.jolt({ shake: 0.5, zoom: 1, hitstop: 0.14, flash: 0.3, burst: RAINBOW_SPARKS, by: 0.42 });
    } else {
      shout(rating ?? word, rating === 'AWESOME!' ? '#FF9AE0' : rating === 'GREAT!' ? '#FFE066' : '#FFF1CA', wordLine);
      setStatus(wordStatus);
      haptic.success();
      sfx.play(long ? 'coin' : 'correct');
      sky.current.jolt({ zoom: long ? 0.5 : 0.2, burst: SPARKS, by: 0.42 });
    }
  }

  function launchWord(): void {
    if (!live || picked.length === 0) return;
    // Spelled out before the word is submitted, because the picks point into the tiles as they are
    // now and an accepted word may bring others.
    const word = picked.map((i) => now.current.tiles[i]!.ch).join('');
    const result = submitTiles(now.current, picked);
    setPicked([]);
    if (result.accepted) {
      setLaunched({ word, verdict: 'good' });
      accept(result, word);
    } else if (result.reason !== 'over') {
      setLaunched({ word, verdict: result.reason === 'duplicate' ? 'found' : 'bad' });
      setStatus(REFUSED[result.reason]);
      feel('sulk');
      haptic.error();
      sfx.play('wrong');
      sky.current.jolt({ shake: 0.35 });
    }
    // Comes after accept, so if the word also reaches a new sky, that banner is set last and
    // replaces the word's own.
    applyFlight(result.state);
  }

  return {
    flight,
    picked,
    launched,
    status,
    pop,
    mood,
    count,
    live,
    launchWord,
    setStatus,
    tapTile(i: number): void {
      haptic.tap();
      setLaunched(null);
      // A second tap takes the tile back, and the rest keep their order: tapping 2, 0 and 2 again
      // leaves only 0.
      setPicked((old) => (old.includes(i) ? old.filter((one) => one !== i) : [...old, i]));
    },
    // Takes a place in the word, not a tile index: with tiles 4, 1, 3 picked, slot 1 removes tile
    // 1 and leaves 4, 3.
    dropLetter: (slot: number) => setPicked((old) => old.filter((_, i) => i !== slot)),
    hint(kind: HintKind): void {
      if (!live) return;
      const result = applyHint(now.current, kind);
      if (result.ok) {
        haptic.pulse();
        sfx.play('flip');
        setStatus(result.message);
        applyFlight(result.state);
      } else if (result.reason !== 'over') {
        haptic.warn();
        setStatus(result.reason === 'none' ? 'You found everything. Skip on!' : 'No hints left, and too little fuel.');
      }
    },
    shuffle(): void {
      if (!live) return;
      haptic.tap();
      sfx.play('whoosh', 0.6);
      applyFlight(shuffleTiles(now.current));
    },
    skip(): void {
      if (!live) return;
      const next = skipRack(now.current);
      // Getting the same state back is how a refused skip shows; the message then depends on the
      // phase.
      if (next === now.current) {
        haptic.warn();
        setStatus(now.current.phase === 'falling' ? 'No new letters in a fall.' : 'Too little fuel for new letters.');
        return;
      }
      haptic.tap();
      sfx.play('whoosh');
      setStatus('New letters, −15 fuel.');
      applyFlight(next);
    },
  };
}

/** What was shown goes after a while; each showing has its own time. */
function useClearing(shown: object | null, ms: number, clear: () => void): void {
  // The callers pass a new function at each render. Reading the latest one through a ref keeps
  // those renders from restarting the timer; only a new shown object or time does.
  const latest = useLatest(clear);
  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => latest.current(), ms);
    return () => clearTimeout(timer);
  }, [shown, ms, latest]);
}
