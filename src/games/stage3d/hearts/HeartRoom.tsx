/*
 * Puts the built hearts into the scene and steps them on each frame. The build is kept until the
 * tier or the size changes, and its kit goes to useDisposal.
 */
import { useMemo } from 'react';
import { useDisposal, useSceneFrame } from '../runtime';
import { buildHearts } from './buildHearts';
import { type HeartRuntime, stepHearts } from './stepHearts';

export function HeartRoom({ rt, W, H }: { rt: HeartRuntime; W: number; H: number }) {
  const { spec } = rt;
  const build = useMemo(() => buildHearts(spec, W, H), [spec, W, H]);
  useDisposal(build.kit);
  useSceneFrame(rt, (state, dt) => {
    state.scene.background = build.background;
    stepHearts(rt, build, Date.now(), dt);
  });
  return <primitive object={build.root} />;
}
