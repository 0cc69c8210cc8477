/*
 * Holds the animated values behind the viewer's coming and going, and the styles made from them.
 * Growing runs `mp` from 0 to 1 with the stage hidden, and shows the stage on arrival. Flying back
 * hides the stage and runs `mp` to 0; sliding down moves `dismiss` to the full height. Both ways
 * out leave the route once their animation has finished.
 */
import { useEffect, useState } from 'react';
import { Easing, Extrapolation, interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { leaveViewer } from './viewerErrors';

const FADE = { duration: 200, ...knowsCalm };
const MORPH = { duration: 260, easing: Easing.out(Easing.cubic), ...knowsCalm };
const BACK = { duration: 240, easing: Easing.inOut(Easing.cubic), ...knowsCalm };
const SLIDE = { duration: 200, ...knowsCalm };

/** How the viewer comes and goes. With `morphs` it grows out of the feed; without, it fades in and slides down. */
export function useStage(height: number, morphs: boolean) {
  const calm = useCalm();
  // Decided once: a phone that is turned, or calmed, in between doesn't start it anew.
  const [grew] = useState(morphs && !calm);
  const enter = useSharedValue(0);
  const dismiss = useSharedValue(0);
  const stageVis = useSharedValue(grew ? 0 : 1);
  const mp = useSharedValue(grew ? 0 : 1);
  const backDy = useSharedValue(0);

  useEffect(() => {
    enter.set(withTiming(1, FADE));
    if (!grew) return;
    mp.set(
      withTiming(1, MORPH, (arrived) => {
        'worklet';
        // False when another animation took over, such as flying back halfway through; the stage
        // then stays hidden.
        if (arrived) stageVis.set(1);
      }),
    );
  }, [enter, mp, stageVis, grew]);

  const flyBack = () => {
    // Keeps how far the page was pulled on release, so that the flight can start from there.
    backDy.set(dismiss.get());
    stageVis.set(0);
    enter.set(withTiming(0, BACK));
    mp.set(
      withTiming(0, BACK, (gone) => {
        'worklet';
        // An interrupted flight doesn't leave.
        if (gone) scheduleOnRN(leaveViewer);
      }),
    );
  };
  const slideDown = () => {
    'worklet';
    dismiss.set(
      withTiming(height, SLIDE, (gone) => {
        'worklet';
        if (gone) scheduleOnRN(leaveViewer);
      }),
    );
  };

  // At a height of 800 the backdrop is half gone at a pull of 240 and fully at 480.
  const backdrop = useAnimatedStyle(() => ({
    opacity: enter.get() * interpolate(dismiss.get(), [0, 0.6 * height], [1, 0], Extrapolation.CLAMP),
  }));
  const stage = useAnimatedStyle(() => {
    const pulled = dismiss.get();
    // The calm setting drops the growth on entering, but not the shrinking under a pull.
    const grown = calm ? 1 : interpolate(enter.get(), [0, 1], [0.94, 1]);
    return {
      opacity: (stageVis.get() > 0 ? 1 : 0) * (grew ? 1 : enter.get()),
      borderRadius: interpolate(pulled, [0, 80], [0, 24], Extrapolation.CLAMP),
      transform: [{ translateY: pulled }, { scale: grown * interpolate(pulled, [0, height], [1, 0.82], Extrapolation.CLAMP) }],
    };
  });
  // Gone after 60 points, well before the stage has left.
  const topBar = useAnimatedStyle(() => ({
    opacity: enter.get() * interpolate(dismiss.get(), [0, 60], [1, 0], Extrapolation.CLAMP),
  }));
  return { grew, dismiss, flyBack, slideDown, morph: { mp, backDy, stageVis }, styles: { backdrop, stage, topBar } };
}
