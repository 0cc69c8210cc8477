/*
 * Sets up the runtime and the canvas for the 3D hearts.
 */
import { useMemo } from 'react';
import { GlHost } from '../GlHost';
import { makeRuntime, useSceneCallbacks } from '../runtime';
import type { Scene3DProps } from '../scene3d.types';
import { HeartRoom } from './HeartRoom';
import type { HeartFeed } from './heartFeed';
import { HEART_CAMERA, HEART_SPECS } from './heartLook';

/** Two hearts that beat with two people's taps, and come together as these agree. */
export function Hearts3D({ feed, W, H, tier, active, ...props }: Scene3DProps<HeartFeed>) {
  const spec = HEART_SPECS[tier];
  const callbacks = useSceneCallbacks(props);
  // The two extra numbers live in the runtime, so they outlast renders without causing any. A new
  // feed, tier or set of callbacks starts them at 0 again.
  const rt = useMemo(() => ({ ...makeRuntime(feed, spec, callbacks), sync: 0, glow: 0 }), [feed, spec, callbacks]);
  return (
    <GlHost W={W} H={H} active={active} rt={rt} camera={HEART_CAMERA}>
      <HeartRoom rt={rt} W={W} H={H} />
    </GlHost>
  );
}
