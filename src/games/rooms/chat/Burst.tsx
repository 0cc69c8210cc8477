import { memo, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { REACTION_STILL } from '@/core/posts/reactionPictures';
import { useLatest } from '@/motion/useLatest';
import { Image } from '@/platform/image';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { sfx } from '@/ui/sound/sfx';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { type RoomReaction, roomReactions } from '../roomReactions';
import { floating } from './floating';

interface BurstProps {
  f: RoomReaction;
  path: string;
  /** In percent from the left. */
  lane: number;
  /** Of its thrower's name. */
  color?: string | null;
  rise: number;
  delay?: number;
  /** Takes the reaction from the list when it is gone. */
  last?: boolean;
  big?: number;
  times?: number;
}

const easing = Easing.out(Easing.cubic);

/** How wide a sticker is, in percent, and what its sway needs at the edge. */
const STICKER = 14;
const EDGE = 5;
/** A name is wider than its sticker: on the right it grows to the left, and stays on the screen. */
const placeOf = (lane: number) => (lane < 50 ? { left: `${lane}%` as const } : { right: `${Math.max(EDGE, 100 - STICKER - lane)}%` as const });

/** One sticker on its way up. */
export const Burst = memo(function Burst({ f, path, lane, color, rise, delay = 0, last = true, big = 1, times = 0 }: BurstProps) {
  const calm = useCalm();
  const heard = useActive() && !f.mine;
  const first = useLatest({ calm, delay, last, showAt: f.showAt, heard });
  const t = useSharedValue(0);
  const { id } = f;

  useEffect(() => {
    const { calm: still, delay: wait, last: ends, showAt } = first.current;
    const done = () => roomReactions.done(path, id);
    const timer = setTimeout(
      () => {
        if (first.current.heard && wait === 0) {
          haptic.tick();
          sfx.play('reactPick', 0.35);
        }
        t.set(
          withTiming(1, { duration: still ? 900 : 2000, easing, ...knowsCalm }, (finished) => {
            'worklet';
            if (finished && ends) scheduleOnRN(done);
          }),
        );
      },
      Math.max(0, showAt - Date.now()) + wait,
    );
    return () => clearTimeout(timer);
  }, [id, path, first, t]);

  const flying = useAnimatedStyle(() =>
    floating(t.get(), { up: calm ? Math.min(70, rise) : rise, sway: calm ? 0 : Math.sin(8 * t.get() + id) * 14, big, calm }),
  );
  const named = !f.mine && f.name !== '' && delay === 0;
  return (
    <Animated.View style={[styles.column, placeOf(lane), flying]}>
      <View>
        <Image source={REACTION_STILL[f.kind]} contentFit="contain" cachePolicy="memory" style={styles.sticker} />
        {times > 1 && <Text style={styles.times}>×{times}</Text>}
      </View>
      {named && (
        <Text numberOfLines={1} style={[styles.name, color ? { backgroundColor: color, color: '#0A1215' } : null]}>
          {f.name}
        </Text>
      )}
      {f.target && (
        <Text numberOfLines={1} style={styles.target}>
          {f.target}
        </Text>
      )}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  column: { position: 'absolute', bottom: 0, alignItems: 'center', gap: 2 },
  sticker: { width: 56, height: 56 },
  times: {
    position: 'absolute',
    top: -4,
    right: -14,
    paddingHorizontal: 6,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: '#FFC21A',
    fontFamily: F.black,
    fontSize: 13,
    lineHeight: 20,
    color: '#081216',
  },
  name: {
    maxWidth: 110,
    paddingHorizontal: 8,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: 'rgba(8,18,22,0.72)',
    fontFamily: F.heavy,
    fontSize: 11.5,
    lineHeight: 19,
    color: '#FFFFFF',
  },
  target: { maxWidth: 120, fontFamily: F.heavy, fontSize: 11.5, color: '#FFFFFF' },
});
