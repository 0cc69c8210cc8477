/*
 * Shows a number as a row of windows, each with a strip of the ten digits behind it that slides
 * until the right one is in view. `Odometer` cleans the value, splits it into digits and speaks it
 * as one label; each `DigitColumn` moves its own strip and is hidden from screen readers.
 */
import { useEffect } from 'react';
import { Platform, type StyleProp, StyleSheet, Text, type TextStyle, View, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useCalm } from './calm';
import { EASE, knowsCalm } from './ease';
import { effectiveScale } from './fitText';

interface OdometerProps {
  value: number;
  size?: number;
  style?: StyleProp<TextStyle>;
  prefix?: string;
}

/** A whole number whose digits roll to their new places. */
export function Odometer({ value, size = 22, style, prefix = '' }: OdometerProps) {
  // The system's text scale is worked in here and switched off on each Text. Otherwise the letters
  // would grow a second time and no longer fit their windows.
  const fontSize = size * effectiveScale(useWindowDimensions().fontScale);
  // Fractions are cut and negatives become 0: 12.9 shows 12, -3 shows 0, and so does NaN.
  const digits = String(Number.isFinite(value) ? Math.max(0, Math.floor(value)) : 0);
  // The number of digits is part of each key. From 199 to 200 the three columns stay and roll;
  // from 99 to 100 all are mounted anew and stand at their digits at once.
  return (
    <View accessible accessibilityRole={SPOKEN_AS_ONE} accessibilityLabel={prefix + digits} style={styles.row}>
      {prefix !== '' && (
        <Text allowFontScaling={false} style={[style, { fontSize }]}>
          {prefix}
        </Text>
      )}
      {Array.from(digits, (digit, place) => (
        <DigitColumn key={`${digits.length}-${place}`} digit={Number(digit)} size={fontSize} style={style} />
      ))}
    </View>
  );
}

/** A browser reads the parts of a plain element one by one, all ten digits of each column. */
const SPOKEN_AS_ONE = Platform.OS === 'web' ? 'image' : 'text';

const DIGITS = ['0', '1', '2', '3', '4', '5', '6', '7', '8', '9'];
const rolling = { duration: 280, easing: EASE, ...knowsCalm };

export function DigitColumn({ digit, size, style }: { digit: number; size: number; style?: StyleProp<TextStyle> }) {
  const calm = useCalm();
  // Rounded, so that the strip moves by whole lines. At size 22 a line is 26 high, and digit 3
  // lies at -78.
  const lineHeight = Math.round(size * 1.18);
  const place = -digit * lineHeight;
  // Starts at its digit, so a new column doesn't roll up from 0.
  const y = useSharedValue(place);
  // Calm mode jumps straight to the place. A step from 9 to 0 rolls back over the whole strip, as
  // there is no second 0 after the 9.
  useEffect(() => y.set(calm ? place : withTiming(place, rolling)), [y, place, calm]);

  const rolled = useAnimatedStyle(() => ({ transform: [{ translateY: y.get() }] }));
  return (
    <View aria-hidden style={[styles.window, { height: lineHeight, width: size * 0.64 }]}>
      <Animated.View style={rolled}>
        {DIGITS.map((text) => (
          <Text
            key={text}
            allowFontScaling={false}
            style={[style, styles.digit, { fontSize: size, lineHeight, height: lineHeight }]}
          >
            {text}
          </Text>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  window: { overflow: 'hidden' },
  digit: { textAlign: 'center', fontVariant: ['tabular-nums'] },
});
