/*
 * Wraps content in a rounded card with a soft shadow. Pressing shrinks the card and its shadow by
 * a transform, while the padding below stays, so neighbours don't move.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useAuthTheme } from './authTheme';

interface LedgeProps {
  fill: string;
  radius?: number;
  /** The room that the raised look takes below the card. */
  offset?: number;
  down?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Colours the shadow, as "#RRGGBB". */
  ledge?: string;
  bare?: boolean;
}

/**
 * Appends the opacity as two hex digits: 0.28 gives 71, so "47". The padding matters for small
 * values, where 13 must become "0d".
 */
const tint = (colour: string, opacity: number) =>
  colour + Math.round(opacity * 255).toString(16).padStart(2, '0');

/** A raised card of the signed-out screens. */
export function Ledge({ fill, radius = 20, offset = 4, down = false, style, children, ledge, bare = false }: LedgeProps) {
  const { hairline, shadow, shadowScale } = useAuthTheme();
  const cast = ledge ? tint(ledge, 0.28 * shadowScale) : tint(shadow, 0.08 * shadowScale);
  // An offset of 5 gives a drop of 4 and a blur of 15.
  const drop = down ? 1 : Math.ceil(offset / 2) + 1;
  // The clip inside has a radius smaller by the hairline's width, so the corners match.
  const card: ViewStyle = {
    borderRadius: radius,
    backgroundColor: fill,
    borderWidth: bare ? 0 : 1,
    borderColor: hairline,
    boxShadow: shadowScale === 0 ? undefined : `0 ${drop}px ${3 * offset}px ${cast}`,
    transform: [{ scale: down ? 0.97 : 1 }],
  };
  return (
    <View style={[{ paddingBottom: offset }, style]}>
      <Animated.View style={[styles.card, card]}>
        <View style={[styles.clip, { borderRadius: radius - (bare ? 0 : 1) }]}>{children}</View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { transitionProperty: 'transform', transitionDuration: 90 },
  clip: { overflow: 'hidden' },
});
