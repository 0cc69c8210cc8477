/*
 * Mounts the 3D view of a match. One mutable runtime joins the feed, the tier and the size; Game
 * builds the meshes from it and steps them on each frame, so that movement needs no React render.
 */
import { useMemo } from 'react';
import { GlHost } from '../../stage3d/GlHost';
import { makeRuntime, useDisposal, useSceneCallbacks, useSceneFrame } from '../../stage3d/runtime';
import type { Scene3DProps, SceneCallbacks } from '../../stage3d/scene3d.types';
import { makeCamera } from '../arenaCamera';
import { makePops, makeSparks } from '../sparks';
import type { Feed3D } from './arenaFeed';
import { ARENA_CAMERA, ARENA_TIERS, type ArenaTierSpec } from './arenaLook';
import { buildArena } from './buildArena';
import { makePlan } from './fillArena';
import { type ArenaRuntime, stepArena } from './stepArena';
import { TILT_TY } from './tilt';

/**
 * The window starts wide enough for the whole arena; the first step narrows it to what the camera
 * sees.
 */
const makeRt = (feed: Feed3D, spec: ArenaTierSpec, callbacks: SceneCallbacks, W: number, H: number): ArenaRuntime => ({
  ...makeRuntime(feed, spec, callbacks),
  cam: makeCamera(),
  lay: { W, H, top: 0, mini: 0, ty: TILT_TY, ov: 1, calm: 0, lq: 0 },
  view: { x: 0, y: 0, r: 1e6 },
  steps: makePlan(),
  // What happened before this view opened isn't shown again.
  parts: { ...makeSparks(), fx: feed.feed.b.fxId },
  pops: makePops(),
});

function Game({ rt }: { rt: ArenaRuntime }) {
  const { spec, lay } = rt;
  // Steps write into lay but never replace it, so the meshes last as long as the runtime.
  const build = useMemo(() => buildArena(spec, lay.W, lay.H), [spec, lay]);
  useDisposal(build.kit);
  useSceneFrame(rt, ({ scene, camera }, dt) => {
    scene.background = build.background;
    stepArena(rt, build, camera, Date.now(), dt);
  });
  return <primitive object={build.root} />;
}

/** The same match from above the courtyard, a little from behind. */
export function Arena3D({ feed, W, H, tier, active, ...props }: Scene3DProps<Feed3D>) {
  const spec = ARENA_TIERS[tier];
  const callbacks = useSceneCallbacks(props);
  // Any new dependency makes a new lay too, and with it a full rebuild of the meshes, so callbacks
  // must keep its identity between renders.
  const rt = useMemo(() => makeRt(feed, spec, callbacks, W, H), [feed, spec, callbacks, W, H]);
  return (
    <GlHost W={W} H={H} active={active} rt={rt} camera={ARENA_CAMERA} onCreated={(camera) => camera.up.set(0, 0, -1)}>
      <Game rt={rt} />
    </GlHost>
  );
}
