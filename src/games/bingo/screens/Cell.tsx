/*
 * Draws one square of the card and animates it when it is marked or becomes part of a complete
 * line. Three shared values carry the motion: `stamp` for the emoji, `pop` for the size of the
 * whole cell and `ring` for the light around it. Marks and lines both drive `pop`, so the later
 * animation takes over from the earlier one. The component is memoized, so its props are plain
 * values and callbacks that should keep their identity between renders.
 */
import { memo, useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { useTrigger } from '@/motion/useTrigger';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { F, radius } from '@/ui/tokens';
import { markerColour } from './markerColour';

interface CellProps {
  text: string;
  free: boolean;
  marked: boolean;
  /** Part of a line that is complete. */
  inLine: boolean;
  /** Its place in the sweep of light along that line. */
  lineOrder: number;
  /** Who else marked it: names with bars between them. */
  others: string;
  /**
   * Colours of a marked square. An unmarked one keeps those from the stylesheet.
   */
  fill: string;
  border: string;
  emoji: string;
  /**
   * Size in points from the parent's layout. The width also decides the text size and whether the
   * cell counts as small.
   */
  w: number;
  h: number;
  disabled: boolean;
  /**
   * Handed back on a tap or a long press, so one pair of callbacks can serve the whole card.
   */
  pos: number;
  onToggle: (pos: number) => void;
  onPeek: (pos: number) => void;
}

/**
 * The text size below counts on these words: 14 characters for 'Already marked', or 7 when it
 * breaks after 'Already' on a small cell. New wording needs new numbers there.
 */
const FREE = '✓ FREE\nAlready marked';
const HELD_MS = 280;
/**
 * Further names become a number: with 5 others, three dots and '+2'.
 */
const DOTS = 3;
const fade = (duration: number) => ({ duration, ...knowsCalm });

export const Cell = memo(function Cell({ text, free, marked, inLine, lineOrder, others, fill, border, emoji, w, h, disabled, pos, onToggle, onPeek }: CellProps) {
  const calm = useCalm();
  // Starts in its final position, so a square that is already marked when it mounts appears
  // without a stamping motion.
  const stamp = useSharedValue(marked ? 1 : 0);
  const pop = useSharedValue(1);
  const ring = useSharedValue(inLine ? 1 : 0);

  useTrigger(marked, () => {
    if (calm) {
      // Under calm the mark fades in or out, and the cell's size isn't touched.
      stamp.set(withTiming(marked ? 1 : 0, fade(120)));
    } else if (marked) {
      // Back to the start first, so marking again during the fade still brings the stamp down from
      // its full height.
      stamp.set(0);
      stamp.set(withSpring(1, { damping: 13, stiffness: 340, mass: 1 }));
      // Swells, squeezes, then springs to 1. Each sequence on `pop` has to end at 1, or the cell
      // would keep the wrong size.
      pop.set(withSequence(withTiming(1.06, { duration: 60 }), withTiming(0.88, { duration: 70 }), withSpring(1, { damping: 10, stiffness: 320, mass: 1 })));
    } else {
      stamp.set(withTiming(0, { duration: 140 }));
      pop.set(withSequence(withTiming(0.95, { duration: 60 }), withSpring(1, { damping: 18, stiffness: 320, mass: 1 })));
    }
  });
  useTrigger(inLine, () => {
    if (!inLine) {
      ring.set(withTiming(0, fade(160)));
      return;
    }
    // Each square starts 40 ms after the one before it, so the fifth in a line waits 160 ms and
    // the light runs along it.
    const wait = 40 * Math.max(0, lineOrder);
    ring.set(withDelay(wait, withTiming(1, fade(calm ? 120 : 140)), knowsCalm.reduceMotion));
    if (!calm) pop.set(withDelay(wait, withSequence(withTiming(1.1, { duration: 90 }), withSpring(1, { damping: 10, stiffness: 300, mass: 1 }))));
  });
  useEffect(() => {
    // If calm is switched on during a pop, this stops it at normal size.
    if (calm) pop.set(1);
  }, [calm, pop]);

  const popping = useAnimatedStyle(() => ({ transform: [{ scale: pop.get() }] }));
  const stamping = useAnimatedStyle(() => {
    // From 0 to 1 the emoji shrinks from 1.9 times its size to 1 and turns from -24 to -12
    // degrees. Its opacity reaches the 0.18 cap at s = 0.36, so the spring's overshoot can't make
    // it darker.
    const s = stamp.get();
    return { opacity: Math.min(0.18, 0.5 * s), transform: [{ scale: 1.9 - 0.9 * s }, { rotate: `${-24 + 12 * s}deg` }] };
  });
  const shining = useAnimatedStyle(() => ({ opacity: ring.get() }));

  // On a small card the second line of the free square breaks.
  const longest = free ? (w <= 90 ? 7 : 14) : Math.max(1, ...text.split(/\s+/).map((word) => word.length));
  const small = w <= 90;
  const side = small || free ? 2 : 7;
  // Sized so that the longest word fits on one line, taking 0.56 of the font size per character.
  // At w = 70 with a word of 12, (70 - 10 - 4) / (0.56 × 12) gives about 8.3. A word of 8 would
  // allow 12.5 and is held to 10.5.
  const fontSize = Math.min(small ? 10.5 : 15, (w - 10 - 2 * side) / (0.56 * longest));
  const lineHeight = Math.round(1.24 * fontSize);
  // Splitting an empty string gives one empty name, which would draw a dot for nobody, hence the
  // check.
  const names = others ? others.split('|') : [];
  const label = free ? 'Free square' : `${text}${marked ? ', marked' : ''}${names.length ? `, also marked by ${names.length}` : ''}`;
  return (
    <Animated.View style={[{ width: w, height: h }, popping]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityHint={free ? undefined : 'Double tap to mark. Long press to read it in full.'}
        aria-selected={marked || free}
        aria-pressed={marked || free}
        aria-disabled={disabled || free}
        disabled={disabled || free}
        delayLongPress={HELD_MS}
        onPress={() => onToggle(pos)}
        onLongPress={() => onPeek(pos)}
        style={[styles.cell, marked && { backgroundColor: fill, borderColor: border }, free && styles.free]}
      >
        {!free && (
          <Animated.Text aria-hidden allowFontScaling={false} style={[styles.stamp, { fontSize: 0.72 * w, lineHeight: 0.9 * w }, stamping]}>
            {emoji}
          </Animated.Text>
        )}
        <Text
          numberOfLines={free && !small ? 2 : Math.max(4, Math.floor((h - 24) / lineHeight))}
          adjustsFontSizeToFit
          minimumFontScale={0.72}
          allowFontScaling={false}
          style={[styles.text, { fontSize, lineHeight, paddingHorizontal: side }]}
        >
          {free ? FREE : text}
        </Text>
        {names.length > 0 && (
          <View aria-hidden style={styles.dots}>
            {names.slice(0, DOTS).map((name, i) => (
              <View key={`${i}${name}`} style={[styles.dot, { backgroundColor: markerColour(name) }]}>
                <Text allowFontScaling={false} style={styles.initial}>
                  {name.charAt(0).toUpperCase()}
                </Text>
              </View>
            ))}
            {names.length > DOTS && (
              <Text allowFontScaling={false} style={styles.more}>
                +{names.length - DOTS}
              </Text>
            )}
          </View>
        )}
        <Animated.View style={[styles.ring, shining]} />
      </Pressable>
    </Animated.View>
  );
});

/**
 * The ring reaches out by 2 on each side, the width of the cell's border, to lie over it. Change
 * the two together.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 4, overflow: 'hidden', borderRadius: radius.sm, borderWidth: 2, borderColor: '#D9C7A8', backgroundColor: '#FFF6E6' },
  free: { borderColor: '#C9740A', backgroundColor: '#FFC93C' },
  stamp: { position: 'absolute', textAlign: 'center' },
  text: { fontFamily: F.heavy, textAlign: 'center', color: '#081216' },
  dots: { position: 'absolute', right: 2, bottom: 1, left: 2, flexDirection: 'row', justifyContent: 'center' },
  dot: { width: 13, height: 13, alignItems: 'center', justifyContent: 'center', marginLeft: -3, borderRadius: 7, borderWidth: 1, borderColor: '#FFFFFF' },
  initial: { fontFamily: F.black, fontSize: 8, lineHeight: 10, color: '#081216' },
  more: { marginLeft: 1, fontFamily: F.black, fontSize: 9, lineHeight: 13, color: '#081216' },
  ring: { position: 'absolute', top: -2, right: -2, bottom: -2, left: -2, borderRadius: radius.sm, borderWidth: 4, borderColor: '#FFFFFF', pointerEvents: 'none', boxShadow: 'inset 0 0 0 2px #ED7006' },
});
