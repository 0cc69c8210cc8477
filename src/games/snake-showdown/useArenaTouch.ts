/*
 * Turns touches on the arena into the state of the stick and calls to boost. The first finger down
 * owns the steering until it lifts or is cancelled, and others are ignored. The handlers are
 * worklets that write straight into the shared scene and input, so no render is needed; only
 * boosting is sent over to the React Native thread.
 */
import { useMemo } from 'react';
import { type ManualGestureConfig, useManualGesture } from 'react-native-gesture-handler';
import type { SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { ArenaInput } from './arenaInput';
import type { ArenaScene } from './drawFrame';
import { stickMove } from './steering';

const TAP_MS = 220;
const TAP_SLIP = 24;
const AGAIN_MS = 300;
const AGAIN_SLIP = 70;

/** One finger anywhere on the arena steers. A quick tap and a touch that stays boost as well. */
export function useArenaTouch(scene: SharedValue<ArenaScene>, input: SharedValue<ArenaInput>, boost: (on: boolean) => void) {
  'use no memo';
  const config = useMemo((): ManualGestureConfig => {
    const lift = (x: number, y: number) => {
      'worklet';
      const io = input.get();
      const now = Date.now();
      scene.get().joy.on = 0;
      io.finger = -1;
      const quick = now - io.downAt < TAP_MS && Math.abs(x - io.downX) < TAP_SLIP && Math.abs(y - io.downY) < TAP_SLIP;
      // 0 means that no tap is waiting. A touch that boosted leaves 0 as well, so it can't be the
      // first tap of another boost.
      io.upAt = quick && io.tapBoost === 0 ? now : 0;
      io.upX = x;
      io.upY = y;
      if (io.tapBoost === 0) return;
      io.tapBoost = 0;
      scheduleOnRN(boost, false);
    };
    return {
      testID: 'snake-arena',
      onTouchesDown: ({ changedTouches: [touch] }) => {
        'worklet';
        const io = input.get();
        if (!touch || io.finger >= 0 || io.ctl === 0) return;
        const { x, y, id } = touch;
        const now = Date.now();
        io.finger = id;
        // A touch within 300 ms and 70 points of the last tap's end boosts until it lifts.
        if (io.dbl === 1 && now - io.upAt < AGAIN_MS && Math.abs(x - io.upX) < AGAIN_SLIP && Math.abs(y - io.upY) < AGAIN_SLIP) {
          io.tapBoost = 1;
          scheduleOnRN(boost, true);
        }
        io.downAt = now;
        io.downX = x;
        io.downY = y;
        const stick = scene.get().joy;
        stick.on = 1;
        // Taken once here, so a changed setting counts from the next touch on.
        stick.scheme = io.stick;
        stick.x = x;
        stick.y = y;
        stick.dx = 0;
        stick.dy = 0;
      },
      onTouchesMove: ({ allTouches }) => {
        'worklet';
        const io = input.get();
        const stick = scene.get().joy;
        for (const { id, x, y } of allTouches) {
          if (id !== io.finger || stick.on === 0) continue;
          if (stick.scheme === 1) stickMove(stick, x, y);
          else {
            stick.x = x;
            stick.y = y;
          }
        }
      },
      onTouchesUp: ({ changedTouches }) => {
        'worklet';
        for (const { id, x, y } of changedTouches) if (id === input.get().finger) lift(x, y);
      },
      onTouchesCancel: () => {
        'worklet';
        // A place far outside the arena, so that a cancelled touch never passes as a quick tap.
        if (input.get().finger >= 0) lift(-1000, -1000);
      },
    };
  }, [scene, input, boost]);
  return useManualGesture(config);
}
