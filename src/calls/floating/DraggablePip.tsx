/*
 * Draws a floating tile that follows the finger and comes to rest where snapCorner puts it. The
 * tile supplies its size and the free room, while useFloating holds the position and returns the
 * gesture, the press handlers and the animated style. A tap reaches onTap through the inner
 * Pressable, or through the accessibility action on the outer view.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CALL } from '../chrome/callColors';
import { snapCorner } from '../rules/snapCorner';
import { PIP_MARGIN, useFloating } from './useFloating';

export const PIP_W = 104;
export const PIP_H = 150;
/** The space of the strip above and of the buttons below stays free. */
const ABOVE = 84;
const BELOW = 140;

/** The small picture of a video call: it can be dragged into any corner, and a tap swaps it with the large one. */
export function DraggablePip({ children, onTap }: { children: ReactNode; onTap: () => void }) {
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const room = { width, height, margin: PIP_MARGIN, top: insets.top + ABOVE, bottom: insets.bottom + BELOW };
  // It starts at the right edge, one margin below the free room's top: on a screen 360 wide, x is
  // 360 - 104 - 14 = 242.
  const { gesture, press, moving, tapped } = useFloating({
    x: width - PIP_W - PIP_MARGIN,
    y: room.top + PIP_MARGIN,
    // The speed of the release is left out here, so only the place where the finger lets go
    // counts.
    settle: ({ x, y }) => {
      'worklet';
      return snapCorner({ x, y, w: PIP_W, h: PIP_H }, room);
    },
    onTap,
  });
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View
        accessible
        role="button"
        aria-label="Video preview. Tap to swap, drag to move."
        onAccessibilityTap={tapped}
        style={[styles.tile, moving]}
      >
        <Pressable accessible={false} tabIndex={-1} {...press} style={StyleSheet.absoluteFill}>
          {children}
        </Pressable>
      </Animated.View>
    </GestureDetector>
  );
}

/**
 * Top and left stay 0 because the translation in `moving` counts from the screen's corner.
 */
const styles = StyleSheet.create({
  tile: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: PIP_W,
    height: PIP_H,
    borderRadius: 18,
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.3)',
    backgroundColor: CALL.base,
    overflow: 'hidden',
  },
});
