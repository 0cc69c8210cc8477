/*
 * Lays a card with the ball's outcome and the player's gain over the screen, then tells the parent
 * when its time is up. One effect does the timing: it springs the card in, sets fired after a
 * short delay to set off the shake and the particles, and calls onDone after 2.4 seconds. That
 * effect doesn't depend on the outcome, so a second result needs a fresh mount, for instance
 * through a new key, to play again.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut, useAnimatedStyle, useSharedValue, withSequence, withSpring } from 'react-native-reanimated';
import { Burst } from '@/motion/feedback/Burst';
import { FlyText } from '@/motion/feedback/FlyText';
import { Ring } from '@/motion/feedback/Ring';
import { useHitShake } from '@/motion/feedback/useHitShake';
import { useLatest } from '@/motion/useLatest';
import { useCalm } from '@/ui/calm';
import { F, radius } from '@/ui/tokens';
import { type Outcome, OUTCOME_LABEL } from '../cricketView';
import { INK_ON, OUTCOME_COLOUR } from './outcomeColour';

interface ResultBurstProps {
  /** None for a ball that nobody called. */
  outcome: Outcome | null;
  gained: number;
  power: boolean;
  /** For whoever made no call but the decision. */
  umpire?: boolean;
  onDone: () => void;
}

const SHOWN_MS = 2400;
const EFFECTS_MS = 140;
/** At rest once nobody sees it tremble, or it would stay this large until it goes. */
const swelling = { damping: 9, stiffness: 260, mass: 1, energyThreshold: 1e-4 };
const BIG = ['🏏', '✨', '🔥'];

/** What the ball was, over everything. */
export function ResultBurst({ outcome, gained, power, umpire = false, onDone }: ResultBurstProps) {
  const calm = useCalm();
  // Lets the timers reach the newest calm and onDone without depending on them. As dependencies, a
  // new onDone from a parent's render would start the 2.4 seconds again.
  const latest = useLatest({ calm, onDone });
  const scale = useSharedValue(calm ? 1 : 0.3);
  const [fired, setFired] = useState(0);
  // fired is passed on only for a wicket; for other outcomes the trigger stays at 0.
  const shaking = useHitShake(outcome === 'wicket' ? fired : 0, 12);

  useEffect(() => {
    const still = latest.current.calm;
    // Grows from 0.3 to beyond full size, then settles at 1. When calm, scale already starts at 1
    // and there is nothing to animate.
    if (!still) scale.set(withSequence(withSpring(1.15, swelling), withSpring(1, { damping: 14, stiffness: 300, mass: 1 })));
    // The delay lets the card begin to grow before the effects join in. When calm there is no
    // growth to wait for.
    const effects = setTimeout(() => setFired(1), still ? 0 : EFFECTS_MS);
    const done = setTimeout(() => latest.current.onDone(), SHOWN_MS);
    // Without this, a card removed early would still call onDone later, and the parent could clear
    // a newer result.
    return () => {
      clearTimeout(effects);
      clearTimeout(done);
    };
  }, [latest, scale]);

  const popping = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // Stays 0 without a gain, so the ring, the burst and the flying text get no new trigger after a
  // wrong call.
  const right = gained > 0 ? fired : 0;
  const ink = outcome && INK_ON.includes(outcome) ? '#081216' : '#FFFFFF';
  // The order matters: a ball without an outcome reads as void whatever was gained, and the
  // umpire's line appears only when there is no gain.
  const line = !outcome ? 'Round voided' : gained > 0 ? `You called it! +${gained}${power ? ' ⚡ power over' : ''}` : umpire ? 'The umpire has spoken' : 'Not this time';
  return (
    <Animated.View entering={FadeIn.duration(120)} exiting={FadeOut.duration(220)} style={styles.layer}>
      <Animated.View style={shaking}>
        <Animated.View accessible aria-live="assertive" style={[styles.card, { backgroundColor: outcome ? OUTCOME_COLOUR[outcome] : '#333333' }, popping]}>
          <Text allowFontScaling={false} style={[styles.big, { color: ink }]}>
            {outcome ? OUTCOME_LABEL[outcome] : 'No ball called'}
          </Text>
          <Text maxFontSizeMultiplier={1.3} style={[styles.line, { color: ink }]}>
            {line}
          </Text>
        </Animated.View>
      </Animated.View>
      <View style={styles.effects}>
        <Ring trigger={right} color="#FFFFFF" size={160} />
        <Burst trigger={right} count={18} size={10} radius={170} emojis={outcome === '4' || outcome === '6' ? BIG : undefined} />
        <FlyText trigger={right} text={`+${gained}`} size={34} rise={120} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, alignItems: 'center', justifyContent: 'center', zIndex: 30, pointerEvents: 'none' },
  effects: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  card: { alignItems: 'center', gap: 2, paddingHorizontal: 30, paddingVertical: 18, borderRadius: radius.xl, borderWidth: 4, borderColor: '#FFFFFF' },
  big: { fontFamily: F.display, fontSize: 46, lineHeight: 54, letterSpacing: -1, textAlign: 'center' },
  line: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, textAlign: 'center' },
});
