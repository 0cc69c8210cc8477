import type { RootState } from '@react-three/fiber';
import { useFrame } from '@react-three/fiber';
import { useEffect, useMemo, useRef } from 'react';
import { useLatest } from '@/motion/useLatest';
import type { DisposalKit } from './kit/disposal';
import { HEALTH_EVERY, isHopeless, type PerfWatch, makePerfWatch, perfStep } from './quality';
import type { SceneCallbacks } from './scene3d.types';
import { errorReason } from './sceneLoader';

/** What a scene, its canvas and the health check know of one another. */
export interface RenderRuntime<Feed, Spec> extends SceneCallbacks {
  feed: Feed;
  spec: Spec;
  /** Seconds of frames. */
  clock: number;
  frame: number;
  perf: PerfWatch;
  ready: boolean;
}

export const makeRuntime = <Feed, Spec>(feed: Feed, spec: Spec, callbacks: SceneCallbacks): RenderRuntime<Feed, Spec> => ({
  feed,
  spec,
  clock: 0,
  frame: 0,
  perf: makePerfWatch(),
  ready: false,
  onFail: callbacks.onFail,
  onSlow: callbacks.onSlow,
  onReady: callbacks.onReady,
});

/** The latest callbacks behind lasting ones; only the first failure gets through. */
export function useSceneCallbacks(callbacks: SceneCallbacks): SceneCallbacks {
  const latest = useLatest(callbacks);
  const failed = useRef(false);
  return useMemo(
    () => ({
      onFail(reason) {
        if (failed.current) return;
        failed.current = true;
        latest.current.onFail(reason);
      },
      onSlow: (hopeless) => latest.current.onSlow(hopeless),
      onReady: () => latest.current.onReady(),
    }),
    [latest],
  );
}

export const clampDt = (dt: number): number => (dt > 0.1 || !(dt > 0) ? 1 / 60 : dt);

type Frame = Pick<RootState, 'gl'>;

/** The end of every frame: reports the first one, slow ones and a lost GPU context. */
export function stepHealth(rt: RenderRuntime<unknown, unknown>, state: Frame, dt: number): void {
  if (!rt.ready) {
    rt.ready = true;
    rt.onReady();
  }
  if (perfStep(rt.perf, dt)) rt.onSlow(isHopeless(rt.perf));
  if (rt.frame % HEALTH_EVERY === 0) {
    const context = state.gl.getContext() as WebGLRenderingContext | null;
    // A phone's context has no such question.
    if (!context || context.isContextLost?.()) rt.onFail('context-lost');
  }
}

/** Runs a scene's step on every frame, with seconds that never jump; what it throws ends the scene, not the game. */
export function useSceneFrame<Rt extends RenderRuntime<unknown, unknown>>(
  rt: Rt,
  step: (state: RootState, dt: number) => void,
): void {
  const broken = useRef(false);
  useFrame((state, raw) => {
    if (broken.current) return;
    try {
      const dt = clampDt(raw);
      advance(rt, dt);
      step(state, dt);
      stepHealth(rt, state, raw);
    } catch (error) {
      broken.current = true;
      rt.onFail(errorReason(error));
    }
  });
}

function advance(rt: RenderRuntime<unknown, unknown>, dt: number): void {
  rt.frame++;
  rt.clock += dt;
}

/** Frees what a scene was built of when it is built anew or gone. */
export function useDisposal(kit: DisposalKit): void {
  useEffect(() => () => kit.dispose(), [kit]);
}
