import { useEffect, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { store } from '../minigames/progress';
import { useScene3D } from '../stage3d/useScene3D';
import type { FoodWorld } from './foodWorld';
import { applySnap, makeFoodFeed, packScene } from './street3d/foodFeed';
import type { Street3DProps } from './street3d/Street3D';
import { CATCH_3D_ENABLED, VIEW3D_KEY, memory, sceneLoader } from './street3d/streetScene';

/** Whether the player wants the street in depth; who never said so does. */
export const wants3d = (): boolean => store.get(VIEW3D_KEY) !== '0';

/** The street in depth, where the player wants it and the phone can. */
export function useStreet3D() {
  const calm = useCalm();
  const [userOn] = useState(wants3d);
  const [feed] = useState(makeFoodFeed);
  const { Scene, tier, use3d, overlay, active, onFail, onSlow, onReady } = useScene3D({ enabled: CATCH_3D_ENABLED, userOn, calm, loader: sceneLoader, memory });
  const shown = useSharedValue(use3d);
  const frames = useSharedValue(0);
  useEffect(() => shown.set(use3d), [shown, use3d]);

  const receive = (pack: number[]) => applySnap(feed, pack, Date.now());
  /** Every other frame is enough, but what happens is told at once. */
  const follow = (world: FoodWorld) => {
    'worklet';
    if (!shown.get()) return;
    const frame = frames.get() + 1;
    frames.set(frame);
    if (world.evN > 0 || frame % 2 === 0) scheduleOnRN(receive, packScene(world));
  };
  const draw = (place: Pick<Street3DProps, 'W' | 'H' | 'hY' | 'bY' | 'laneW' | 'runner'>, running: boolean) =>
    Scene && tier !== 'off' ? <Scene {...place} {...{ feed, tier, calm, onFail, onSlow, onReady }} active={active && running} /> : null;

  return { over3d: overlay, follow, draw };
}
