/*
 * Sweeps a slanted translucent band over a text and clips it to the text's box. Layout reports the
 * width first; until then no band is drawn and no loop runs. After that x loops from -1 to 1, and
 * the style turns it into a distance.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useLoopGate } from './useLoopGate';

interface ShimmerTextProps {
  children?: string;
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** As "#RRGGBB". */
  shine?: string;
  /**
   * Length of one crossing and also of the pause before it, so 1300 gives a shine every 2.6
   * seconds.
   */
  period?: number;
}

const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };

/** A line of text that a shine crosses now and then. */
export const ShimmerText = memo(function ShimmerText({
  children,
  style,
  containerStyle,
  shine = '#FFFFFF',
  period = 1300,
}: ShimmerTextProps) {
  const [width, setWidth] = useState(0);
  const shines = useLoopGate() && width > 0;
  const x = useSharedValue(-1);

  useEffect(() => {
    if (!shines) return;
    const sweep = withTiming(1, { duration: period, easing: Easing.inOut(Easing.quad) });
    // Does not reverse, so each round starts again at -1 and crosses from the left. The delay is
    // inside the repeat, so the pause comes back every time.
    x.set(withRepeat(withDelay(period, sweep), -1));
    // Puts the band back out of sight; cancelling alone would leave it standing over the text.
    return () => {
      cancelAnimation(x);
      x.set(-1);
    };
  }, [shines, period, x]);

  // For a width of 100 the band travels from -160 to 160. The extra 60 covers its own width of 46
  // and some of its slant, so it rests outside the clip.
  const sweeping = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() * (width + 60) }, { skewX: '-20deg' }] }));
  return (
    <View style={[styles.clip, containerStyle]} onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}>
      <Text style={style}>{children}</Text>
      {width > 0 && (
        <Animated.View style={[styles.band, sweeping]}>
          <LinearGradient colors={[`${shine}00`, `${shine}88`, `${shine}00`]} start={LEFT} end={RIGHT} style={styles.fill} />
        </Animated.View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  clip: { alignSelf: 'flex-start', overflow: 'hidden' },
  band: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 46, pointerEvents: 'none' },
  fill: { flex: 1 },
});
