/*
 * Draws a turn's countdown as a ring that empties, with the seconds, or a pause sign, in the
 * middle. It keeps no clock of its own and shows whatever its props say.
 */
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Icon } from '@/art/Icon';
import { clamp } from '@/core/clamp';
import { C, F } from '@/ui/tokens';

interface TurnRingProps {
  left: number;
  total: number;
  urgent: boolean;
  paused: boolean;
}

const SIZE = 56;
/**
 * Half the 5-wide stroke lies outside the radius: 25.5 + 2.5 = 28, exactly half of `SIZE`, so the
 * ring is not clipped.
 */
const RADIUS = 25.5;
const ROUND = 2 * Math.PI * RADIUS;

/** How much of the turn is left. */
export function TurnRing({ left, total, urgent, paused }: TurnRingProps) {
  // A total of zero gives an empty ring instead of a division by zero. With 15 of 60 seconds left
  // the share is 0.25, and the dash is shifted by three quarters of the circumference.
  const share = total > 0 ? clamp(left / total) : 0;
  const centre = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS };
  return (
    <View accessible role="timer" accessibilityLabel={`${left} seconds left${paused ? ', paused' : ''}`} style={styles.ring}>
      <Svg width={SIZE} height={SIZE} style={styles.circle}>
        <Circle {...centre} stroke="rgba(0,0,0,0.3)" strokeWidth={5} fill="rgba(0,0,0,0.25)" />
        <Circle {...centre} stroke={urgent ? '#FF5C5A' : C.white} strokeWidth={5} strokeLinecap="round" fill="none" strokeDasharray={`${ROUND} ${ROUND}`} strokeDashoffset={ROUND * (1 - share)} opacity={paused ? 0.5 : 1} transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`} />
      </Svg>
      {paused ? (
        <Icon name="pause" size={20} color={C.white} />
      ) : (
        <Text allowFontScaling={false} style={styles.left}>
          {left}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  circle: { position: 'absolute' },
  left: { fontFamily: F.black, fontSize: 19, color: C.white },
});
