/*
 * Draws what is on the sheet: the line being typed, the finished lines and the flowers beside
 * them. The active line is split at `pos` into struck and faint letters, each a memoised
 * component, so a stroke touches only the letters whose props change. A finished line needs no
 * motion and becomes a single text with as few parts as its blots allow.
 */
import { memo, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming, ZoomIn } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { MarigoldArt } from './PaperArt';
import { type Jitter, TYPED, jitterOf } from './takLook';

interface InkCharProps {
  ch: string;
  w: number;
  typed: boolean;
  blot: boolean;
  cursor: boolean;
  j: Jitter;
  ink: string;
  worn: boolean;
}

/** One letter: faint until it is struck, then it lands a little large and settles. */
const InkChar = memo(function InkChar({ ch, w, typed, blot, cursor, j, ink, worn }: InkCharProps) {
  const calm = useCalm();
  const stamp = useSharedValue(1);
  // Remembers `typed` from the last effect, so that only the change from faint to struck plays the
  // landing. A letter that is mounted already struck shows settled at once.
  const was = useRef(typed);
  useEffect(() => {
    if (typed && !was.current && !calm) {
      stamp.set(0);
      stamp.set(withTiming(1, { duration: 115, easing: Easing.out(Easing.quad) }));
    }
    was.current = typed;
  }, [calm, stamp, typed]);
  // As `s` runs from 0 to 1 the scale goes from 1.08 to 1 and the opacity from 65% to its full
  // value. Worn ink also shifts, turns and fades the letter by its own jitter; fresh ink ignores
  // those values.
  const landing = useAnimatedStyle(() => {
    if (!typed) return { opacity: 0.36, transform: [{ translateY: 0 }, { rotate: '0deg' }, { scale: 1 }] };
    const s = stamp.get();
    return {
      opacity: (worn ? j.o : 1) * (0.65 + 0.35 * s),
      transform: [{ translateY: worn ? 0.5 * j.y : 0 }, { rotate: `${worn ? 0.45 * j.r : 0}deg` }, { scale: 1.08 - 0.08 * s }],
    };
  });
  return (
    <View style={[styles.cell, { width: w }]}>
      {blot && <View style={[styles.blot, { width: 1.15 * w, backgroundColor: ink, transform: [{ rotate: `${6 * j.r}deg` }, { scaleY: 0.8 + 0.15 * Math.abs(j.y) }] }]} />}
      <Animated.Text allowFontScaling={false} style={[styles.letter, { color: ink }, landing]}>
        {ch}
      </Animated.Text>
      {cursor && <View style={[styles.caret, { backgroundColor: ink }]} />}
    </View>
  );
});

interface ActiveLineProps {
  id: string;
  text: string;
  pos: number;
  blots: readonly number[];
  w: number;
  ink: string;
  worn: boolean;
}

export function ActiveLine({ id, text, pos, blots, w, ink, worn }: ActiveLineProps) {
  // Worked out once for each line, so a letter keeps its tilt from stroke to stroke and gets the
  // same `j` object, without which the memo on `InkChar` would not help.
  const jitter = useMemo(() => jitterOf(id, text.length), [id, text]);
  return (
    <View accessible accessibilityLabel={`${text} Next: ${text[pos] === ' ' ? 'space' : (text[pos] ?? 'done')}`} style={styles.line}>
      {jitter.map((j, i) => (
        // A line never changes its letters.
        <InkChar key={`${id}${i}`} ch={text[i]!} w={w} typed={i < pos} blot={blots.includes(i)} cursor={i === pos} j={j} ink={ink} worn={worn} />
      ))}
    </View>
  );
}

/** A letter of this typeface is so wide, for a size of 1. */
const WIDTH_OF_ONE = 0.61;

export const PastLine = memo(function PastLine({ text, blots, ink, room }: { text: string; blots: readonly number[]; ink: string; room: number }) {
  // Long lines shrink to fit: 40 letters in a room of 300 give 300 / 24.4, about 12.3, while 20
  // letters would allow 24.6 and are held at 15.
  const fontSize = Math.min(15, room / (text.length * WIDTH_OF_ONE));
  // Neighbours that are alike share a run: "chai" with a blot at 1 becomes "c", "h" and "ai",
  // starting at 0, 1 and 2. Those starts differ, so they can be the keys.
  const runs: { from: number; text: string; blot: boolean }[] = [];
  for (let i = 0; i < text.length; i++) {
    const blot = blots.includes(i);
    const last = runs.at(-1);
    // For the first letter there is no last run, and undefined equals neither true nor false, so a
    // run is opened.
    if (last?.blot === blot) last.text += text[i]!;
    else runs.push({ from: i, text: text[i]!, blot });
  }
  return (
    <Text numberOfLines={1} allowFontScaling={false} style={[styles.past, { color: ink, fontSize }]}>
      {runs.map((run) => (
        <Text key={run.from} style={run.blot && styles.smudge}>
          {run.text}
        </Text>
      ))}
    </Text>
  );
});

/** It grows where somebody has shouted. */
export const Marigold = memo(function Marigold({ y, calm }: { y: number; calm: boolean }) {
  // The spring plays once, as the flower is mounted; with `calm` the flower is simply there.
  return (
    <Animated.View entering={calm ? undefined : ZoomIn.springify().damping(9).mass(1).stiffness(100)} style={[styles.flower, { top: y }]}>
      <MarigoldArt />
    </Animated.View>
  );
});

/**
 * Blot and caret are positioned absolutely in a cell of fixed height, so the letters do not move
 * when either comes or goes.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignSelf: 'flex-start' },
  cell: { height: 32, alignItems: 'center', justifyContent: 'center' },
  letter: { fontFamily: TYPED, fontWeight: '700', fontSize: 22, lineHeight: 28 },
  blot: { position: 'absolute', height: 17, top: 8, borderRadius: 9, opacity: 0.28 },
  caret: { position: 'absolute', bottom: 0, width: 12, height: 3, borderRadius: 2 },
  past: { fontFamily: TYPED, fontWeight: '700', lineHeight: 22, opacity: 0.85 },
  smudge: { textDecorationLine: 'line-through', backgroundColor: 'rgba(14,26,31,0.18)' },
  flower: { position: 'absolute', right: 8 },
});
