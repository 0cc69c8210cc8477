/*
 * Shows a number that rolls from its old value to a new one. A spring moves the shared value `n`,
 * from which the wheels, their fading and the shift of the row are worked out on the UI thread
 * without a React render for each frame. A reaction watches `n` for the landing and for ticks, and
 * calls back to the JS thread for haptics, sparkles and `onLand`. Some time after each change a
 * timer swaps the wheels for plain formatted text. Calm mode skips all that and fades the final
 * text in.
 */
import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle, useWindowDimensions } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { C, F } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { CountUpSparkles } from './CountUpSparkles';
import { countSpring, countTarget, hiddenWheels, presence, wheel, wheelCount } from './countUpRules';
import { buzz, fxFade, fxSpring } from './fx';
import { spokenAsOne } from './spokenAsOne';
import { useLatest } from './useLatest';

interface CountUpBurstProps {
  value?: number;
  from?: number;
  countOnMount?: boolean;
  size?: number;
  style?: StyleProp<TextStyle>;
  prefix?: string;
  suffix?: string;
  duration?: number;
  overshoot?: boolean;
  sparkles?: number;
  sparkleColors?: readonly string[];
  /** "ticks" also ticks for the numbers on the way. */
  haptics?: 'land' | 'ticks' | 'none';
  align?: 'center' | 'left' | 'right';
  /** Called when an upward count arrives; in calm mode nothing counts. */
  onLand?: () => void;
  accessibilityLabel?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** How the number looks once it stands still. */
  format?: (value: number) => string;
}

const SPARKLE_COLORS = [C.yellow, C.orange, C.pink, C.blue];
const SETTLE_MS = 900;
const TICK_GAP_MS = 70;
/**
 * The part of the hidden wheels' width by which the row moves left. If 2 wheels 25 wide are
 * hidden, a centred number moves by 25, a left-aligned one by 50 and a right-aligned one not at
 * all.
 */
const SHIFT = { center: 0.5, left: 1, right: 0 };

/** A number that counts up on turning wheels, and pops when it arrives. */
export function CountUpBurst({
  value,
  from = 0,
  countOnMount = true,
  size = 40,
  style,
  prefix = '',
  suffix = '',
  duration = 800,
  overshoot = true,
  sparkles = 6,
  sparkleColors = SPARKLE_COLORS,
  haptics = 'land',
  align = 'center',
  onLand,
  accessibilityLabel,
  containerStyle,
  format = String,
}: CountUpBurstProps) {
  const calm = useCalm();
  // False while the component isn't active, which silences the landing and the ticks alike.
  const felt = useActive() && haptics;
  const target = countTarget(value);
  // Fixed at the first render. Without `countOnMount` it equals the target, so the first value
  // stands still.
  const [start] = useState(() => (countOnMount ? countTarget(from) : target));
  const [roll, setRoll] = useState({ from: start, to: target });
  // Setting state during the render makes React start over before it paints, so the wheels fit the
  // new range from the first frame. The old target becomes `from`.
  if (roll.to !== target) setRoll({ from: roll.to, to: target });
  const [settled, setSettled] = useKeyedState(`${target}/${duration}/${calm}`, false);
  const [landings, setLandings] = useState(0);

  const n = useSharedValue(start);
  const goal = useSharedValue(target);
  const rising = useSharedValue(false);
  const lastTick = useSharedValue(0);
  const pop = useSharedValue(0);
  const fade = useSharedValue(1);
  // Read through a ref, so that a new callback or duration doesn't start the spring again.
  const latest = useLatest({ onLand, duration, overshoot, countOnMount });
  const counted = useRef(start);

  useEffect(() => {
    const before = counted.current;
    const { countOnMount: fadesIn, duration: time, overshoot: swings } = latest.current;
    counted.current = target;
    goal.set(target);
    if (calm) {
      n.set(target);
      // Without `countOnMount` the first value appears with no fade; later targets still get one.
      if (target === before && !fadesIn) return;
      fade.set(0.3);
      fade.set(withTiming(1, fxFade));
      return;
    }
    // Compared with where the number is now, not with the old target. At 30 on the way to 100, a
    // new target of 50 is still a rise and will land, while 20 is a fall and won't.
    rising.set(target > n.get());
    n.set(withSpring(target, countSpring(time, swings)));
  }, [target, calm, latest, n, goal, rising, fade]);

  useEffect(() => {
    if (calm) return;
    // With the default duration this comes 1700 ms after the change. `landings` goes back to 0
    // because the wheels mount anew for the next count, and would otherwise bring sparkles with
    // them before it arrives.
    const timer = setTimeout(() => {
      setSettled(true);
      setLandings(0);
    }, duration + SETTLE_MS);
    return () => clearTimeout(timer);
  }, [target, duration, calm, setSettled]);

  // Runs on the JS thread. The new count of landings is the sparkles' key, so each landing throws
  // a fresh set.
  const land = () => {
    setLandings((old) => old + 1);
    if (felt && felt !== 'none') buzz('success');
    latest.current.onLand?.();
  };
  useAnimatedReaction(
    () => n.get(),
    (now, before) => {
      // The reaction's first run has no earlier value to compare with.
      if (before === null || now === before) return;
      // A frame may jump over the goal, so the crossing counts and not equality: 98.7 then 100.4
      // lands on 100. Clearing `rising` keeps an overshooting spring from landing again as it
      // swings back and forth.
      if (rising.get() && before < goal.get() && now >= goal.get()) {
        rising.set(false);
        pop.set(withSequence(withTiming(1, { duration: 70 }), withSpring(0, fxSpring.jelly)));
        scheduleOnRN(land);
      } else if (felt === 'ticks' && now < goal.get() && Math.floor(now) !== Math.floor(before)) {
        // A fast count passes many whole numbers in a short time; those within 70 ms of the last
        // tick stay silent.
        if (Date.now() - lastTick.get() <= TICK_GAP_MS) return;
        lastTick.set(Date.now());
        scheduleOnRN(buzz, 'tick');
      }
    },
  );

  // The wheels need exact measures, so their text has font scaling off and the user's setting is
  // applied here, between 1 and 1.6. Size 40 at a setting of 2 gives 64, with lines of 74 and
  // wheels 40 wide.
  const fontSize = size * Math.min(1.6, Math.max(1, useWindowDimensions().fontScale));
  const lineHeight = Math.round(1.16 * fontSize);
  const width = Math.round(0.62 * fontSize);
  const wheels = wheelCount(roll.from, roll.to);

  const fading = useAnimatedStyle(() => ({ opacity: fade.get() }));
  const popping = useAnimatedStyle(() => ({
    transform: [
      { translateX: -hiddenWheels(n.get(), wheels) * width * SHIFT[align] },
      { scale: 1 + 0.14 * pop.get() },
    ],
  }));

  // Screen readers get the final number from the start; the turning digits are hidden from them.
  const text = prefix + format(target) + suffix;
  const spoken = { ...spokenAsOne(accessibilityLabel ?? text), 'aria-live': 'polite' } as const;
  const digit = [styles.base, style, styles.digit, { fontSize, lineHeight }];
  // This text takes the plain `size`, because it leaves font scaling on and would otherwise grow
  // twice.
  if (calm) {
    return (
      <View {...spoken} style={containerStyle}>
        <Animated.Text style={[styles.base, style, { fontSize: size, lineHeight: Math.round(1.16 * size) }, fading]}>
          {text}
        </Animated.Text>
      </View>
    );
  }
  if (settled) {
    return (
      <View {...spoken} style={[styles.box, containerStyle]}>
        <Text allowFontScaling={false} numberOfLines={1} style={digit}>
          {text}
        </Text>
      </View>
    );
  }
  // Wheels are keyed from the right, so the units keep key 1 when a longer number adds wheels in
  // front. The sparkles start at the middle of the visible digits: with 4 wheels 40 wide and 1
  // hidden, at (1 + 4) * 40 / 2 = 100.
  return (
    <View {...spoken} style={[styles.box, containerStyle]}>
      <Animated.View aria-hidden style={[styles.row, popping]}>
        {prefix !== '' && (
          <Text allowFontScaling={false} style={digit}>
            {prefix}
          </Text>
        )}
        <View style={styles.row}>
          {Array.from({ length: wheels }, (_, i) => (
            <Wheel key={wheels - i} n={n} place={wheels - 1 - i} style={digit} width={width} lineHeight={lineHeight} />
          ))}
          {landings > 0 && (
            <CountUpSparkles
              key={landings}
              count={Math.min(10, Math.max(0, Math.round(sparkles)))}
              size={fontSize}
              colors={sparkleColors}
              style={{ left: ((hiddenWheels(target, wheels) + wheels) * width) / 2, top: lineHeight / 2 }}
            />
          )}
        </View>
        {suffix !== '' && (
          <Text allowFontScaling={false} style={digit}>
            {suffix}
          </Text>
        )}
      </Animated.View>
    </View>
  );
}

/** The second 0 lets a 9 roll on before the strip starts again. */
const DIGITS = '01234567890';

interface WheelProps {
  n: SharedValue<number>;
  place: number;
  style: StyleProp<TextStyle>;
  width: number;
  lineHeight: number;
}

/**
 * One decimal place: a strip of digits behind a window one line high. When `wheel` gives 3.5 and a
 * line is 46, the strip moves up by 161 and shows half of the 3 and half of the 4.
 */
function Wheel({ n, place, style, width, lineHeight }: WheelProps) {
  const appearing = useAnimatedStyle(() => ({ opacity: presence(n.get(), place) }));
  const turning = useAnimatedStyle(() => ({ transform: [{ translateY: -wheel(n.get(), place) * lineHeight }] }));
  return (
    <Animated.View style={[styles.window, { width, height: lineHeight }, appearing]}>
      <Animated.View style={turning}>
        {Array.from(DIGITS, (digit, i) => (
          <Text key={i} allowFontScaling={false} style={[style, { width, height: lineHeight }]}>
            {digit}
          </Text>
        ))}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  base: { fontFamily: F.display, color: C.ink },
  digit: { textAlign: 'center', fontVariant: ['tabular-nums'], includeFontPadding: false },
  box: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row' },
  window: { overflow: 'hidden' },
});
