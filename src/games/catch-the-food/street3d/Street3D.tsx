/*
 * Mounts the 3D street in a GL host. Street3D turns the tier into a spec and keeps one runtime for
 * as long as the feed, sizes, calm setting and callbacks stay the same. Street builds the scene
 * from that runtime and steps it on each frame.
 */
import { useMemo } from 'react';
import { type CameraRecord, GlHost } from '@/games/stage3d/GlHost';
import { useDisposal, useSceneCallbacks, useSceneFrame } from '@/games/stage3d/runtime';
import type { Scene3DProps } from '@/games/stage3d/scene3d.types';
import type { Skater } from '../skater';
import { buildStreet } from './buildStreet';
import type { FoodFeed } from './foodFeed';
import { type FlatStreet, type StreetRuntime, makeRt, stepStreet } from './stepStreet';
import { FAR, FOV, NEAR } from './streetPath';
import { SPECS } from './streetSpecs';

export interface Street3DProps extends Scene3DProps<FoodFeed>, FlatStreet {
  runner: Skater;
}

const CAMERA: CameraRecord = { fov: FOV, near: NEAR, far: FAR, position: [0, 3, 6] };

function Street({ rt, runner }: { rt: StreetRuntime; runner: Skater }) {
  const { spec, cam, layout } = rt;
  const { W, H } = layout;
  // Depends on single values and not on `rt`, so a new runtime with the same spec, size and depth
  // keeps the scene already built. Another runner rebuilds the scene but leaves the runtime alone.
  const build = useMemo(() => buildStreet(spec, W, H, cam.depth, runner), [spec, W, H, cam.depth, runner]);
  useDisposal(build.kit);
  // The wall clock is passed because `feed.t` is a wall clock time in ms, and the age of a pack is
  // the difference between the two.
  useSceneFrame(rt, (state, dt) => stepStreet(rt, build, state, dt, Date.now(), Math.random));
  return <primitive object={build.root} />;
}

/** The canteen street in depth, beneath the game's own canvas. */
export function Street3D({ feed, W, H, hY, bY, laneW, calm, runner, tier, active, ...props }: Street3DProps) {
  const spec = SPECS[tier];
  const callbacks = useSceneCallbacks(props);
  const rt = useMemo(
    () => makeRt(feed, spec, { W, H, hY, bY, laneW, calm }, callbacks),
    [feed, spec, W, H, hY, bY, laneW, calm, callbacks],
  );
  return (
    <GlHost W={W} H={H} active={active} rt={rt} camera={CAMERA}>
      <Street rt={rt} runner={runner} />
    </GlHost>
  );
}
