/*
 * Slams a tilted stamp over the floor, with a text, a smaller line and a colour chosen by `tone`.
 * A changed `trigger` starts opacity and scale together; the stamp leaves after `hold`, or once
 * `show` turns false. It stays mounted at opacity 0 in between, and its layer lets touches through
 * to what lies below.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { jEase, jSpring } from '@/motion/juice';
import { useTrigger } from '@/motion/useTrigger';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { AUCTION } from './auctionLook';

interface SoldStampProps {
  /** Each change slams it down. */
  trigger: number;
  show: boolean;
  /** After so long it goes by itself; without it, it stays as long as `show`. */
  hold?: number;
  text: string;
  sub?: string;
  tone: 'sold' | 'rtm' | 'unsold';
}

const fading = { duration: 180, ...knowsCalm };
const TONES = { sold: AUCTION.red, rtm: C.blue, unsold: 'rgba(255,255,255,0.7)' };

export const SoldStamp = memo(function SoldStamp({ trigger, show, hold, text, sub, tone }: SoldStampProps) {
  const calm = useCalm();
  const opacity = useSharedValue(0);
  const scale = useSharedValue(1);
  useTrigger(trigger, () => {
    const arriving = withTiming(1, { duration: calm ? 180 : 90, ...knowsCalm });
    // Back to nothing first, so a stamp that is still visible comes in afresh.
    opacity.set(0);
    // With a `hold` of 1500 it appears, stands for 1500 ms and fades within 180. Without one the
    // sequence is left out and it just appears.
    opacity.set(
      hold === undefined
        ? arriving
        : withSequence(knowsCalm.reduceMotion, arriving, withDelay(hold, withTiming(0, fading), knowsCalm.reduceMotion)),
    );
    // Starts at 2.4 times its size, drops to 0.92 and springs to 1. With calm motion the size is
    // fixed at 1 and only the opacity moves.
    scale.set(calm ? 1 : 2.4);
    if (!calm) scale.set(withSequence(withTiming(0.92, { duration: 160, easing: jEase.in }), withSpring(1, jSpring.juicy)));
  });
  useEffect(() => {
    // This only takes the stamp away. When `show` turns true nothing happens here: bringing it in
    // is up to `trigger`.
    if (!show) opacity.set(withTiming(0, fading));
  }, [show, opacity]);
  const slamming = useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ rotate: '-12deg' }, { scale: scale.get() }] }));
  const color = TONES[tone];
  return (
    <View aria-hidden style={styles.layer}>
      <Animated.View style={[styles.box, { borderColor: color }, slamming]}>
        <Text {...fitOne(0.5)} allowFontScaling={false} style={[styles.text, { color }]}>
          {text}
        </Text>
        {!!sub && (
          <Text {...fitOne(0.6)} allowFontScaling={false} style={[styles.sub, { color }]}>
            {sub}
          </Text>
        )}
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: '24%', left: 0, right: 0, alignItems: 'center', zIndex: 40, pointerEvents: 'none' },
  box: { maxWidth: '86%', alignItems: 'center', paddingHorizontal: 24, paddingVertical: 8, borderWidth: 5, borderRadius: radius.md, backgroundColor: 'rgba(18,10,6,0.9)' },
  text: { fontFamily: F.display, fontSize: 54, lineHeight: 60, letterSpacing: 1 },
  sub: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21 },
});
