/*
 * Shows a drawing of unknown size on a tilted disc. The drawing is first laid out unseen and
 * measured, then scaled to the disc, and after that the whole sticker fades in.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';

/** How much a drawing grows or shrinks to fill its sticker. */
export const stickerScale = (sticker: number, drawing: number): number => Math.min(1.4, (0.78 * sticker) / drawing);

interface ArtStickerProps {
  size: number;
  accent: string;
  children: ReactNode;
}

const fading = { duration: 240, easing: Easing.out(Easing.cubic) };

/** The game's own mark, stuck on beside the mascot. */
export function ArtSticker({ size, accent, children }: ArtStickerProps) {
  const calm = useCalm();
  // The longer side of the drawing, 0 until it has been measured. stickerScale divides by it, so
  // it is called once this is above 0.
  const [drawing, setDrawing] = useState(0);
  const drawn = drawing > 0;
  const opacity = useSharedValue(0);
  useEffect(() => {
    // An empty disc would look like a hole.
    if (drawn) opacity.set(calm ? 1 : withDelay(200, withTiming(1, fading)));
  }, [drawn, calm, opacity]);
  // The disc is in the layout from the start but transparent, which lets the drawing be measured
  // before anything shows.
  const appearing = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const largest = Math.max(layout.width, layout.height);
    // Layout sizes leave out transforms, so scaling the drawing doesn't change what is measured.
    // Differences of up to 1 are ignored to spare renders.
    if (Math.abs(largest - drawing) > 1) setDrawing(largest);
  };
  // The negative right lets 18% of the sticker stick out past its parent's edge. On a sticker of
  // 100, a drawing of 60 is scaled by 78 / 60 = 1.3, and one of 50 stops at 1.4.
  const place = { right: -0.18 * size, bottom: 0.02 * size, width: size, height: size, borderRadius: size / 2 };
  return (
    <Animated.View aria-hidden style={[styles.disc, place, { borderColor: accent }, appearing]}>
      <View onLayout={measure} style={drawn ? { transform: [{ scale: stickerScale(size, drawing) }] } : styles.unseen}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 2,
    borderBottomWidth: 4,
    backgroundColor: '#14201C',
    transform: [{ rotate: '8deg' }],
  },
  unseen: { opacity: 0 },
});
