/*
 * Turns the feed and the runtime's clock into one frame of the heart scene, changing the built
 * objects in place. The shown sync eases toward the feed and the glow toward that shown sync;
 * places, swelling, halo and sparkles are worked out from them afterwards, so the easing has to
 * come first.
 */
import type { RenderRuntime } from '../runtime';
import type { HeartBuild } from './buildHearts';
import { type HeartFeed, beat, gapFor, glowFor, idleBeat, turnFor } from './heartFeed';
import { type HeartSpec, roomFor } from './heartLook';

export interface HeartRuntime extends RenderRuntime<HeartFeed, HeartSpec> {
  /** What is shown: it follows the feed smoothly. */
  sync: number;
  glow: number;
}

/**
 * Beats come in milliseconds but swell by seconds. The stronger of the tapped and the idle throb
 * wins, so a last tap can still fade once idling begins.
 */
const pulse = (now: number, at: number, idle: number) => Math.max(at === 0 ? 0 : beat((now - at) / 1000), 0.75 * idle);

/** One frame: two hearts at their places, as swollen and as bright as their beats. */
export function stepHearts(rt: HeartRuntime, build: HeartBuild, now: number, dt: number): void {
  const { feed, clock } = rt;
  if (build.level !== feed.level) {
    build.level = feed.level;
    const room = roomFor(feed.level);
    build.background.set(room.bg);
    build.lamps?.color.set(room.rim);
  }
  // A result of 0 or more replaces the running sync. The cap of 1 keeps a long frame from
  // overshooting; at 1/60 s about 4% of the gap closes.
  rt.sync += ((feed.result >= 0 ? feed.result : feed.sync) - rt.sync) * Math.min(1, 2.5 * dt);
  rt.glow += (glowFor(rt.sync) - rt.glow) * Math.min(1, 3 * dt);
  const apart = 1 - rt.sync;
  const pulseA = pulse(now, feed.a, feed.idle ? idleBeat(clock, 64, 0) : 0);
  // Wholly out of step, this heart idles at 72 beats a minute against 64, its clock shifted by
  // 0.21 s; at full sync both calls are the same and the hearts beat as one.
  const pulseB = pulse(now, feed.b, feed.idle ? idleBeat(clock, 64 + 8 * apart, 0.21 * apart) : 0);
  const bob = feed.calm ? 0 : 0.04 * Math.sin(0.9 * clock);
  const turn = turnFor(rt.sync) - (feed.calm ? 0 : 0.05 * Math.sin(0.7 * clock));
  const swell = feed.calm ? 0.06 : 0.16;

  for (let i = 0; i < build.hearts.length; i++) {
    const heart = build.hearts[i];
    if (!heart) continue;
    // -1 for the first heart and 1 for the second, which mirrors their places and turns.
    const side = i * 2 - 1;
    const beating = i ? pulseB : pulseA;
    heart.body.position.set((side * gapFor(rt.sync)) / 2, -side * bob, side * 0.35 * rt.sync);
    heart.body.rotation.set(0.08, side * turn, -side * 0.12 * apart);
    heart.body.scale.setScalar(0.5 * (1 + swell * beating));
    heart.skin.uniforms.uFog?.value.setZ(0.3 * beating + 0.12 * rt.glow);
  }

  const strongest = Math.max(pulseA, pulseB);
  if (build.halo) {
    build.halo.material.opacity = 0.75 * rt.glow * (0.85 + 0.15 * strongest);
    build.halo.scale.setScalar(3.6 + 0.6 * rt.glow + 0.3 * strongest);
  }
  if (build.sparkle) build.sparkle.opacity = feed.calm ? 0 : 0.9 * rt.glow;
  for (const { sprite, x, phase, speed } of build.sparks) {
    const u = (clock * speed + phase) % 1;
    sprite.position.set(x + 0.12 * Math.sin(6 * u + 9 * phase), -1.1 + 2.6 * u, 0.6);
  }
}
