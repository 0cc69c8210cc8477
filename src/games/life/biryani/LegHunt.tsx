/*
 * Runs the digging game in two timed phases around one tap. First a sparkle marks the prize while
 * the mounds are locked; when it ends, onReady is called and the mounds open. A tap only reports
 * the mound through onDig, and the parent must pass it back as dug to lock the rice and show the
 * result. After a short look at that result, onSeen is called.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, useAnimatedStyle, useSharedValue, withRepeat, withSequence, withTiming, ZoomIn } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { Image } from '@/platform/image';
import { C } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { KITCHEN, MOUNDS } from './biryaniPictures';

const PEEK_MS = 1100;
const MOUND_COUNT = 9;

interface LegHuntProps {
  prizeAt: number;
  prize: 'potato' | 'leg';
  /** The mound that was dug, for good. */
  dug: number | null;
  calm: boolean;
  paused: boolean;
  onReady: () => void;
  onDig: (mound: number) => void;
  /** The player has seen what was in it. */
  onSeen: () => void;
}

/** Nine mounds of rice: a sparkle tells where the prize lies, for a moment. */
export function LegHunt({ prizeAt, prize, dug, calm, paused, onReady, onDig, onSeen }: LegHuntProps) {
  // Mounted with a mound already dug, the hunt skips the sparkle and goes straight to the result.
  const [peeking, setPeeking] = useState(dug === null);
  const [box, setBox] = useState({ width: 0, height: 0 });
  const blink = useSharedValue(1);
  // Effect events call the newest callbacks without being dependencies, so a parent that passes
  // new functions on each render does not restart the timers.
  const ready = useEffectEvent(onReady);
  const seen = useEffectEvent(onSeen);

  // A pause clears the timer and leaves peeking true, so the player gets the full 1100 ms again
  // after it. Calm mode keeps the sparkle steady for the same time.
  useEffect(() => {
    if (!peeking || paused) return;
    if (!calm) blink.set(withRepeat(withSequence(withTiming(1, { duration: 200 }), withTiming(0.3, { duration: 200 })), 3));
    const timer = setTimeout(() => {
      setPeeking(false);
      ready();
    }, PEEK_MS);
    return () => clearTimeout(timer);
  }, [peeking, paused, calm, blink]);
  // Here too a pause starts the wait over, so the result is not passed by while the game is
  // paused.
  useEffect(() => {
    if (dug === null || paused) return;
    const timer = setTimeout(() => seen(), calm ? 600 : 900);
    return () => clearTimeout(timer);
  }, [dug, paused, calm]);
  const blinking = useAnimatedStyle(() => ({ opacity: blink.get(), transform: [{ scale: 0.8 + 0.4 * blink.get() }] }));

  // Both sizes are 0 until the first layout, which gives 0 and draws nothing. A room of 374 x 360
  // gives min(1.4, 1.1, 1.2) = 1.1, so the whole plate fits.
  const unit = Math.min(1.4, box.width / 340, box.height / 300);
  // With the prize at 4, digging 4 makes it 'good'. Digging 7 makes 7 'bad' and 4 'gold', and the
  // other mounds stay plain and are dimmed.
  const lookOf = (mound: number) => {
    if (dug === null) return 'plain';
    if (mound === prizeAt) return mound === dug ? 'good' : 'gold';
    return mound === dug ? 'bad' : 'plain';
  };
  return (
    <View onLayout={({ nativeEvent: { layout } }) => setBox(layout)} style={styles.room}>
      {unit > 0 && (
        <View style={{ width: 340 * unit, height: 300 * unit }}>
          <Image source={KITCHEN.serve} cachePolicy="memory-disk" style={styles.whole} />
          {Array.from({ length: MOUND_COUNT }, (_, mound) => {
            const dim = dug !== null && mound !== prizeAt && mound !== dug;
            return (
              <View
                key={mound}
                style={[styles.mound, { left: (62 + 73 * (mound % 3)) * unit, top: (48 + 70 * Math.floor(mound / 3)) * unit, width: 70 * unit, height: 66 * unit, opacity: dim ? 0.42 : 1 }]}
              >
                <PressScale
                  accessibilityLabel={`Rice spot ${mound + 1}`}
                  disabled={peeking || paused || dug !== null}
                  feedback="tick"
                  scaleTo={0.94}
                  onPress={() => onDig(mound)}
                  style={styles.press}
                >
                  <Image source={MOUNDS[lookOf(mound)]} cachePolicy="memory-disk" style={styles.whole} />
                  {dug !== null && mound === prizeAt && (
                    <Animated.View entering={calm ? FadeIn : ZoomIn.springify().damping(10).mass(0.7).stiffness(100)} style={styles.prize}>
                      <Image source={KITCHEN[prize]} cachePolicy="memory-disk" style={{ width: 50 * unit, height: 50 * unit }} />
                    </Animated.View>
                  )}
                  {peeking && mound === prizeAt && (
                    <Animated.View style={[styles.prize, blinking]}>
                      <Icon name="sparkles" size={36 * unit} color={C.orange} weight="fill" />
                    </Animated.View>
                  )}
                </PressScale>
              </View>
            );
          })}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  whole: { position: 'absolute', width: '100%', height: '100%', pointerEvents: 'none' },
  mound: { position: 'absolute' },
  press: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  prize: { pointerEvents: 'none' },
});
