/*
 * Draws the court's order as a card: the accused, the crime, the stamped verdict, the votes and a
 * punishment if there is one. The verdict gives the colours of border, labels and stamp, and its
 * change also restarts the stamp's animation. That animation lives in a hook of its own, which
 * yields just the style for the stamp, so the rest of the card stays still.
 */
import { memo, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { jSpring } from '@/motion/springs';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { GavelStamp } from './GavelStamp';
import { type CourtVerdict, verdictColors, verdictLine } from './verdict';

interface VerdictCardProps {
  data: CourtVerdict;
  /** The stamp comes down. */
  animate?: boolean;
  compact?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * The pause before the stamp lands, during which the card can be seen without it.
 */
const SLAM_MS = 260;

/** The order of the court. */
export const VerdictCard = memo(function VerdictCard({ data, animate = true, compact = false, style }: VerdictCardProps) {
  // skipped may be absent and then counts as false. When true, the punishment stays readable but
  // is dimmed, struck through and marked.
  const { accused, crime, verdict, reason, guilty, notGuilty, meter, punished, punishment, emoji, skipped = false } = data;
  const { stamp, bg } = verdictColors(verdict);
  const slam = useSlam(verdict, animate);
  // The whole card is one accessible element that speaks verdictLine, so what is drawn inside is
  // not read piece by piece. The caller's style comes last and can override the card's own. A
  // verdict other than 'guilty' is stamped "NOT GUILTY", and an empty punishment leaves out its
  // box.
  return (
    <View accessible aria-label={verdictLine(data)} style={[styles.card, compact && styles.compact, { borderColor: stamp, backgroundColor: bg }, style]}>
      <View style={styles.top}>
        <Text {...fitOne(0.8)} style={styles.kicker}>
          ⚖️ ROAST COURT · ORDER
        </Text>
        <GavelStamp color={stamp} size={compact ? 34 : 46} />
      </View>
      <Text style={[styles.label, { color: stamp }]}>ACCUSED</Text>
      <Text {...fitOne(0.8)} style={[styles.name, compact && styles.smallName]}>
        {accused}
      </Text>
      <Text style={[styles.label, { color: stamp }]}>CRIME</Text>
      <Text numberOfLines={3} style={styles.crime}>
        {crime}
      </Text>
      <Animated.View style={[styles.stamp, { borderColor: stamp }, slam]}>
        <Text maxFontSizeMultiplier={1.1} style={[styles.word, compact && styles.smallWord, { color: stamp }]}>
          {verdict === 'guilty' ? 'GUILTY' : 'NOT GUILTY'}
        </Text>
      </Animated.View>
      {reason === 'coward' && <Text style={styles.line}>🐔 The accused fled the court. Automatic GUILTY.</Text>}
      <Text style={styles.line}>
        {guilty} guilty · {notGuilty} not guilty · Roast meter {meter}/5 🔥
      </Text>
      {punishment ? (
        <View style={[styles.box, skipped && styles.skipped]}>
          <Text style={styles.heading}>
            SUGGESTED PUNISHMENT FOR {punished.toUpperCase()}
            {skipped ? ' · SKIPPED' : ''}
          </Text>
          <Text style={[styles.punishment, skipped && styles.struck]}>
            {emoji} {punishment}
          </Text>
        </View>
      ) : null}
    </View>
  );
});

/**
 * Gives the stamp its tilt and, if it may move, its landing. Without motion it is visible at
 * normal size from the first frame.
 */
function useSlam(verdict: string, animate: boolean) {
  const calm = useCalm();
  const moves = animate && !calm;
  const scale = useSharedValue(1);
  // Starts hidden when the stamp will move; otherwise it would show for the length of the pause
  // and then land a second time.
  const shown = useSharedValue(moves ? 0 : 1);
  // Keeps the answer from the first render. If animate or the calm setting changes later, a stamp
  // at rest does not start to move.
  const first = useRef(moves);
  useEffect(() => {
    if (!first.current) return;
    // One millisecond makes this a jump, not a fade: after the pause the stamp is simply there.
    shown.set(withDelay(SLAM_MS, withTiming(1, { duration: 1 })));
    // Shares the delay with the opacity, so the stamp appears at 1.25 times its size and springs
    // down to 1. Should the verdict change later, the stamp stays visible and lands again.
    scale.set(withDelay(SLAM_MS, withSequence(withTiming(1.25, { duration: 1 }), withSpring(1, jSpring.punch))));
  }, [scale, shown, verdict]);
  // The tilt belongs here with the scale: a transform in the static stamp style would be replaced
  // by this one, not merged with it.
  return useAnimatedStyle(() => ({ opacity: shown.get(), transform: [{ rotate: '-10deg' }, { scale: scale.get() }] }));
}

/**
 * The small variants set just what differs, so they must come after their base style in the arrays
 * above.
 */
const styles = StyleSheet.create({
  card: { gap: 4, padding: 16, borderRadius: 22, borderWidth: 2 },
  compact: { gap: 6, padding: 12 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  kicker: { flexShrink: 1, fontFamily: F.black, fontSize: 12, letterSpacing: 0.8, color: 'rgba(255,255,255,0.78)' },
  label: { fontFamily: F.black, fontSize: 11, lineHeight: 14, letterSpacing: 0.8 },
  name: { fontFamily: F.display, fontSize: 24, lineHeight: 29, color: '#FFFFFF' },
  smallName: { fontSize: 18, lineHeight: 22 },
  crime: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: '#FFFFFF' },
  stamp: { alignSelf: 'center', marginVertical: 12, paddingHorizontal: 16, paddingVertical: 2, borderWidth: 4, borderRadius: 10 },
  word: { fontFamily: F.display, fontSize: 32, lineHeight: 40, letterSpacing: 3 },
  smallWord: { fontSize: 22, lineHeight: 28 },
  line: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, color: 'rgba(255,255,255,0.88)' },
  box: { gap: 2, marginTop: 6, padding: 10, borderRadius: 12, backgroundColor: 'rgba(255,255,255,0.1)' },
  skipped: { opacity: 0.5 },
  heading: { fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.5, color: '#FFD25A' },
  punishment: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: '#FFFFFF' },
  struck: { textDecorationLine: 'line-through' },
});
