/*
 * Draws the track with its zone and marker, and plays the effects of each drop. Places arrive as
 * fractions and become pixels only once the layout has given a width. The marker follows the
 * shared position without a render, while zone and effects follow the props. The effects lie
 * outside the track, which clips its content and shakes on a miss, and they stay at the judged
 * place when the zone moves on.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Burst } from '@/motion/feedback/Burst';
import { Flash } from '@/motion/feedback/Flash';
import { FlyText } from '@/motion/feedback/FlyText';
import { Ring } from '@/motion/feedback/Ring';
import { useHitShake } from '@/motion/feedback/useHitShake';
import { C } from '@/ui/tokens';
import type { BeatJudgement } from './beatRules';

/** How often each has happened, and what came last. */
export interface BeatEffects {
  /**
   * Good and perfect drops both count here.
   */
  hit: number;
  miss: number;
  /**
   * Counted in hit as well, so a perfect drop sets off the ring and the confetti together.
   */
  perfect: number;
  /**
   * The sum of hit and miss.
   */
  any: number;
  /**
   * Chooses word and colours. Before the first drop it holds a filler, as no counter has risen
   * yet.
   */
  last: BeatJudgement;
  /** Where it was judged: the effects outlast their target. */
  at: number;
}

interface BeatTrackProps {
  position: SharedValue<number>;
  centre: number;
  zone: number;
  effects: BeatEffects;
}

const MARKER = 18;
const LIGHT_GREEN = '#9BE86B';
const CHEERS = {
  perfect: { word: 'PERFECT!', color: C.yellow },
  good: { word: 'GOOD', color: LIGHT_GREEN },
  miss: { word: 'MISS', color: '#FF9C8A' },
} satisfies Record<BeatJudgement, object>;
const CONFETTI = [C.yellow, LIGHT_GREEN, C.purple, C.white];

/**
 * The counters serve as triggers: they differ after each drop, so two misses in a row are told
 * apart where a flag would stay the same.
 */
export function BeatTrack({ position, centre, zone, effects: { hit, miss, perfect, any, last, at } }: BeatTrackProps) {
  const [width, setWidth] = useState(0);
  const shaking = useHitShake(miss, 9);
  // How far the marker's left edge can travel. The bound keeps it from going negative while the
  // width is still 0.
  const path = Math.max(0, width - MARKER);
  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: position.get() * path }] }));
  // Where the marker's middle is at a given place, so that what is seen matches what is judged.
  // With a width of 318 the path is 300, and 0.5 gives 150 + 9 = 159.
  const x = (place: number) => place * path + MARKER / 2;
  const { word, color } = CHEERS[last];
  return (
    <View style={styles.place}>
      <Animated.View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={[styles.track, shaking]}>
        {width > 0 && (
          <>
            <View style={[styles.zone, { left: x(centre - zone / 2), width: zone * path }]} />
            <View style={[styles.centre, { left: x(centre) - 1.5 }]} />
            <Animated.View style={[styles.marker, moving]} />
          </>
        )}
        <Flash trigger={any} color={last === 'miss' ? C.red : LIGHT_GREEN} peak={0.3} />
      </Animated.View>
      <View style={[styles.effects, { left: x(at) - 60 }]}>
        <Ring trigger={hit} size={70} color={last === 'perfect' ? C.yellow : LIGHT_GREEN} />
        <Burst trigger={perfect} count={14} radius={80} colors={CONFETTI} />
        <FlyText trigger={any} text={word} color={color} size={22} rise={58} />
      </View>
    </View>
  );
}

/**
 * The effects box is 120 high and starts 25 above the track, so its middle, 60 - 25 = 35, is that
 * of the 70 high track. The 60 taken off its left centres it the same way.
 */
const styles = StyleSheet.create({
  place: { height: 70, zIndex: 3 },
  track: {
    height: 70,
    overflow: 'hidden',
    borderRadius: 20,
    backgroundColor: 'rgba(8,18,22,0.72)',
  },
  zone: { position: 'absolute', top: 0, bottom: 0, backgroundColor: C.green },
  centre: { position: 'absolute', top: 0, bottom: 0, width: 3, backgroundColor: 'rgba(255,255,255,0.75)' },
  marker: { position: 'absolute', left: 0, top: 5, bottom: 5, width: MARKER, borderRadius: 9, borderWidth: 3, borderColor: C.ink, backgroundColor: '#FFF0A8' },
  effects: { position: 'absolute', top: -25, width: 120, height: 120, pointerEvents: 'none' },
});
