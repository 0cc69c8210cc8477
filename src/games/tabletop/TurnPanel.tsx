/*
 * Frames a seat and shows by light whose turn it is. Two shared values follow the props: lit
 * drives glow and lift, dim the opacity of the whole panel. Border and background switch at once
 * with the render, while the light glides after them.
 */
import { memo, type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { alpha, G, GR } from '@/games/rooms/lobby/gameLook';
import { useCalm } from '@/ui/calm';

interface TurnPanelProps {
  /** This seat is on turn. */
  active: boolean;
  /** I am on turn, wherever. */
  myTurn: boolean;
  color: string;
  isMe: boolean;
  label?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The frame of a seat beside the board: it glows on its turn, and the others dim. */
export const TurnPanel = memo(function TurnPanel({ active, myTurn, color, isMe, label, style, children }: TurnPanelProps) {
  const calm = useCalm();
  // Starts at its final value, so a seat already on turn doesn't light up anew when it mounts.
  const lit = useSharedValue(active ? 1 : 0);
  const dim = useSharedValue(1);
  useEffect(() => {
    const on = active ? 1 : 0;
    lit.set(calm ? withTiming(on, { duration: 150 }) : withSpring(on, { damping: 14, stiffness: 200, mass: 1 }));
    dim.set(withTiming(active ? 1 : myTurn ? 0.7 : 0.85, { duration: 220 }));
  }, [active, myTurn, calm, lit, dim]);
  // Fully lit means a shadow of 0.5 and a lift of 2 points.
  const lifting = useAnimatedStyle(() => ({ opacity: dim.get(), shadowOpacity: 0.5 * lit.get(), transform: [{ translateY: -2 * lit.get() }] }));
  const tone = isMe ? G.accent : color;
  const look = active
    ? { borderColor: tone, shadowColor: tone, backgroundColor: G.raised }
    : { borderColor: isMe ? alpha(G.accent, 0x55 / 255) : G.stroke, shadowColor: tone, backgroundColor: G.surface };
  // With a label the panel is read out as one element; without one, its children are read
  // separately.
  return (
    <Animated.View accessible={label !== undefined} accessibilityLabel={label} style={[styles.panel, look, style, lifting]}>
      {children}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  panel: { borderRadius: GR.button, borderWidth: 2, borderBottomWidth: 4, shadowOffset: { width: 0, height: 0 }, shadowRadius: 12 },
});
