import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDrawerInSight } from '@/nav/drawer';
import { CALL } from '../chrome/callColors';
import { snapCorner } from '../rules/snapCorner';
import { PIP_MARGIN, useFloating } from './useFloating';

interface MiniWindowProps {
  w: number;
  h: number;
  label: string;
  /** It begins within the strip at the top, and may rest there. */
  inStrip?: boolean;
  onTap: () => void;
  children: ReactNode;
}

const ABOVE = 40;
const IN_STRIP = 2;
const BELOW = 90;
/** A fling counts for where it would lead in this many seconds. */
const FLING_X_S = 0.08;
const FLING_Y_S = 0.05;
const arriving = FadeIn.duration(180);

/** A call that goes on in a corner of the app. It rests at either side, at any height. */
export function MiniWindow({ w, h, label, inStrip = false, onTap, children }: MiniWindowProps) {
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [top, bottom] = [insets.top + (inStrip ? IN_STRIP : ABOVE), insets.bottom + BELOW];
  const { gesture, press, moving, tapped, settleNow } = useFloating({
    x: width - w - PIP_MARGIN,
    y: inStrip ? top : top + 60,
    settle: ({ x, y, vx, vy }) => {
      'worklet';
      const side = snapCorner({ x: x + vx * FLING_X_S, y, w, h }, { width, height, margin: PIP_MARGIN, top, bottom });
      return { x: side.x, y: Math.min(height - h - bottom, Math.max(top, y + vy * FLING_Y_S)) };
    },
    onTap,
  });
  const covered = useDrawerInSight();
  const settle = useEffectEvent(settleNow);
  useEffect(() => settle(), [width, height, w, h, top, bottom]);
  return (
    // In the style a browser loses it once the window has faded in, and nothing around it can be touched.
    <Animated.View pointerEvents="box-none" entering={arriving} style={StyleSheet.absoluteFill}>
      <GestureDetector gesture={gesture}>
        <Animated.View style={[styles.window, { width: w, height: h, borderRadius: Math.min(22, h / 2) }, covered && styles.away, moving]}>
          <Pressable accessible={false} tabIndex={-1} {...press} style={StyleSheet.absoluteFill}>
            {/* Beside the content, which may have buttons of its own. */}
            <View accessible role="button" aria-label={label} onAccessibilityTap={tapped} style={StyleSheet.absoluteFill} />
            {children}
          </Pressable>
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { position: 'absolute', top: 0, left: 0, backgroundColor: CALL.base, overflow: 'hidden', boxShadow: '0 6px 18px rgba(0,0,0,0.35)' },
  away: { display: 'none' },
});
