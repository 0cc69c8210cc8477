/*
 * Gallery demos for the parts that move by themselves or when a value changes, gathered at the end
 * in one list of name and component pairs. The state of a demo lives inside its component, so
 * mounting it again starts it afresh. The carousel and the rail draw on one list of colours, and
 * the styles come from a hook that each component calls for itself while rendering.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { FloatUp } from '../FloatUp';
import { HRail } from '../HRail';
import { Odometer } from '../Odometer';
import { Pop } from '../Pop';
import { SnapCarousel } from '../SnapCarousel';
import { Ticker } from '../Ticker';
import { useCountdownNow } from '../screenHooks';
import { makeStyles, useColors } from '../theme';
import { C, F, typo } from '../tokens';
import { useLoop } from '../useLoop';
import { Note, Row, Tries } from './Row';
import type { Piece } from './piece';

function Counts() {
  const styles = useStyles();
  const [value, setValue] = useState(998);
  // Returns a handler, so add(10) can stand in the table of buttons without running at once.
  // Adding to the old value rather than to the rendered one keeps quick presses from getting lost:
  // two of +10 lead from 998 to 1018.
  const add = (n: number) => () => setValue((old) => old + n);
  return (
    <>
      <Row>
        <Odometer value={value} size={40} style={styles.number} prefix="₹" />
        <Ticker value={value} style={[styles.number, styles.small]} />
        <Pop trigger={value}>
          <Text style={[styles.number, styles.small]}>🔥 {value}</Text>
        </Pop>
        <View>
          <Text style={styles.small}> </Text>
          {value !== 998 && <FloatUp id={value} text="+1" />}
        </View>
      </Row>
      <Tries of={{ '+1': add(1), '+10': add(10), '+1000': add(1000), 'Start again': () => setValue(998) }} />
    </>
  );
}

/**
 * Each colour may occur only once, since the carousel takes the colour itself as its key. The rail
 * shows the list twice over and therefore keys by index.
 */
const PLANS = [C.yellow, C.pink, C.blue, C.green, C.orange];

function Carousel() {
  const styles = useStyles();
  return (
    <View style={styles.bleed}>
      <SnapCarousel
        data={PLANS}
        itemWidth={240}
        keyOf={(color) => color}
        render={(color, i) => (
          <View style={[styles.plan, { backgroundColor: color }]}>
            <Text style={styles.planName}>Plan {i + 1}</Text>
          </View>
        )}
      />
    </View>
  );
}

function Rail() {
  const styles = useStyles();
  return (
    <HRail outerStyle={styles.bleed} style={styles.rail}>
      {[...PLANS, ...PLANS].map((color, i) => (
        <View key={i} style={[styles.dot, { backgroundColor: color }]} />
      ))}
    </HRail>
  );
}

function Loop() {
  const styles = useStyles();
  const t = useSharedValue(0);
  // The repeat count of -1 sets no end, and true makes every second run go backwards, so the dot
  // swings from 0 to 120 and back, 900 ms each way, rather than jumping to the start.
  useLoop(() => t.set(withRepeat(withTiming(1, { duration: 900 }), -1, true)), [t]);
  const swinging = useAnimatedStyle(() => ({ transform: [{ translateX: 120 * t.get() }] }));
  return <Animated.View style={[styles.dot, { backgroundColor: C.orange }, swinging]} />;
}

function Countdown() {
  // Fixed once at mount. Worked out on each render, the end would move along with the clock and
  // the count would never fall.
  const [end] = useState(() => Date.now() + 60_000);
  // Rounds up, so 59,001 ms still reads as 60 and 0 comes only when the time is over. The lower
  // bound holds it at 0 if the clock is already past the end.
  const left = Math.max(0, Math.ceil((end - useCountdownNow(end)) / 1000));
  return <Text style={[typo.headline, { color: useColors().text }]}>{left} s left</Text>;
}

export const movingPieces: readonly Piece[] = [
  { name: 'Odometer, Ticker, Pop, FloatUp', Demo: Counts },
  { name: 'SnapCarousel', Demo: Carousel },
  { name: 'HRail', Demo: Rail },
  {
    name: 'useLoop',
    Demo: () => (
      <>
        <Loop />
        <Note>Rests after seven seconds, and in calm mode</Note>
      </>
    ),
  },
  { name: 'useCountdownNow', Demo: Countdown },
];

/**
 * The negative margin of bleed widens a strip by 16 on both sides, and the padding of rail moves
 * its first and last dot in again by the same 16.
 */
const useStyles = makeStyles((c) => ({
  number: { fontFamily: F.display, color: c.text },
  small: { fontSize: 22 },
  bleed: { marginHorizontal: -16 },
  plan: { height: 120, padding: 16, justifyContent: 'flex-end', borderRadius: 20 },
  planName: { fontFamily: F.display, fontSize: 20, color: C.ink },
  rail: { gap: 12, paddingHorizontal: 16 },
  dot: { width: 48, height: 48, borderRadius: 24 },
}));
