/*
 * Fires bursts and rings from one feed with a seeded random source and checks counts and starting
 * points.
 */
import { rng } from '@/core/chance';
import { liveCount, makeParticles } from '../../stage3d/kit/particles';
import { squishLayout } from '../squishLayout';
import { blastBurst, blastRing, fillRings, makeArenaBufs, makeArenaFeed, makeRings, mergeBurst, mergeRing, SPECS, stepRings } from './arenaFeed';

test('sparks start where the jar shows the merge; calm mode keeps only the rings', () => {
  const layout = squishLayout(360, 592, 0);
  const feed = Object.assign(makeArenaFeed(), { layout, mX: 0.25, mY: 1, mTier: 3 });
  const pool = makeParticles(72);
  mergeBurst(pool, feed, rng(1));
  // Tier 3 gives 4 + 2 * 3 = 10 sparks; Math.fround matches the 32-bit floats of the pool.
  expect([liveCount(pool), pool.x[0], pool.y[0]]).toEqual([10, Math.fround(layout.jx + layout.u / 4), Math.fround(-layout.jy - layout.u)]);
  feed.mTier = 12;
  mergeBurst(pool, feed, rng(1));
  // Tier 12 would give 28 sparks but stops at 24, added to the 10 still alive.
  expect(liveCount(pool)).toBe(34);

  const [calm, still, rings] = [{ ...feed, calm: true }, makeParticles(72), makeRings()];
  mergeBurst(still, calm, rng(1));
  blastBurst(still, calm, rng(1));
  mergeRing(rings, { ...calm, mTier: 6 });
  mergeRing(rings, calm);
  blastRing(rings, calm);
  const { rings: layer } = makeArenaBufs(SPECS.mid);
  fillRings(layer, rings);
  // Tier 6 is too small for a ring, so the two come from tier 12 and the blast.
  expect([liveCount(still), layer.n]).toEqual([0, 2]);
  stepRings(rings, 0.5);
  fillRings(layer, rings);
  expect(layer.n).toBe(0);
});
