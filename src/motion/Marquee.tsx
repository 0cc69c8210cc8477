/*
 * Runs a row of content past without end by laying copies of it side by side and shifting them by
 * less than one copy's length. A frame callback adds to x, the distance run, at a velocity that
 * keeps returning to speed; the drag gesture writes the same two values while held stops the
 * callback. The animated style folds x back into one length, so x itself may grow or turn
 * negative. In calm mode a plain scroll view takes its place.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector, type PanGestureConfig, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { withTouchAction } from '@/ui/touch/touchAction';
import { buzz } from './fx';
import { useLoopGate } from './useLoopGate';

interface MarqueeProps {
  children?: ReactNode;
  /** Pixels a second. */
  speed?: number;
  direction?: 'left' | 'right';
  /**
   * Also added behind each copy, so the seam between two copies looks like any other gap, and the
   * measured length includes it.
   */
  gap?: number;
  /** Softens both edges with this colour. */
  fadeColor?: string;
  fadeWidth?: number;
  /** It can be held, dragged and flung. */
  draggable?: boolean;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

const FASTEST = 2400;
/** How fast it comes back to its own speed, a second. */
const RETURN = 2.4;
/**
 * In seconds. After a stall the row moves on by at most this much time, 1.8 pixels at a speed of
 * 36, instead of leaping ahead.
 */
const LONGEST_FRAME = 0.05;

const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };

/** The same colour, see-through: "transparent" alone would turn grey on its way there. */
function clearOf(color: string): string {
  // Only six hex digits are taken apart: #FF8000 becomes rgba(255,128,0,0). Other notations match
  // nothing and fall back to transparent.
  const [, ...channels] = /^#(..)(..)(..)$/.exec(/^#[\da-f]{6}$/i.test(color) ? color : '') ?? [];
  return channels.length > 0 ? `rgba(${channels.map((hex) => Number.parseInt(hex, 16)).join(',')},0)` : 'transparent';
}

/** A row that runs past without end; in calm mode it is scrolled by hand. */
export function Marquee(props: MarqueeProps) {
  // Two components, since only the running row needs the frame callback and the gesture. A switch
  // of calm mode mounts the other one afresh, at its start.
  return useCalm() ? <StillRow {...props} /> : <RunningRow {...props} />;
}

/**
 * Only a labelled row is one element for screen readers; without a label its children stay
 * reachable one by one.
 */
const named = (label?: string) => ({ accessible: label !== undefined, accessibilityLabel: label });

function StillRow({ children, gap = 10, accessibilityLabel, style }: MarqueeProps) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      accessibilityLabel={accessibilityLabel}
      style={style}
      contentContainerStyle={[styles.copy, { gap, paddingHorizontal: gap }]}
    >
      {children}
    </ScrollView>
  );
}

function RunningRow({
  children,
  speed = 36,
  direction = 'left',
  gap = 10,
  fadeColor,
  fadeWidth = 28,
  draggable = true,
  accessibilityLabel,
  style,
}: MarqueeProps) {
  const gate = useLoopGate();
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  // Enough copies to fill the room plus one for the part that has run out: a room of 400 and a
  // length of 150 need 3 + 1. Until both are measured a single copy is there to be measured.
  const copies = room > 0 && length > 0 ? Math.max(2, Math.ceil(room / length) + 1) : 1;
  const way = direction === 'left' ? 1 : -1;

  // Distance run in the row's own direction, so it grows for left and right alike; way turns it
  // into a side of the screen.
  const x = useSharedValue(0);
  const velocity = useSharedValue(speed);
  const held = useSharedValue(false);
  const grab = useSharedValue(0);

  const frames = useFrameCallback(({ timeSincePreviousFrame }) => {
    if (held.get()) return;
    const dt = Math.min(LONGEST_FRAME, (timeSincePreviousFrame ?? 16) / 1000);
    // Closes a share of the gap to speed in each frame, about 4 percent at 16 ms, so a fling dies
    // down smoothly. The cap at 1 rules out overshooting.
    const v = velocity.get() + (speed - velocity.get()) * Math.min(1, RETURN * dt);
    const next = x.get() + v * dt;
    velocity.set(v);
    // Folding at a thousand lengths keeps the number small. The jump cannot be seen, as the
    // remainder puts the row in the same place.
    x.set(Math.abs(next) > 1000 * length ? next % length : next);
  }, false);
  // Waits for a length, because a remainder by 0 would turn x into NaN, and it would stay that.
  const runs = gate && length > 0;
  useEffect(() => frames.setActive(runs), [frames, runs]);

  const config: PanGestureConfig = {
    enabled: draggable,
    activeOffsetX: [-8, 8],
    failOffsetY: [-12, 12],
    // The row stops at the first touch, before it is clear whether a drag will follow.
    onBegin: () => {
      'worklet';
      held.set(true);
    },
    onActivate: () => {
      'worklet';
      grab.set(x.get());
      scheduleOnRN(buzz, 'tick');
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      // Counted from where the drag was recognised. In a row that runs left, pulling 30 to the
      // right takes 30 off x, and the row follows the finger.
      x.set(grab.get() - translationX * way);
    },
    onDeactivate: ({ canceled, velocityX }) => {
      'worklet';
      // A fling against the direction gives a negative velocity: the row runs backwards, slows
      // down and turns round by itself. A cancelled drag leaves the velocity as it was.
      if (!canceled) velocity.set(Math.min(FASTEST, Math.max(-FASTEST, -velocityX * way)));
    },
    // Comes after a failed gesture too, such as a vertical swipe. Releasing held only on a
    // finished drag would leave the row standing after those.
    onFinalize: () => {
      'worklet';
      held.set(false);
    },
  };
  const drag = usePanGesture(withTouchAction('pan-y', config));

  const running = useAnimatedStyle(() => {
    if (length <= 0) return { transform: [{ translateX: 0 }] };
    // The remainder keeps the sign of x, hence the second step: -30 with a length of 100 becomes
    // 70. A row to the left is then shifted by -70, one to the right by -30, so the shift is not
    // above 0 and no hole opens at the left edge.
    const at = ((x.get() % length) + length) % length;
    return { transform: [{ translateX: way === 1 ? -at : at - length }] };
  });
  const clear = fadeColor === undefined ? undefined : clearOf(fadeColor);
  return (
    <View
      {...named(accessibilityLabel)}
      onLayout={({ nativeEvent }) => setRoom(Math.round(nativeEvent.layout.width))}
      style={[styles.clip, style]}
    >
      <GestureDetector gesture={drag}>
        <Animated.View style={[styles.track, running]}>
          {Array.from({ length: copies }, (_, i) => (
            <View
              key={i}
              aria-hidden={i > 0}
              onLayout={i === 0 ? ({ nativeEvent }) => setLength(nativeEvent.layout.width) : undefined}
              style={[styles.copy, { gap, paddingRight: gap }]}
            >
              {children}
            </View>
          ))}
        </Animated.View>
      </GestureDetector>
      {fadeColor !== undefined && clear !== undefined && (
        <>
          <LinearGradient colors={[fadeColor, clear]} start={LEFT} end={RIGHT} style={[styles.fade, { left: 0, width: fadeWidth }]} />
          <LinearGradient colors={[clear, fadeColor]} start={LEFT} end={RIGHT} style={[styles.fade, { right: 0, width: fadeWidth }]} />
        </>
      )}
    </View>
  );
}

/**
 * Copies must not shrink: squeezed into the room they would report too short a length.
 */
const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  track: { flexDirection: 'row', alignSelf: 'flex-start' },
  copy: { flexDirection: 'row', alignItems: 'center', flexShrink: 0 },
  fade: { position: 'absolute', top: 0, bottom: 0, pointerEvents: 'none' },
});
