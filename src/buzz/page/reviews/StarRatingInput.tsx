/*
 * Turns touches on a row of five stars into a rating from 1 to 5. The gesture runs in a worklet
 * that compares each position with the last rating and calls back to React only on a change. There
 * `report` makes the star pop, ticks and tells the parent, whose new `value` then fills the stars.
 * Screen readers take another way, through `adjust`, into the same `report`.
 */
import { useEffect, useRef, useState } from 'react';
import { type AccessibilityActionEvent, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { clamp } from '@/core/clamp';
import { useCalm } from '@/ui/calm';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { withTouchAction } from '@/ui/touch/touchAction';
import { StarGlyph } from './StarGlyph';
import { ratingAt, STAR_COUNT, STAR_WORDS, starWord } from './starMaths';
import { type StarSize, starSide } from './Stars';

const CELL = 52;
/**
 * Lets a touch be turned into a rating even before `onLayout` has given the real width.
 */
const WIDTH_UNTIL_MEASURED = 44 * STAR_COUNT;
const STARS = [1, 2, 3, 4, 5];
const ADJUSTMENTS = [{ name: 'increment' }, { name: 'decrement' }];

interface StarRatingInputProps {
  /** 0 while not rated, else 1 to 5. */
  value: number;
  onChange: (rating: number) => void;
  words?: readonly string[];
  size?: StarSize;
  /** What stands under the stars until one is chosen. */
  placeholder?: string;
  style?: StyleProp<ViewStyle>;
}

/** Takes a rating by a tap, or by sliding across the stars. */
export function StarRatingInput({ value, onChange, words = STAR_WORDS, size = 'lg', placeholder = 'Tap or slide to rate', style }: StarRatingInputProps) {
  const styles = useStyles();
  const { borderStrong } = useColors();
  // One counter per star. Raising it is what makes that star pop, so the same star can pop again
  // later.
  const [pops, setPops] = useState(() => STARS.map(() => 0));
  const width = useSharedValue(WIDTH_UNTIL_MEASURED);
  // The last rating the gesture knows of, kept as a shared value so the worklet can read it
  // without waiting for a render.
  const last = useSharedValue(value);
  // Follows changes from outside the gesture, such as a screen reader's step. Otherwise the next
  // touch would be compared with an old rating.
  useEffect(() => last.set(value), [last, value]);

  const report = (rating: number) => {
    // A rating of 3 raises the counter at index 2. `with` returns a copy, so React sees new state.
    setPops((old) => old.with(rating - 1, old[rating - 1]! + 1));
    haptic.tick();
    onChange(rating);
  };
  const touch = ({ x }: { x: number }) => {
    'worklet';
    const rating = ratingAt(x, width.get());
    // Updates arrive for each small movement; those within the same star stop here.
    if (rating === last.get()) return;
    // Set before the call to React is scheduled, so the next update already compares with the new
    // rating.
    last.set(rating);
    scheduleOnRN(report, rating);
  };
  // `onBegin` with no minimum distance makes a plain tap count. `pan-y` leaves vertical scrolling
  // to the page on the web.
  const slide = usePanGesture(withTouchAction('pan-y', { testID: 'stars', minDistance: 0, onBegin: touch, onUpdate: touch }));

  const adjust = ({ nativeEvent }: AccessibilityActionEvent) => {
    // From 0 both actions lead to 1. At 5 an increment is clamped back to 5 and reports nothing.
    const rating = clamp(value + (nativeEvent.actionName === 'increment' ? 1 : -1), 1, STAR_COUNT);
    if (rating !== value) report(rating);
  };
  const word = starWord(value, words);
  // The cells take no pointer events, so touches belong to the row, whose measured width
  // `ratingAt` works with.
  return (
    <View style={[styles.column, style]}>
      <GestureDetector gesture={slide}>
        <View
          accessible
          role="slider"
          aria-label="Star rating"
          aria-valuemin={1}
          aria-valuemax={STAR_COUNT}
          aria-valuenow={value}
          aria-valuetext={value > 0 ? `${value} out of 5, ${word}` : 'Not rated'}
          accessibilityActions={ADJUSTMENTS}
          onAccessibilityAction={adjust}
          onLayout={({ nativeEvent }) => width.set(nativeEvent.layout.width)}
          style={styles.row}
        >
          {STARS.map((star, i) => (
            <View key={star} style={styles.cell}>
              <PopStar on={star <= value} popKey={pops[i]!} size={starSide(size)} empty={borderStrong} />
            </View>
          ))}
        </View>
      </GestureDetector>
      <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={[styles.word, value === 0 && styles.prompt]}>
        {value > 0 ? `${value}/5 · ${word}` : placeholder}
      </Text>
    </View>
  );
}

interface PopStarProps {
  on: boolean;
  /** The star pops whenever it changes. */
  popKey: number;
  size: number;
  empty: string;
}

export function PopStar({ on, popKey, size, empty }: PopStarProps) {
  const calm = useCalm();
  const scale = useSharedValue(1);
  // Starts at the first key, so a star doesn't pop when it is mounted.
  const popped = useRef(popKey);
  useEffect(() => {
    if (popped.current === popKey) return;
    // Noted before the calm check, so a pop skipped in calm mode isn't made up for when that mode
    // ends.
    popped.current = popKey;
    if (popKey === 0 || calm) return;
    // Grows to 1.28 within 70 ms, then springs back to its own size.
    scale.set(withSequence(withTiming(1.28, { duration: 70 }), withSpring(1, { damping: 9, stiffness: 320, mass: 1 })));
  }, [popKey, calm, scale]);
  const popping = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <Animated.View style={popping}>
      <StarGlyph fill={on ? 1 : 0} size={size} empty={empty} />
    </Animated.View>
  );
}

const useStyles = makeStyles((c) => ({
  column: { alignItems: 'center', gap: 4 },
  row: { flexDirection: 'row' },
  cell: { minWidth: CELL, minHeight: CELL, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  word: { textAlign: 'center', fontFamily: F.heavy, fontSize: 16, lineHeight: 22, color: c.text },
  prompt: { fontFamily: F.semi, color: c.textMuted },
}));
