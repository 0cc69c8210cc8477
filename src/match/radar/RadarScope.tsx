/*
 * Puts the radar together: the scope's face at the bottom, then the turning beam, the user's disc
 * in the middle, and on top either waiting dots or the blips. One shared value, `sweep`, holds the
 * beam's angle in degrees; it turns the beam, swells the disc and is handed to each blip for its
 * halo. Positions come from `layoutBlips`, which uses the same clockwise degrees from the right,
 * and that is why a halo lights up just as the beam reaches it.
 */
import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, FadeIn, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import type { MatchSuggestion } from '@/core/records/matchSuggestion';
import { Image } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { useAppActive } from '@/ui/screenHooks';
import { C, F } from '@/ui/tokens';
import { useLoop } from '@/ui/useLoop';
import { BlipView } from './BlipView';
import { layoutBlips } from './radarRules';
import { Beam, SCOPE_GREEN, ScopeArt } from './ScopeArt';

interface RadarScopeProps {
  size: number;
  items: readonly MatchSuggestion[];
  loading: boolean;
  onPick: (match: MatchSuggestion) => void;
  centerLabel?: string;
}

const ART = require('../../../assets/art/roast-match.webp');
/**
 * Width over height of the picture; the disc divides by it to get the height.
 */
const ART_RATIO = 1.87012987012987;
const TURN = { duration: 3200, easing: Easing.linear };
/**
 * `share` is a part of the radius and `angle` is in degrees. The angles also serve as React keys,
 * so they must differ.
 */
const WAITING = [
  { share: 0.3, angle: 40 },
  { share: 0.55, angle: 170 },
  { share: 0.8, angle: 300 },
];
const WAITING_SIZE = 44;

/** Today's matches round the user: the closer, the more they laugh alike. */
export function RadarScope({ size, items, loading, onPick, centerLabel = 'YOU' }: RadarScopeProps) {
  const calm = useCalm();
  const isAwake = useAppActive();
  const sweep = useSharedValue(0);
  useLoop(
    () => {
      if (!isAwake) return;
      // Brings the angle back into one turn before starting again: 725 becomes 5, and the beam
      // runs from 5 to 365. Each repeat jumps from 365 to 5, which is the same direction, so the
      // restart can't be seen.
      const from = sweep.get() % 360;
      sweep.set(from);
      sweep.set(withRepeat(withTiming(from + 360, TURN), -1));
    },
    [sweep],
    [isAwake],
    { forever: true, settle: 'freeze' },
  );
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${sweep.get()}deg` }] }));
  // The sine has a period of 180 degrees, so the disc swells twice per turn, up to 1.04 at 45 and
  // 225 degrees. `Math.max` cuts off the negative half, which leaves a rest between the swells.
  const swelling = useAnimatedStyle(() => ({ transform: [{ scale: calm ? 1 : 1 + 0.04 * Math.max(0, Math.sin((sweep.get() * Math.PI) / 90)) }] }));
  const blips = useMemo(() => layoutBlips(items, size), [items, size]);
  const disc = Math.round(0.34 * size);
  const centre = size / 2;
  // The blip key includes `revealed`, so a reveal mounts a new blip and plays its entrance again.
  return (
    <View aria-label={loading ? 'Scanning for humor matches' : `${items.length} humor matches on radar`} style={{ width: size, height: size }}>
      <View style={styles.layer}>
        <ScopeArt size={size} />
      </View>
      {!calm && (
        <Animated.View style={[styles.layer, turning]}>
          <Beam size={size} />
        </Animated.View>
      )}
      <Animated.View style={[styles.disc, { left: centre - disc / 2, top: centre - disc / 2, width: disc, height: disc, borderRadius: disc / 2 }, swelling]}>
        <Image source={ART} style={{ width: 0.92 * disc, height: (0.92 * disc) / ART_RATIO, marginTop: -0.08 * disc }} />
        <View style={styles.tag}>
          <Text allowFontScaling={false} style={styles.tagText}>
            {centerLabel}
          </Text>
        </View>
      </Animated.View>
      {loading
        ? WAITING.map(({ share, angle }, i) => (
            <Animated.View
              key={angle}
              entering={FadeIn.delay(120 * i)}
              style={[
                styles.waiting,
                {
                  left: centre + centre * share * Math.cos((angle * Math.PI) / 180) - WAITING_SIZE / 2,
                  top: centre + centre * share * Math.sin((angle * Math.PI) / 180) - WAITING_SIZE / 2,
                },
              ]}
            />
          ))
        : blips.map((blip) => <BlipView key={`${blip.sg.id}:${blip.sg.revealed}`} blip={blip} sweep={sweep} onPick={onPick} />)}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, top: 0, pointerEvents: 'none' },
  disc: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: SCOPE_GREEN,
    backgroundColor: C.ink2,
    boxShadow: `0 0 18px ${SCOPE_GREEN}66`,
    pointerEvents: 'none',
  },
  tag: { position: 'absolute', bottom: 4, paddingHorizontal: 10, borderRadius: 12, backgroundColor: SCOPE_GREEN },
  tagText: { fontFamily: F.black, fontSize: 12, lineHeight: 18, color: C.ink },
  waiting: { position: 'absolute', width: WAITING_SIZE, height: WAITING_SIZE, borderRadius: WAITING_SIZE / 2, backgroundColor: 'rgba(255,255,255,0.1)' },
});
