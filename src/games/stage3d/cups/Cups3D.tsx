/*
 * Joins React to the frame loop of the cup scene. React makes the runtime and the meshes and keeps
 * them while their inputs stay the same; the frame callback then reads the feed and moves the
 * meshes in place. A change written into the feed therefore shows without a render.
 */
import { useMemo } from 'react';
import { GlHost } from '../GlHost';
import { makeRuntime, useDisposal, useSceneCallbacks, useSceneFrame } from '../runtime';
import type { Scene3DProps } from '../scene3d.types';
import { buildCups } from './buildCups';
import type { CupFeed } from './cupFeed';
import { CUP_CAMERA, CUP_SPECS, themeFor } from './cupLook';
import { type CupRuntime, stepCups } from './stepCups';

function Table({ rt, W, H }: { rt: CupRuntime; W: number; H: number }) {
  const { spec } = rt;
  // A new size or tier gives a fresh build with no places and level -1, so its first frame
  // measures the slots again and dresses it for the real level.
  const build = useMemo(() => buildCups(spec, themeFor(1), W, H), [spec, W, H]);
  useDisposal(build.kit);
  useSceneFrame(rt, (state) => stepCups(rt, build, state, Date.now()));
  return <primitive object={build.root} />;
}

/** Six clay cups on a table: they are shuffled, and one is lifted. */
export function Cups3D({ feed, W, H, tier, active, ...props }: Scene3DProps<CupFeed>) {
  const spec = CUP_SPECS[tier];
  const callbacks = useSceneCallbacks(props);
  const rt = useMemo(() => makeRuntime(feed, spec, callbacks), [feed, spec, callbacks]);
  return (
    <GlHost W={W} H={H} active={active} rt={rt} camera={CUP_CAMERA}>
      <Table rt={rt} W={W} H={H} />
    </GlHost>
  );
}
