/*
 * Draws up to three ranked entries as columns of unequal height, with the best in the middle, and
 * raises them from the lowest rank to the highest. Podium picks the entries and works out the bar
 * heights. Each Column owns its shared values, starts their animations in one effect and reads
 * them back in two styles, one for the bar and one for the head that rides on it. A column mounted
 * under calm stands at full height from the start and fades in instead.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, memo, useEffect } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { F } from '@/ui/tokens';
import { WinBurst } from './WinBurst';
import { jSpring, juice } from './juice';
import { splitGraphemes } from './splitGraphemes';
import { useLatest } from './useLatest';

/**
 * The id serves as the React key of a column, so it must differ among the three shown. A new id at
 * a rank mounts a fresh column, which rises by itself.
 */
export interface PodiumEntry {
  id: string;
  name: string;
  avatar?: ReactNode;
  isMe?: boolean;
  score?: string | number;
}

interface PodiumProps {
  /** Best first. */
  entries: readonly PodiumEntry[];
  style?: StyleProp<ViewStyle>;
  /** A change raises the bars again. */
  replayKey?: unknown;
  /** Of the winner's bar. */
  height?: number;
  /** The cue of a win. */
  sound?: boolean;
}

/**
 * Indexed by rank. With the default height of 120 the parts give bars of 120, 86 and 62 after
 * rounding. The delays, in milliseconds, run against the ranks: third starts at 60, second at 320,
 * first at 620.
 */
const STEPS = [
  { colors: ['#FFE066', '#FFB800'], medal: '🥇', part: 1, delay: 620 },
  { colors: ['#E8EEF2', '#AEBBC4'], medal: '🥈', part: 0.72, delay: 320 },
  { colors: ['#FFC08A', '#D9813D'], medal: '🥉', part: 0.52, delay: 60 },
] as const;

type Rank = 0 | 1 | 2;
/**
 * Places on screen, as ranks: second, first, third.
 */
const LEFT_TO_RIGHT: readonly Rank[] = [1, 0, 2];

/** The best three on their steps, which rise one after another. */
export const Podium = memo(function Podium({ entries, style, replayKey, height = 120, sound = true }: PodiumProps) {
  return (
    <View style={[styles.row, style]}>
      {LEFT_TO_RIGHT.map((rank) => {
        // With fewer than three entries this is undefined, which React renders as nothing, so a
        // single entry stands alone. Entries past the third are not looked at.
        const entry = entries[rank];
        return entry && <Column key={entry.id} {...{ entry, rank, replayKey, sound }} height={Math.round(height * STEPS[rank].part)} />;
      })}
    </View>
  );
});

interface ColumnProps {
  entry: PodiumEntry;
  rank: Rank;
  replayKey: unknown;
  height: number;
  sound: boolean;
}

function Column({ entry, rank, replayKey, height, sound }: ColumnProps) {
  const { colors, medal, delay } = STEPS[rank];
  const calm = useCalm();
  // The effect reads calm through this and does not list it as a dependency, so a change of the
  // setting alone does not raise the bars again.
  const latest = useLatest(calm);
  // The starting values hide the column until the effect runs: a flat bar and a head of no size
  // normally, or full size at zero opacity under calm.
  const bar = useSharedValue(calm ? 1 : 0);
  const head = useSharedValue(calm ? 1 : 0);
  const opacity = useSharedValue(calm ? 0 : 1);

  useEffect(() => {
    if (latest.current) {
      opacity.set(withTiming(1, { duration: 220, ...knowsCalm }));
      return;
    }
    // A replay finds the bar at 1, and withDelay holds the current value while it waits, so
    // without this reset the old bar would stand there until its turn came.
    bar.set(0);
    bar.set(withDelay(delay, withSpring(1, jSpring.pop)));
    head.set(0);
    // The head follows 200 ms behind its bar, at 820 ms for the winner. It swells to 1.25 and then
    // springs back to 1.
    head.set(withDelay(delay + 200, withSequence(withTiming(1.25, { duration: 120 }), withSpring(1, jSpring.juicy))));
    // No pop is timed for the winner, whose head sits in a WinBurst that takes the sound prop.
    if (rank === 0) return;
    // Falls 20 ms after the head begins to grow: at 280 ms for third and 540 ms for second. The
    // cleanup drops a cue still waiting when the column unmounts or replays.
    const cue = setTimeout(juice.pop, delay + 220);
    return () => clearTimeout(cue);
  }, [replayKey, rank, delay, latest, bar, head, opacity]);

  // The floor keeps the scale above zero, also where a spring swings below it.
  const rising = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scaleY: Math.max(0.001, bar.get()) }],
  }));
  // Layout puts the head above a bar of full height, so it is pushed down by the part still
  // missing: 60 when a bar of 120 is half up. It is fully opaque once its scale reaches 0.5.
  const riding = useAnimatedStyle(() => ({
    opacity: opacity.get() * Math.min(1, 2 * head.get()),
    transform: [{ translateY: (1 - bar.get()) * height }, { scale: head.get() }],
  }));
  // The winner also gets a zIndex, as its burst of 170 is wider than a column, which stops at 130,
  // and has to paint over the neighbours.
  const winner = rank === 0;
  return (
    <View style={[styles.column, winner && styles.above]}>
      <Animated.View style={[styles.head, riding]}>
        {winner ? (
          <WinBurst size={170} sound={sound} style={styles.burst}>
            <Head entry={entry} />
          </WinBurst>
        ) : (
          <Head entry={entry} />
        )}
      </Animated.View>
      <Animated.View style={[styles.bar, { height }, rising]}>
        <LinearGradient colors={colors} style={styles.fill}>
          <View style={styles.shine} />
          <Text allowFontScaling={false} style={styles.medal}>
            {medal}
          </Text>
        </LinearGradient>
      </Animated.View>
    </View>
  );
}

/**
 * Without an avatar, a disc shows the first grapheme of the name, so an emoji or accented letter
 * is not cut in half. A score of 0 or an empty string leaves its line out; the double negation
 * turns it into false, as a bare 0 outside a Text is an error in React Native.
 */
function Head({ entry: { name, avatar, isMe = false, score } }: { entry: PodiumEntry }) {
  return (
    <View style={styles.face}>
      {avatar ?? (
        <View style={styles.disc}>
          <Text allowFontScaling={false} style={styles.initial}>
            {splitGraphemes(name)[0]?.toUpperCase()}
          </Text>
        </View>
      )}
      <Text numberOfLines={1} style={[styles.name, isMe && styles.me]}>
        {isMe ? 'You' : name}
      </Text>
      {!!score && (
        <Text numberOfLines={1} style={styles.score}>
          {score}
        </Text>
      )}
    </View>
  );
}

/**
 * The bottom origin of the bar makes scaleY grow it upwards from the ground, and flex-end in the
 * row gives columns of different heights a common floor.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: 8, paddingTop: 24 },
  column: { flex: 1, maxWidth: 130 },
  above: { zIndex: 1 },
  head: { alignItems: 'center', marginBottom: 6 },
  burst: { marginBottom: -40 },
  face: { alignItems: 'center', gap: 2 },
  disc: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 26,
    borderColor: '#FFFFFF',
    backgroundColor: '#2C434D',
  },
  initial: { fontFamily: F.black, fontSize: 22, color: '#FFFFFF' },
  name: { maxWidth: 110, fontFamily: F.heavy, fontSize: 13, color: '#FFFFFF' },
  me: { color: '#FFE066' },
  score: { fontFamily: F.black, fontSize: 12, color: 'rgba(255,255,255,0.75)' },
  bar: { transformOrigin: 'bottom' },
  fill: { flex: 1, alignItems: 'center', paddingTop: 8, borderTopLeftRadius: 14, borderTopRightRadius: 14, overflow: 'hidden' },
  shine: {
    position: 'absolute',
    top: 3,
    left: 6,
    right: 6,
    height: 10,
    borderRadius: 6,
    backgroundColor: 'rgba(255,255,255,0.45)',
  },
  medal: { fontSize: 26 },
});
