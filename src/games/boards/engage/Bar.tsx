/*
 * Draws a track whose fill springs to a share of its width. The share is limited first, then
 * handed to a shared value that the animated width follows; in calm mode it is set at once,
 * without movement.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { makeStyles } from '@/ui/theme';
import { radius } from '@/ui/tokens';

const filling = { mass: 1, damping: 18, stiffness: 160 };

interface BarProps {
  /** From 0 to 1. */
  value: number;
  color: string;
}

/** How far something has come. */
export function Bar({ value, color }: BarProps) {
  const styles = useStyles();
  const calm = useCalm();
  // A target of 0 can yield NaN, which passes through both limits, so `|| 0` turns it into an
  // empty bar. 7 of 5 becomes a full one.
  const share = Math.min(1, Math.max(0, value)) || 0;
  const filled = useSharedValue(calm ? share : 0);
  useEffect(() => filled.set(calm ? share : withSpring(share, filling)), [filled, share, calm]);
  // Limited again because this spring swings past its goal before it settles.
  const width = useAnimatedStyle(() => ({ width: `${Math.min(1, Math.max(0, filled.get())) * 100}%` }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, { backgroundColor: color }, width]} />
    </View>
  );
}

const useStyles = makeStyles((c, scheme) => ({
  track: { height: 10, borderRadius: radius.pill, overflow: 'hidden', backgroundColor: scheme === 'light' ? c.border : c.surface2 },
  fill: { height: '100%', borderRadius: radius.pill },
}));
