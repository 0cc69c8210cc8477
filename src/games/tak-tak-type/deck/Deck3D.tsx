/*
 * Draws the keyboard as 3D boxes with glows and sparks, laid out like the flat one. Deck3D picks a
 * spec by tier and keeps the runtime, Game builds the meshes for that spec and layout, and a frame
 * callback then moves them. Strikes reach the picture through numbers in the feed, which stepDeck
 * reads in the next frame. Data goes from feed to buffers to instanced meshes, so a buffer that is
 * filled must also be synced.
 */
import { useMemo } from 'react';
import { Color, Group } from 'three';
import { GlHost } from '../../stage3d/GlHost';
import { makeKit } from '../../stage3d/kit/disposal';
import { makeParticles, stepParticles } from '../../stage3d/kit/particles';
import { glowPixels } from '../../stage3d/kit/pixels';
import { faceStage, pointCamera } from '../../stage3d/kit/pointCamera';
import { additiveMat, dataTexture, instanced, syncInstanced, uprightQuad } from '../../stage3d/kit/resources';
import { makeRuntime, useDisposal, useSceneCallbacks, useSceneFrame } from '../../stage3d/runtime';
import type { Scene3DProps } from '../../stage3d/scene3d.types';
import { Geo } from '../../stage3d/toon/Geo';
import { Toon } from '../../stage3d/toon/Toon';
import type { TakLayout } from '../takKeys';
import { TAK_PAL } from '../takLook';
import { type DeckFeed, popDeckEv } from './deckFeed';
import { BAR, type DeckSpec, SPECS, deckBurst, fillDeck, fillDeckFx, makeDeckBufs } from './deckFill';

/**
 * The particle pool lives with the runtime, so a new layout rebuilds the meshes but keeps the
 * sparks in flight; a new feed, spec or callbacks brings a new pool.
 */
const makeRt = (feed: DeckFeed, spec: DeckSpec, callbacks: Parameters<typeof makeRuntime>[2]) => ({ ...makeRuntime(feed, spec, callbacks), pool: makeParticles(spec.particles) });
type DeckRuntime = ReturnType<typeof makeRt>;

function buildDeck(spec: DeckSpec, { width, height }: TakLayout) {
  const kit = makeKit();
  const bufs = makeDeckBufs(spec);
  // Nothing is far away on a desk.
  const toon = new Toon(kit, { W: width, H: height, fog: [1e6, 1, 0], near: 1e5, line: 1.6, light: [-0.35, 0.55, 0.76] });
  const box = (width: number) => kit.own(new Geo().box(width, 1, 1, [], '#FFFFFF', { tinted: true, r: 0.08 }).build());
  const key = box(1);
  const quad = uprightQuad(kit);
  // Without glows the material gets no texture, and the sparks, which share it, are drawn as bare
  // quads.
  const light = additiveMat(kit, spec.glows ? dataTexture(kit, glowPixels(32), 32) : undefined);
  const ledges = instanced(kit, key, toon.still, bufs.ledge, 0);
  const caps = instanced(kit, key, toon.still, bufs.cap, 1);
  // The space bar has its own box, BAR wide, so fillDeck divides its width by BAR.
  const bars = instanced(kit, box(BAR), toon.still, bufs.bar, 1);
  const glows = instanced(kit, quad, light, bufs.glow, 2);
  const sparks = instanced(kit, quad, light, bufs.spark, 3);
  return { kit, bufs, ledges, caps, bars, glows, sparks, background: new Color(TAK_PAL.machine), root: new Group().add(ledges, caps, bars, glows, sparks) };
}

/**
 * Reused for each popped event to spare an array; its values hold until the next pop.
 */
const event = [0, 0, 0];

function stepDeck({ feed, pool }: DeckRuntime, { bufs, ledges, caps, bars, glows, sparks }: ReturnType<typeof buildDeck>, layout: TakLayout, dt: number): void {
  // Popping goes first so that new sparks are stepped and drawn in the same frame. The queue is
  // emptied even when calm, where deckBurst drops the event.
  while (popDeckEv(feed, event)) deckBurst(pool, layout, event[0]!, event[1]!, feed.calm, Math.random);
  stepParticles(pool, dt, 0.9, 260);
  // Date.now() must also be the clock behind the times in the feed, as fillDeck subtracts one from
  // the other.
  fillDeck(bufs, layout, feed, Date.now());
  fillDeckFx(bufs.spark, pool);
  syncInstanced(ledges, bufs.ledge);
  syncInstanced(caps, bufs.cap);
  syncInstanced(bars, bufs.bar);
  syncInstanced(glows, bufs.glow);
  syncInstanced(sparks, bufs.spark);
}

function Game({ rt, layout }: { rt: DeckRuntime; layout: TakLayout }) {
  const { spec } = rt;
  const { width, height } = layout;
  // The layout is compared by identity: a fresh object with equal numbers builds the whole deck
  // again.
  const build = useMemo(() => buildDeck(spec, layout), [spec, layout]);
  useDisposal(build.kit);
  useSceneFrame(rt, ({ camera, scene }, dt) => {
    scene.background = build.background;
    faceStage(camera, width, height);
    stepDeck(rt, build, layout, dt);
  });
  return <primitive object={build.root} />;
}

/** The keys as things: they sink, bounce and spark under the letters of the flat keyboard. */
export function Deck3D({ feed, layout, tier, active, ...props }: Omit<Scene3DProps<DeckFeed>, 'W' | 'H'> & { layout: TakLayout }) {
  const spec = SPECS[tier];
  const callbacks = useSceneCallbacks(props);
  const rt = useMemo(() => makeRt(feed, spec, callbacks), [feed, spec, callbacks]);
  const { width, height } = layout;
  return (
    <GlHost W={width} H={height} active={active} rt={rt} camera={pointCamera(width, height)}>
      <Game rt={rt} layout={layout} />
    </GlHost>
  );
}
