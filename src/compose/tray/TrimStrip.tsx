/*
 * Lets the two ends of a clip be dragged over a row of the video's frames. The window lives in two
 * shared values owned by the parent: the handles write them during a drag, and the shades, the
 * outline and the handles follow through animated styles without a React render. `commit` passes
 * the window to React when a drag ends or after an accessibility step, and it comes back as
 * `settled`. Times become places by `time / dur * trackW`, so `dur` must be above zero.
 */
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { moveTrim, TRIM_MAX_MS, TRIM_MIN_MS, type TrimWindow } from '@/media/video/clipRules';
import { fmtTime } from '@/media/mediaLabels';
import { scrubAccess } from '@/media/video/scrubAccess';
import { Image } from '@/platform/image';
import { mediaTokens } from '@/ui/tokens';
import { withTouchAction } from '@/ui/touch/touchAction';

/**
 * Also the inset of the frames on both sides, so a handle lies beside the part it bounds and does
 * not cover it.
 */
const HANDLE = 18;
const HEIGHT = 56;
const STEP_MS = 1000;

interface TrimStripProps {
  startMs: SharedValue<number>;
  endMs: SharedValue<number>;
  dur: number;
  frames: readonly string[];
  /** The window that was last settled, for those who listen. */
  settled: TrimWindow;
  /**
   * Takes milliseconds, possibly with fractions, and runs on the React side.
   */
  commit: (startMs: number, endMs: number) => void;
}

/** The video's frames between two handles; what they leave out is shaded. */
export function TrimStrip({ startMs, endMs, dur, frames, settled, commit }: TrimStripProps) {
  // Width of the frames alone: a strip 376 wide leaves 340 between the handles. It starts at 1 and
  // is kept from falling below, because a drag divides by it.
  const trackW = useSharedValue(1);
  const [start, end] = [startMs, endMs];
  // With `dur` 60000, a track of 340 and a start at 15000, this shade is 18 + 85 = 103 wide. The
  // start handle sits at 85 and also ends at 103, so the shade runs under it and no gap shows.
  const left = useAnimatedStyle(() => ({ width: HANDLE + (start.get() / dur) * trackW.get() }));
  const right = useAnimatedStyle(() => ({ left: HANDLE + (end.get() / dur) * trackW.get() }));
  const outline = useAnimatedStyle(() => ({
    left: HANDLE + (start.get() / dur) * trackW.get(),
    width: ((end.get() - start.get()) / dur) * trackW.get(),
  }));
  const handle = { startMs, endMs, dur, trackW, settled, commit };
  // Order matters here: the handles come last and lie on top, while the shades and the outline let
  // touches through.
  return (
    <View style={styles.strip} onLayout={({ nativeEvent }) => trackW.set(Math.max(1, nativeEvent.layout.width - 2 * HANDLE))}>
      <View style={styles.frames}>
        {frames.map((frame) => (
          <Image key={frame} source={frame} contentFit="cover" style={styles.frame} />
        ))}
      </View>
      <Animated.View style={[styles.shade, styles.left, left]} />
      <Animated.View style={[styles.shade, styles.right, right]} />
      <Animated.View style={[styles.outline, outline]} />
      <Handle side="start" {...handle} />
      <Handle side="end" {...handle} />
    </View>
  );
}

interface HandleProps extends Omit<TrimStripProps, 'frames'> {
  side: 'start' | 'end';
  trackW: SharedValue<number>;
}

function Handle({ side, startMs, endMs, dur, trackW, settled, commit }: HandleProps) {
  const isStart = side === 'start';
  // The handle's time when the drag began. Translation is counted from that moment, so adding it
  // to the already moved value would count the way twice.
  const from = useSharedValue(0);
  const moved = isStart ? startMs : endMs;

  // Moves this side to `toMs` as far as `moveTrim` allows and returns the resulting window. It is
  // a worklet because the gesture calls it on the UI thread, while `step` calls it from React's.
  const place = (toMs: number) => {
    'worklet';
    const next = moveTrim({ startMs: startMs.get(), endMs: endMs.get() }, side, toMs, dur, TRIM_MAX_MS, TRIM_MIN_MS);
    moved.set(isStart ? next.startMs : next.endMs);
    return next;
  };
  // A distance of 0 lets the handle react to the first movement. `pan-y` is the CSS touch action
  // that leaves vertical panning to the browser and sideways moves to the gesture.
  const drag = usePanGesture(
    withTouchAction('pan-y', {
      testID: `trim-${side}`,
      minDistance: 0,
      hitSlop: { horizontal: 16, vertical: 12 },
      onActivate: () => {
        'worklet';
        from.set(moved.get());
      },
      onUpdate: ({ translationX }) => {
        'worklet';
        // On a track of 340 for 60000 ms, moving by 34 shifts the time by 6000 ms.
        place(from.get() + (translationX * dur) / trackW.get());
      },
      onDeactivate: () => {
        'worklet';
        // `commit` is a plain React function, so a worklet has to schedule it and cannot call it
        // directly.
        scheduleOnRN(commit, startMs.get(), endMs.get());
      },
    }),
  );
  // The start handle ends at its time and the end handle begins at its own, hence the offset for
  // one side only.
  const position = useAnimatedStyle(() => ({ left: (isStart ? 0 : HANDLE) + (moved.get() / dur) * trackW.get() }));

  // No drag ends here to settle the window, so each step of one second commits by itself.
  const step = (way: 1 | -1) => {
    // On a phone the values themselves still tell the old place here.
    const next = place(moved.get() + way * STEP_MS);
    commit(next.startMs, next.endMs);
  };
  // Read from `settled`, as changes of the shared values do not render this component; the spoken
  // time is thus the committed one.
  const at = fmtTime((isStart ? settled.startMs : settled.endMs) / 1000);
  return (
    <GestureDetector gesture={drag}>
      <Animated.View
        {...scrubAccess(at, step, isStart ? 'Start of the clip' : 'End of the clip')}
        style={[styles.handle, isStart ? styles.startHandle : styles.endHandle, position]}
      >
        <View style={styles.grip} />
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  strip: { height: HEIGHT },
  frames: {
    position: 'absolute',
    left: HANDLE,
    right: HANDLE,
    top: 4,
    bottom: 4,
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: 6,
    backgroundColor: mediaTokens.surface,
  },
  frame: { flex: 1 },
  shade: { position: 'absolute', top: 0, bottom: 0, backgroundColor: 'rgba(0,0,0,0.6)', pointerEvents: 'none' },
  left: { left: 0 },
  right: { right: 0 },
  outline: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    borderTopWidth: 3,
    borderBottomWidth: 3,
    borderColor: mediaTokens.accent,
    pointerEvents: 'none',
  },
  handle: {
    position: 'absolute',
    top: 0,
    width: HANDLE,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: mediaTokens.accent,
  },
  startHandle: { borderTopLeftRadius: 10, borderBottomLeftRadius: 10 },
  endHandle: { borderTopRightRadius: 10, borderBottomRightRadius: 10 },
  grip: { width: 3, height: 18, borderRadius: 2, backgroundColor: mediaTokens.onAccent },
});
