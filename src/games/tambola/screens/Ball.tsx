/*
 * Shows the latest number as a ball that rolls in, with its line beside it and room for a button
 * below. A new n sets off the roll and the splash, while a new line replays the text's entrance a
 * little later. Before the first call a dash and a waiting text stand in.
 */
import { type ReactNode, memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { DaubSplash } from '@/motion/DaubSplash';
import { PopIn } from '@/motion/PopIn';
import { RollIn } from '@/motion/RollIn';
import { fitLines } from '@/ui/fitText';
import { F } from '@/ui/tokens';

interface BallProps {
  /**
   * Null or undefined until something has been called.
   */
  n?: number | null;
  /**
   * An empty line is treated like a missing one and gives way to the waiting text.
   */
  line?: string | null;
  /** How many numbers have been called. */
  count: number;
  /** Under the line, such as the host's button. */
  children?: ReactNode;
}

/** Longer lines take smaller letters beside the host's button. */
const LONG_LINE = 46;

/** The number that was called last, and what was said with it. */
export const Ball = memo(function Ball({ n, line, count, children }: BallProps) {
  // With a button, a line of 47 characters gets the small letters and three rows, one of 46 the
  // large letters and two. Without a button the letters stay large and three rows are allowed.
  const small = Boolean(children) && (line?.length ?? 0) > LONG_LINE;
  // The drawn ball is hidden from screen readers, as the label beside it already says number and
  // line together. The children stand outside that labelled view, so a button among them can still
  // be reached on its own.
  return (
    <View style={styles.row}>
      <View aria-hidden style={styles.ball}>
        <RollIn rollKey={n} distance={120} sound={false}>
          <Svg width={80} height={80} viewBox="0 0 80 80">
            <Circle cx={40} cy={43} r={34} fill="#0E1A1F" />
            <Circle cx={40} cy={40} r={33} fill="#125CAB" stroke="#0E1A1F" strokeWidth={3} />
            <Circle cx={37} cy={37} r={28} fill="#2E9BF5" />
            <Circle cx={39} cy={39} r={21} fill="#FFFFFF" stroke="#0E1A1F" strokeWidth={2.4} />
            <Path d="M14 30q4-11 14-15" stroke="#FFFFFF" strokeWidth={5} strokeLinecap="round" fill="none" opacity={0.8} />
          </Svg>
          <Text allowFontScaling={false} style={styles.number}>
            {n ?? '–'}
          </Text>
        </RollIn>
        <DaubSplash trigger={n} size={92} color="#58CC02" />
      </View>
      <View style={styles.side}>
        <View accessible aria-live="polite" aria-label={n ? `Number ${n}. ${line ?? ''}` : 'Waiting for the first number'}>
          <Text style={styles.kicker}>{count > 0 ? `CALL ${count} OF 90` : 'GET READY'}</Text>
          <PopIn replayKey={line} delay={260}>
            <Text {...fitLines(small || !children ? 3 : 2, 0.7)} style={[styles.line, small && styles.small]}>
              {line || 'First number drops in a sec…'}
            </Text>
          </PopIn>
        </View>
        {children}
      </View>
    </View>
  );
});

/**
 * The number's box is 78 wide and starts 21 down with a line of 36, which centres it on 39, 39,
 * the middle of the white disc.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 88, paddingLeft: 18, paddingRight: 14 },
  ball: { width: 80, height: 80 },
  number: { position: 'absolute', top: 21, left: 0, right: 2, fontFamily: F.display, fontSize: 29, lineHeight: 36, letterSpacing: -1.5, textAlign: 'center', color: '#081216' },
  side: { flex: 1, minWidth: 0, gap: 4 },
  kicker: { fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.9, color: '#FFD25A' },
  line: { fontFamily: F.display, fontSize: 18, lineHeight: 22, letterSpacing: -0.3, color: '#FFFFFF' },
  small: { fontSize: 15, lineHeight: 18 },
});
