/*
 * Announces the Police on a card that turns in from edge-on, with a blue glow pulsing behind it.
 * The name drives everything: a change of it goes through useTrigger for siren and thud, and
 * through the effect that restarts the two shared values. The animated styles read those values,
 * so the motion runs without new renders. Calm mode fades the card in flat and leaves the glow
 * steady.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { cancelAnimation, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { useTrigger } from '@/motion/useTrigger';
import { useNavFocused } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { RolePicture } from './RolePicture';

interface PoliceSpotlightProps {
  name: string;
  isMe: boolean;
  /** Which table, when a room has two. */
  table?: string;
}

/**
 * Each pulse is one leg, there or back, so 8 of 900 ms last 7.2 seconds. An even number ends the
 * glow on 0.55, where it began.
 */
const PULSES = 8;
const PULSE_MS = 900;

/** Everybody learns who the Police is. */
export function PoliceSpotlight({ name, isMe, table }: PoliceSpotlightProps) {
  const calm = useCalm();
  const turn = useSharedValue(0);
  const beam = useSharedValue(0.55);
  const shown = useNavFocused();
  useTrigger(
    name,
    () => {
      // A screen that isn't in front stays silent, though its card still animates.
      if (!shown) return;
      sfx.play('siren');
      haptic.thud();
    },
    true,
  );
  useEffect(() => {
    // Without this reset a second name would start at 1, and the card would not turn again.
    turn.set(0);
    turn.set(withTiming(1, { duration: calm ? 180 : 280, ...knowsCalm }));
    if (calm) {
      beam.set(withTiming(0.7, { duration: 200, ...knowsCalm }));
      return;
    }
    // The repeat swings between the value it starts from and 0.15, so a pulse cut off halfway has
    // to go back to 0.55 first.
    beam.set(0.55);
    beam.set(withRepeat(withTiming(0.15, { duration: PULSE_MS }), PULSES, true));
    return () => cancelAnimation(beam);
  }, [name, calm, turn, beam]);
  // At turn 0 the card stands at 90 degrees and can't be seen, at 0.5 it is at 45, at 1 it faces
  // the reader.
  const flipping = useAnimatedStyle(() => ({
    opacity: turn.get(),
    transform: [{ perspective: 700 }, { rotateY: `${calm ? 0 : 90 * (1 - turn.get())}deg` }],
  }));
  const pulsing = useAnimatedStyle(() => ({ opacity: beam.get() }));
  return (
    <View accessible aria-live="polite" accessibilityLabel={isMe ? 'You are the Police' : `${name} is the Police`}>
      <Animated.View style={[styles.beam, pulsing]} />
      <Animated.View style={[styles.card, flipping]}>
        <RolePicture role="Police" size={44} />
        <View style={styles.words}>
          <Text {...fitOne(0.6)} style={styles.name}>
            {isMe ? 'You' : name}
          </Text>
          <Text style={styles.rank}>{table ? `${table} · ` : ''}POLICE · 500pts</Text>
        </View>
      </Animated.View>
    </View>
  );
}

/**
 * The beam sticks out 6 on each side, and its radius grows by the same 6 to keep the corners
 * parallel.
 */
const styles = StyleSheet.create({
  beam: { position: 'absolute', top: -6, bottom: -6, left: -6, right: -6, borderRadius: radius.lg + 6, backgroundColor: '#2493F2' },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14, paddingVertical: 8, borderRadius: radius.lg, backgroundColor: '#12324F' },
  words: { flex: 1, minWidth: 0 },
  name: { fontFamily: F.display, fontSize: 22, lineHeight: 27, color: '#FFFFFF' },
  rank: { fontFamily: F.black, fontSize: 12, letterSpacing: 0.8, color: '#9AD4FF' },
});
