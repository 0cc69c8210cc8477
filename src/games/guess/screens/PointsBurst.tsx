import { StyleSheet, Text } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { CountUpBurst } from '@/motion/CountUpBurst';
import { popEnter } from '@/motion/feedback/entrances';
import { useCalm } from '@/ui/calm';
import { F, radius } from '@/ui/tokens';

interface PointsBurstProps {
  points: number;
  correct: boolean;
}

/** What the own answer was worth. */
export function PointsBurst({ points, correct }: PointsBurstProps) {
  const calm = useCalm();
  const scored = points > 0;
  const look = !scored ? styles.none : correct ? styles.right : styles.close;
  return (
    <Animated.View entering={calm ? FadeIn.duration(160) : popEnter} style={[styles.box, look]}>
      {scored ? (
        <CountUpBurst value={points} prefix="+" size={32} duration={700} haptics="none" sparkles={correct ? 8 : 4} style={styles.points} />
      ) : (
        <Text style={[styles.points, styles.noPoints]}>No points</Text>
      )}
      <Text style={[styles.line, !scored && styles.faint]}>{!scored ? 'Next one is yours' : correct ? 'Nailed it' : 'Close enough!'}</Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 18,
    borderRadius: radius.md,
  },
  right: { backgroundColor: '#58CC02' },
  close: { backgroundColor: '#FF9D3D' },
  none: { backgroundColor: 'rgba(255,255,255,0.1)' },
  points: { fontFamily: F.display, fontSize: 30, color: '#081216' },
  noPoints: { fontSize: 21, color: '#FFFFFF' },
  line: { fontFamily: F.heavy, fontSize: 16, color: '#081216' },
  faint: { color: 'rgba(255,255,255,0.78)' },
});
