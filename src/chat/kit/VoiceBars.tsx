/*
 * Draws the progress of a voice note as a row of bars and, if onSeek is given, lets the listener
 * choose a place in it. A tap or a screen reader action becomes a fraction from 0 to 1 and goes to
 * onSeek. The parent must pass the new progress back, for nothing here remembers it.
 */
import { useState } from 'react';
import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native';
import { GestureDetector, useTapGesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { withTouchAction } from '@/ui/touch/touchAction';

/** The same for every voice note: no picture of its sound. */
const HEIGHTS = [6, 10, 16, 12, 20, 14, 8, 18, 22, 12, 9, 15, 20, 11, 7, 13, 19, 10, 16, 8, 12, 17];
const STEP = 0.1;
const ADJUSTMENTS = [{ name: 'increment' }, { name: 'decrement' }];

interface BarsProps {
  /** 0 to 1. */
  progress: number;
  fg: string;
}

interface SeekBarsProps extends BarsProps {
  onSeek: (fraction: number) => void;
}

/**
 * Without onSeek no gesture or slider role is mounted, so the bars leave touches to whatever
 * surrounds them.
 */
export const Bars = ({ onSeek, ...bars }: BarsProps & Partial<SeekBarsProps>) =>
  onSeek ? <SeekBars {...bars} onSeek={onSeek} /> : <BarRow {...bars} />;

/**
 * Bar i is full once i / 22 is no more than progress. At 0.5 that is bars 0 to 11, twelve in all;
 * at 0 the first bar is already full.
 */
const BarRow = ({ progress, fg }: BarsProps) => (
  <View style={styles.row}>
    {HEIGHTS.map((height, i) => (
      <View key={i} style={[styles.bar, { height, backgroundColor: fg, opacity: i / HEIGHTS.length <= progress ? 1 : 0.35 }]} />
    ))}
  </View>
);

function SeekBars({ progress, fg, onSeek }: SeekBarsProps) {
  const [width, setWidth] = useState(0);
  // Clamps for both callers: an increment at 0.95 asks for 1.05 and yields 1.
  const seek = (fraction: number) => onSeek(Math.min(1, Math.max(0, fraction)));
  const config = withTouchAction('pan-y', {
    onActivate: ({ x }: { x: number }) => {
      'worklet';
      // A tap at 60 in a width of 240 seeks to 0.25. Until layout has reported a width it is 0,
      // and dividing by 1 instead avoids NaN or Infinity. seek calls ordinary JavaScript, so it is
      // scheduled off the UI thread.
      scheduleOnRN(seek, x / (width || 1));
    },
  });
  const adjust = ({ nativeEvent }: AccessibilityActionEvent) =>
    seek(progress + (nativeEvent.actionName === 'increment' ? STEP : -STEP));
  return (
    <GestureDetector gesture={useTapGesture(config)}>
      <View
        accessible
        role="slider"
        aria-label="Place in the voice note"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(100 * progress)}
        accessibilityActions={ADJUSTMENTS}
        onAccessibilityAction={adjust}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.touch}
      >
        <BarRow progress={progress} fg={fg} />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  touch: { flex: 1 },
  row: { flex: 1, height: 28, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  bar: { width: 3, borderRadius: 2 },
});
