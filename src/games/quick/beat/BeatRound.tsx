/*
 * Runs a timing round in which a marker sweeps to and fro and one tap per beat is judged by its
 * distance from the zone's centre. The marker's place lives in shared values moved by a frame
 * callback, so it sweeps without a React render; score, combo and verdict sit in one state object.
 * A tap locks the marker and reaches drop through onDrop, which replaces that state and then
 * reports the score. The verdict halts the callback and starts a timer that resets the marker,
 * unlocks it and picks a new centre. locked and judged must be released together, or the next tap
 * is lost.
 */
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { SquashPop } from '@/motion/feedback/SquashPop';
import { fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { makeRand } from '../../minigames/miniChance';
import type { MiniRoundProps } from '../../minigames/miniRound';
import { ScorePill } from '../../minigames/ScorePill';
import { quickStyles } from '../quickStyles';
import { reflexScore } from '../reflexRules';
import { beatDuration, type BeatJudgement, beatZone, judgeBeat } from './beatRules';
import { type BeatEffects, BeatTrack } from './BeatTrack';
import { DropButton } from './DropButton';

/**
 * How long a verdict stays on screen, in milliseconds, with the marker at rest.
 */
const SHOWN_MS = 650;
/**
 * The most milliseconds one frame may add, so that a stall does not fling the marker across the
 * track: at a sweep of 1500 a step is at most 64 / 1500, about 0.04.
 */
const LONGEST_FRAME = 64;
/**
 * The heights double as React keys, so no two may be equal. The tallest fills the row's 95.
 */
const BARS = [28, 55, 38, 72, 95, 65, 44, 80, 52, 25];
/**
 * Before the combo is applied. A miss takes a point away.
 */
const POINTS: Record<BeatJudgement, number> = { perfect: 5, good: 3, miss: -1 };
const SOUNDS: Record<BeatJudgement, string> = { perfect: 'streak', good: 'correct', miss: 'wrong' };
const LINES: Record<BeatJudgement, string> = {
  perfect: 'PERFECT! You found the beat 🔥',
  good: 'ON BEAT! Keep the rhythm.',
  miss: 'Offbeat! The next drop is yours.',
};

interface Beat {
  /**
   * A fraction of the track, as is the marker's position.
   */
  centre: number;
  score: number;
  combo: number;
  /**
   * Sets the speed as well as the count on show; a miss leaves it alone.
   */
  hits: number;
  /** While it shows, the marker rests. */
  judgement: BeatJudgement | null;
  /**
   * These outlive the verdict, so effects can finish while the next beat runs.
   */
  effects: BeatEffects;
}

/** Stop the marker in the green: the nearer to its middle, the better. */
export function BeatRound({ seed, difficulty, paused, initialScore, onScore, onCombo }: MiniRoundProps) {
  // The outer function runs once, so all beats draw from one seeded sequence. With rand() from 0
  // to 1 the centre lies between 0.3 and 0.7, and even the widest zone, 0.3, stays within 0.15 to
  // 0.85.
  const [nextCentre] = useState(() => {
    const rand = makeRand(seed);
    return () => 0.3 + rand() * 0.4;
  });
  const [beat, setBeat] = useState<Beat>(() => ({
    centre: nextCentre(),
    score: initialScore,
    combo: 0,
    hits: 0,
    judgement: null,
    effects: { hit: 0, miss: 0, perfect: 0, any: 0, last: 'good', at: 0.5 },
  }));
  const { centre, score, combo, hits, judgement, effects } = beat;
  const zone = beatZone(difficulty);

  // Up to 1 it runs to the right, up to 2 back.
  const phase = useSharedValue(0);
  // The phase folded back into 0 to 1: a phase of 1.25 is 0.75, on the way left.
  const position = useSharedValue(0);
  // Set by the button at the tap, before React has heard of it, so the marker stops at once.
  const locked = useSharedValue(false);
  // The same guard on the React side. It is a ref because a second call could come before the next
  // render.
  const judged = useRef(false);

  // Each hit takes 22 ms off: on normal, three hits make it 1434.
  const sweep = beatDuration(difficulty, hits);
  const frames = useFrameCallback(({ timeSincePreviousFrame }) => {
    if (locked.get()) return;
    // The first frame has no predecessor and adds nothing. The remainder wraps the phase, so 2.02
    // goes on as 0.02.
    const next = (phase.get() + Math.min(timeSincePreviousFrame ?? 0, LONGEST_FRAME) / sweep) % 2;
    phase.set(next);
    position.set(next <= 1 ? next : 2 - next);
  }, false);
  const runs = !paused && judgement === null;
  useEffect(() => frames.setActive(runs), [frames, runs]);

  // A drop that arrives just after a pause began still counts: the marker was seen there.
  const drop = useEffectEvent((at: number) => {
    // Past this guard the values of the last render are still current, so the new state can be
    // built from them.
    if (judged.current) return;
    judged.current = true;
    const verdict = judgeBeat(at, centre, zone);
    // A number, so that it can be added to the counters: hit + (1 - hit) puts each drop in exactly
    // one of hit and miss.
    const hit = verdict === 'miss' ? 0 : 1;
    const nextCombo = hit ? combo + 1 : 0;
    const nextScore = reflexScore(score, POINTS[verdict], nextCombo);
    setBeat({
      centre,
      score: nextScore,
      combo: nextCombo,
      hits: hits + hit,
      judgement: verdict,
      effects: {
        hit: effects.hit + hit,
        miss: effects.miss + 1 - hit,
        perfect: effects.perfect + (verdict === 'perfect' ? 1 : 0),
        any: effects.any + 1,
        last: verdict,
        at: centre,
      },
    });
    onScore(nextScore);
    onCombo?.(nextCombo);
    if (hit) haptic.success();
    else haptic.warn();
    sfx.play(SOUNDS[verdict]);
  });
  // An effect event may be called only from effects, so an effect stores a caller for it here.
  // onDrop thus keeps one identity, as DropButton requires, and still sees the newest state.
  const latest = useRef<(at: number) => void>(() => {});
  useEffect(() => {
    latest.current = (at) => drop(at);
  }, []);
  const onDrop = useCallback((at: number) => latest.current(at), []);

  useEffect(() => {
    if (paused || judgement === null) return;
    // A pause clears this timer, and resuming starts the full time again.
    const timer = setTimeout(() => {
      // The marker goes home before the lock opens; otherwise a tap could report the old place.
      phase.set(0);
      position.set(0);
      locked.set(false);
      judged.current = false;
      setBeat((old) => ({ ...old, centre: nextCentre(), judgement: null }));
    }, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [paused, judgement, nextCentre, phase, position, locked]);

  return (
    <View style={quickStyles.round}>
      <ScorePill score={score} combo={combo} extra={`🎯 ${hits}`} />
      <View>
        <Text {...fitOne()} style={quickStyles.caps}>
          ONE TAP. PERFECT TIMING.
        </Text>
        <Text {...fitOne()} style={styles.heading}>
          BEAT DROP
        </Text>
        <Text {...fitOne()} style={quickStyles.hint}>
          Drop the beat inside the green zone.
        </Text>
      </View>
      <View style={quickStyles.middle}>
        <SquashPop trigger={effects.hit} peak={effects.last === 'perfect' ? 1.22 : 1.1}>
          <View style={[styles.bars, judgement === 'perfect' && styles.lit]} {...HIDDEN_ART}>
            {BARS.map((height, i) => (
              <View key={height} style={[styles.bar, { height, backgroundColor: i % 2 === 0 ? C.green : C.purple }]} />
            ))}
          </View>
        </SquashPop>
      </View>
      <BeatTrack position={position} centre={centre} zone={zone} effects={effects} />
      <Text {...fitOne(0.7)} accessibilityLiveRegion="polite" style={[styles.line, judgement === 'miss' && styles.missed]}>
        {judgement === null ? 'Watch the marker → tap DROP' : LINES[judgement]}
      </Text>
      <DropButton position={position} locked={locked} disabled={!runs} onDrop={onDrop} />
      <Text {...fitOne(0.7)} style={quickStyles.hint}>
        Centre hit = more points · streaks multiply your score
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { fontFamily: F.display, fontSize: 26, lineHeight: 31, letterSpacing: -0.4, textAlign: 'center', color: C.white },
  bars: { height: 95, flexDirection: 'row', alignItems: 'flex-end', gap: 7, opacity: 0.45 },
  lit: { opacity: 1 },
  bar: { width: 15, borderRadius: 8 },
  line: { minHeight: 24, fontFamily: F.heavy, fontSize: 16, textAlign: 'center', color: '#FFE9A3' },
  missed: { color: '#FF9C8A' },
});
