/*
 * Turns the feed written by SquishRound into glows, rings and sparks. Each frame compares the
 * feed's two counters with those last seen, starts bursts for what is new, moves particles and
 * rings on, fills plain buffers and copies these into instanced meshes. The meshes are built once
 * per spec and owned by a kit that useDisposal takes care of. Feed and runtime are changed in
 * place, so the animation needs no React render.
 */
import { useMemo } from 'react';
import { Color, Group, RingGeometry } from 'three';
import { hexRgb, type Rgb } from '@/core/hexRgb';
import { GlHost } from '../../stage3d/GlHost';
import { type DisposalKit, makeKit } from '../../stage3d/kit/disposal';
import { makeParticles, stepParticles } from '../../stage3d/kit/particles';
import { glowPixels, paintPixels } from '../../stage3d/kit/pixels';
import { faceStage, pointCamera } from '../../stage3d/kit/pointCamera';
import { additiveMat, dataTexture, instanced, rectTexture, syncInstanced, uprightQuad } from '../../stage3d/kit/resources';
import { type RenderRuntime, makeRuntime, useDisposal, useSceneCallbacks, useSceneFrame } from '../../stage3d/runtime';
import type { Scene3DProps } from '../../stage3d/scene3d.types';
import { GROUND } from '../ground';
import { type JarArenaFeed, type JarArenaSpec, SPECS, blastBurst, blastRing, fillGlows, fillRings, fillSparks, makeArenaBufs, makeRings, mergeBurst, mergeRing, stepRings } from './arenaFeed';

/**
 * Holds what moves between frames. A new runtime starts with fresh particles and rings, so one is
 * made only when feed, spec or callbacks change.
 */
const makeRt = (feed: JarArenaFeed, spec: JarArenaSpec, callbacks: Parameters<typeof makeRuntime>[2]) => ({
  ...makeRuntime(feed, spec, callbacks),
  pool: makeParticles(spec.particles),
  rings: makeRings(),
  // What happened before the lights came on isn't shown again.
  seenBlasts: feed.blasts,
  seenMerge: feed.mSeq,
});
type JarRuntime = ReturnType<typeof makeRt> & RenderRuntime<JarArenaFeed, JarArenaSpec>;

/**
 * Rows in the background texture, enough for a smooth blend because the picture is stretched over
 * the scene.
 */
const SHADES = 64;

/** The same evening as without 3D. */
function eveningTexture(kit: DisposalKit) {
  // GROUND must hold three colours, listed from top to bottom.
  const [top, middle, bottom] = GROUND.map(hexRgb) as [Rgb, Rgb, Rgb];
  const pixels = paintPixels(2, SHADES, (_, row) => {
    // Runs from 0 in the first row, which is the bottom, to 2 in the last. Below 1 it blends
    // bottom into middle, from 1 on middle into top: row 21 gives 42/63, two thirds of the way to
    // the middle colour.
    const up = (2 * row) / (SHADES - 1);
    const [from, to, part] = up < 1 ? [bottom, middle, up] : [middle, top, up - 1];
    return from.map((channel, i) => channel + (to[i]! - channel) * part);
  });
  return rectTexture(kit, pixels, 2, SHADES, { srgb: true });
}

/**
 * Glows and sparks share one quad and one soft round texture, while rings get their own geometry.
 * With glows the background is a flat colour; without them it is the evening blend.
 */
function buildArena(spec: JarArenaSpec) {
  const kit = makeKit();
  const bufs = makeArenaBufs(spec);
  const light = additiveMat(kit, dataTexture(kit, glowPixels(32), 32));
  const quad = uprightQuad(kit);
  const glows = instanced(kit, quad, light, bufs.glows, 0);
  const rings = instanced(kit, kit.own(new RingGeometry(0.86, 1, 48)), additiveMat(kit), bufs.rings, 3);
  const sparks = instanced(kit, quad, light, bufs.sparks, 4);
  return { kit, bufs, glows, rings, sparks, background: spec.glows ? new Color(GROUND[0]) : eveningTexture(kit), root: new Group().add(glows, rings, sparks) };
}

/**
 * The order matters: new bursts join before the particles move, and the buffers are filled before
 * they are synced, or the meshes would show the frame before.
 */
function stepArena(rt: JarRuntime, { bufs, glows, rings, sparks }: ReturnType<typeof buildArena>, W: number, H: number, dt: number): void {
  const { feed, pool } = rt;
  // Any difference counts as one burst. Two blasts between frames show once, at the place the feed
  // holds by then.
  if (feed.blasts !== rt.seenBlasts) {
    rt.seenBlasts = feed.blasts;
    blastBurst(pool, feed, Math.random);
    blastRing(rt.rings, feed);
  }
  if (feed.mSeq !== rt.seenMerge) {
    rt.seenMerge = feed.mSeq;
    mergeBurst(pool, feed, Math.random);
    mergeRing(rt.rings, feed);
  }
  stepParticles(pool, dt, 0.9, 380);
  stepRings(rt.rings, dt);
  fillGlows(bufs.glows, W, H, rt.clock, feed.calm);
  fillRings(bufs.rings, rt.rings);
  fillSparks(bufs.sparks, pool);
  syncInstanced(glows, bufs.glows);
  syncInstanced(rings, bufs.rings);
  syncInstanced(sparks, bufs.sparks);
}

function Game({ rt, W, H }: { rt: JarRuntime; W: number; H: number }) {
  const { spec } = rt;
  // Kept for as long as the spec stays the same, because building allocates geometry, textures and
  // materials.
  const build = useMemo(() => buildArena(spec), [spec]);
  useDisposal(build.kit);
  // Background and camera are set on each frame, so a new W or H takes effect without a rebuild.
  useSceneFrame(rt, ({ camera, scene }, dt) => {
    scene.background = build.background;
    faceStage(camera, W, H);
    stepArena(rt, build, W, H, dt);
  });
  return <primitive object={build.root} />;
}

/** Lights behind the jar: slow glows, and sparks where snacks merge and bombs go off. */
export function Arena3D({ feed, W, H, tier, active, ...props }: Scene3DProps<JarArenaFeed>) {
  const spec = SPECS[tier];
  const callbacks = useSceneCallbacks(props);
  const rt = useMemo(() => makeRt(feed, spec, callbacks), [feed, spec, callbacks]);
  return (
    <GlHost W={W} H={H} active={active} rt={rt} camera={pointCamera(W, H)}>
      <Game rt={rt} W={W} H={H} />
    </GlHost>
  );
}
