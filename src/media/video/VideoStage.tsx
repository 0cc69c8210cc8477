/*
 * Plays one video full screen and lays its poster, spinner, controls and error notice over it. The
 * shared values enter, drag and chrome go through useStageMotion, which turns them into the styles
 * of the backdrop, picture and controls. Gestures run as worklets and hand haptics, React state
 * and player calls back through scheduleOnRN. A drag that closes the stage plays its animation
 * first and calls onClose when that has finished.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, View, useWindowDimensions } from 'react-native';
import {
  GestureDetector,
  useCompetingGestures,
  useExclusiveGestures,
  usePanGesture,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { VideoView } from '@/platform/video';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { outOfReach } from '@/ui/layers/outOfReach';
import { haptic, pressHaptic } from '@/ui/touch/haptic';
import { C } from '@/ui/tokens';
import { vc } from '../videoStyles';
import type { FullscreenVideoProps } from './FullscreenVideo';
import { SkipRipple } from './SkipRipple';
import { StageControls } from './StageControls';
import { useStageMotion } from './stageMotion';
import { useStagePlayer } from './useStagePlayer';
import { VideoError } from './VideoError';
import { VideoPoster } from './VideoPoster';

type VideoStageProps = Required<Pick<FullscreenVideoProps, 'startAt' | 'onClose' | 'label'>> &
  Pick<FullscreenVideoProps, 'footer'> & { uri: string };

const SKIP_SECONDS = 10;
const CONTROLS_MS = 3000;
const FADE = { duration: 200, ...knowsCalm };
const RIPPLE = { duration: 300, ...knowsCalm };
/**
 * The clamp ends the spring at its target, so a released picture doesn't swing past its resting
 * place.
 */
const RETURN = { damping: 30, stiffness: 300, mass: 1, overshootClamping: true, ...knowsCalm };
/**
 * Distance or speed alone is enough to close: a flick of 30 points does it when it is faster than
 * CLOSING_SPEED.
 */
const CLOSING_DRAG = 120;
const CLOSING_SPEED = 900;

export function VideoStage({ uri, startAt, onClose, footer, label }: VideoStageProps) {
  const window = useWindowDimensions();
  const calm = useCalm();
  const player = useStagePlayer(uri, startAt);
  const { posterOpacity } = player;

  const enter = useSharedValue(0);
  const drag = useSharedValue(0);
  const chrome = useSharedValue(1);
  const motion = useStageMotion({ enter, drag, chrome }, calm);
  useEffect(() => {
    enter.set(withTiming(1, FADE));
  }, [enter]);

  // Controls leave by themselves while the video plays; each use of them starts the wait anew.
  const [controls, setControls] = useState({ shown: true, uses: 0 });
  // Makes a new object even when the controls are already shown. That reruns the effect below,
  // which drops the old timer and starts a full wait.
  const keepControls = () => setControls(({ uses }) => ({ shown: true, uses: uses + 1 }));
  const { video } = player;
  // The listener from an earlier render may stay subscribed, because keepControls works from the
  // state passed to its updater and reads nothing from the render.
  useEffect(() => video.on('end', keepControls), [video]);
  const toggleControls = () => setControls(({ shown, uses }) => ({ shown: !shown, uses: uses + 1 }));
  // No timer is set while the video is paused, so the controls then stay until they are toggled.
  // Cleanup clears the timer on each change and on unmount.
  useEffect(() => {
    chrome.set(withTiming(controls.shown ? 1 : 0, FADE));
    if (!controls.shown || !player.playing) return;
    const timer = setTimeout(() => setControls(({ uses }) => ({ shown: false, uses })), CONTROLS_MS);
    return () => clearTimeout(timer);
  }, [chrome, controls, player.playing]);

  const ripple = useSharedValue(0);
  const [skipped, setSkipped] = useState(SKIP_SECONDS);
  const doubleTap = (x: number) => {
    // In a window 400 wide, a tap at 100 gives -10 and a tap at exactly 200 gives 10.
    const by = x < window.width / 2 ? -SKIP_SECONDS : SKIP_SECONDS;
    haptic.tick();
    setSkipped(by);
    player.skip(by);
    // Starts over from 0, so a double tap during a running ripple shows a whole new one.
    ripple.set(0);
    ripple.set(withSequence(withTiming(1, RIPPLE), withTiming(2, RIPPLE)));
  };

  // Lets the worklet below capture this one function instead of the haptic object.
  const tick = haptic.tick;
  // The pan begins after 14 points up or down; 30 points sideways before that make it fail.
  const throwAway = usePanGesture({
    testID: 'fullscreen-video',
    activeOffsetY: [-14, 14],
    failOffsetX: [-30, 30],
    onUpdate: ({ translationY }) => {
      'worklet';
      drag.set(translationY);
    },
    onDeactivate: ({ velocityY, canceled }) => {
      'worklet';
      const at = drag.get();
      // A cancelled pan springs back however far or fast it went.
      if (canceled || !(Math.abs(at) > CLOSING_DRAG || Math.abs(velocityY) > CLOSING_SPEED)) {
        drag.set(withSpring(0, RETURN));
        return;
      }
      scheduleOnRN(tick);
      // Leaves in the direction of the drag; the speed decides only when the offset is exactly 0.
      // With an offset of -150 and a height of 800 the target is -800.
      drag.set(withTiming(Math.sign(at || velocityY) * window.height, FADE));
      enter.set(
        withTiming(0, FADE, (gone) => {
          // An interrupted animation reports false here, and the stage then stays open.
          if (gone) scheduleOnRN(onClose);
        }),
      );
    },
  });
  const twice = useTapGesture({
    numberOfTaps: 2,
    maxDelay: 260,
    onActivate: ({ x }) => {
      'worklet';
      scheduleOnRN(doubleTap, x);
    },
  });
  const once = useTapGesture({
    maxDuration: 250,
    onActivate: () => {
      'worklet';
      scheduleOnRN(toggleControls);
    },
  });
  // A single tap waits until a double tap is ruled out, or the first tap of a skip would also
  // toggle the controls. Once the pan activates, it cancels both taps.
  const gesture = useCompetingGestures(throwAway, useExclusiveGestures(twice, once));

  // Read inside the worklet, so the poster can fade without rendering the stage again.
  const posterStyle = useAnimatedStyle(() => ({ opacity: posterOpacity.get() }));
  // The controls lie above the gesture area. While hidden they take no touches, so that a tap
  // reaches the gestures and can bring them back.
  return (
    <View accessibilityViewIsModal style={vc.cover}>
      <Animated.View style={[vc.cover, { backgroundColor: 'black' }, motion.backdrop]} />
      <GestureDetector gesture={gesture}>
        <Animated.View accessible accessibilityLabel={label} style={[vc.cover, motion.picture]}>
          <VideoView video={video} fit="contain" style={vc.cover} onFirstFrame={player.health.reveal} />
          <Animated.View style={[vc.cover, vc.untouched, posterStyle]}>
            <VideoPoster url={uri} />
          </Animated.View>
          {player.health.buffering && <ActivityIndicator size="large" color={C.white} style={[vc.cover, vc.untouched]} />}
        </Animated.View>
      </GestureDetector>
      <SkipRipple progress={ripple} seconds={skipped} calm={calm} />
      <Animated.View pointerEvents={controls.shown ? 'box-none' : 'none'} {...outOfReach(!controls.shown)} style={[vc.cover, motion.controls]}>
        <StageControls
          label={label}
          player={player}
          skipSeconds={SKIP_SECONDS}
          onUse={keepControls}
          onClose={() => pressHaptic(onClose, 'tick')}
          footer={footer}
        />
      </Animated.View>
      {player.health.failed && <VideoError onRetry={() => pressHaptic(player.health.retry)} />}
    </View>
  );
}
