/*
 * Draws the thin progress line of a video and turns a finger along it into seeks. The line's
 * length follows prog on the UI thread, while the gesture schedules seek and endScrub on the JS
 * thread. Each touch reports places with final false, and ends either with one final place or with
 * onEndScrub. The x passed on is in points and may lie outside the width, so the receiver has to
 * clamp it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { mediaTokens } from '@/ui/tokens';
import { scrubAccess } from '../video/scrubAccess';

interface ReelTrackProps {
  /** 0 to 1. */
  prog: SharedValue<number>;
  width: number;
  bottom: number;
  /** For a screen reader. */
  value: string;
  onSkip: (way: 1 | -1) => void;
  onSeek: (x: number, final: boolean) => void;
  /** The finger left without choosing a place. */
  onEndScrub: () => void;
}

/** Where the video stands; a finger along it chooses another place, one that goes up turns the page. */
export function ReelTrack({ prog, width, bottom, value, onSkip, onSeek, onEndScrub }: ReelTrackProps) {
  const [held, setHeld] = useState(false);
  // The line is thick from the first report until the final one.
  const seek = (x: number, final: boolean) => {
    setHeld(!final);
    onSeek(x, final);
  };
  const endScrub = () => {
    setHeld(false);
    onEndScrub();
  };
  // The slop makes the 22-point strip 50 points high to the finger. Four points sideways start the
  // scrub; sixteen up or down make it fail, which leaves the drag to the page.
  const scrub = usePanGesture({
    testID: 'reel-scrub',
    activeOffsetX: [-4, 4],
    failOffsetY: [-16, 16],
    hitSlop: { top: 18, bottom: 10 },
    // Comes at touch down, before the pan activates, so the line thickens and the place shows
    // without any movement.
    onBegin: ({ x }) => {
      'worklet';
      scheduleOnRN(seek, x, false);
    },
    onUpdate: ({ x }) => {
      'worklet';
      scheduleOnRN(seek, x, false);
    },
    // Also runs for a touch that never became a pan, so the state set at touch down doesn't get
    // stuck.
    onFinalize: ({ x, canceled }) => {
      'worklet';
      if (canceled) scheduleOnRN(endScrub);
      else scheduleOnRN(seek, x, true);
    },
  });
  // A progress of 0.25 gives a width of 25%.
  const played = useAnimatedStyle(() => ({ width: `${prog.get() * 100}%` }));
  return (
    <GestureDetector gesture={scrub}>
      <View {...scrubAccess(value, onSkip)} style={[styles.strip, { width, bottom }]}>
        <View style={[styles.track, held && styles.held]}>
          <Animated.View style={[styles.played, played]} />
        </View>
      </View>
    </GestureDetector>
  );
}

/**
 * The line is aligned to the strip's lower edge, so on hold it grows upwards from 2.5 to 5.
 */
const styles = StyleSheet.create({
  strip: { position: 'absolute', left: 0, height: 22, justifyContent: 'flex-end' },
  track: { height: 2.5, backgroundColor: 'rgba(255,255,255,0.28)' },
  held: { height: 5 },
  played: { height: '100%', backgroundColor: mediaTokens.fg },
});
