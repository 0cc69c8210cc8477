/*
 * Shows one line of the board, free, aimed at or drawn, and animates the change between free and
 * drawn. Touches pass through it; its own onPlay answers only the accessibility action.
 */
import { memo, useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { C } from '@/ui/tokens';

interface LineProps {
  x: number;
  y: number;
  w: number;
  h: number;
  line: number;
  /** The colour of whoever drew it; null while it is free. */
  color: string | null;
  free: string;
  /** While a finger aims at it. */
  ghost: boolean;
  ghostColor: string;
  label: string;
  onPlay: (line: number) => void;
  /** Offered as a button, for whoever listens to the screen. */
  a11y: boolean;
}

export const Line = memo(function Line({ x, y, w, h, line, color, free, ghost, ghostColor, label, onPlay, a11y }: LineProps) {
  const owned = color !== null;
  // Starts at its end value, so a line that is already drawn when it mounts doesn't grow again.
  const drawn = useSharedValue(owned ? 1 : 0);
  useEffect(() => drawn.set(withTiming(owned ? 1 : 0, { duration: owned ? 110 : 90 })), [drawn, owned]);
  const flat = w > h;
  const growing = useAnimatedStyle(() => {
    // A free line shows at 55% of its length and 35% opacity, and both reach full as it is drawn.
    const length = 0.55 + 0.45 * drawn.get();
    return { opacity: 0.35 + 0.65 * drawn.get(), transform: [flat ? { scaleX: length } : { scaleY: length }] };
  });
  // The border grows outwards: 40 by 9 becomes 44 by 13, which leaves the coloured core at 40 by
  // 9.
  const ink = owned ? 2 : 0;
  const place = {
    position: 'absolute',
    left: x - ink,
    top: y - ink,
    width: w + 2 * ink,
    height: h + 2 * ink,
    borderRadius: Math.min(w, h) / 2 + ink,
    borderWidth: ink,
    borderColor: C.ink,
  } as const;
  return (
    <Animated.View
      accessible={a11y}
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={owned}
      accessibilityActions={a11y ? [{ name: 'activate' }] : undefined}
      onAccessibilityAction={() => onPlay(line)}
      style={[place, { pointerEvents: 'none', backgroundColor: color ?? (ghost ? ghostColor : free) }, growing, ghost && !owned && { opacity: 1 }]}
    />
  );
});
