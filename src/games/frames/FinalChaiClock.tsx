import { useEffect } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { useMiniSecondsLeft } from '../minigames/miniClock';

/** Pulls the world's own count of the seconds back into the one that the frame shows. */
export function FinalChaiClock<World extends { clk: number }>({ world }: { world: SharedValue<World | null> }) {
  const left = useMiniSecondsLeft();
  useEffect(() => {
    scheduleOnUI(() => {
      'worklet';
      const running = world.get();
      if (running) running.clk = Math.min(left, Math.max(left - 1, running.clk));
    });
  }, [left, world]);
  return null;
}
