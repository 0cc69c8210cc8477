/*
 * Checks which pass draws a hazard and a pickup whose near lines and depths agree. The pickup must
 * come out 0.01 nearer, and out of range both passes leave it out.
 */
import { PICKUPS_FROM, objKey } from './dashDepth';
import { ART, BARRIER, makeWorld } from './dashWorld';

test.each([
  ['far away', 74, 74, false],
  ['too far', 74.5, null, false],
  ['just before the auto', 0.001, 0.001, false],
  ['level with it', 0, 0, true],
  ['behind', -6, -6, true],
  ['long gone', -6.5, null, true],
])('%s', (_, depth, key, front) => {
  const world = makeWorld(1, 'easy');
  // Half the length is added because `objKey` measures to the near edge of a hazard, but to the
  // middle of a pickup.
  Object.assign(world.hz[3]!, { on: true, kind: BARRIER, z: depth + ART.hazard[BARRIER].len / 2 });
  Object.assign(world.pk[2]!, { on: true, z: depth });
  for (const [index, nearer] of [[3, 0], [PICKUPS_FROM + 2, 0.01]] as const) {
    if (key === null) expect([objKey(world, index, true), objKey(world, index, false)]).toEqual([Number.NaN, Number.NaN]);
    else expect(objKey(world, index, front)).toBeCloseTo(key - nearer, 6);
    expect(objKey(world, index, !front)).toBeNaN();
  }
  world.pk[2]!.got = true;
  expect(objKey(world, PICKUPS_FROM + 2, front)).toBeNaN();
}); // prettier-ignore
