/*
 * Checks the kit's helpers on small worked cases: disposal, layers and their matrices, instanced
 * meshes, particles, painted pixels and inked geometry. Nothing is rendered; the tests read the
 * arrays and counts that a renderer would use.
 */
import { Matrix4, MeshBasicMaterial, Vector3 } from 'three';
import { Geo } from '../toon/Geo';
import { hexToLinear } from './colour';
import { makeKit } from './disposal';
import { makeLayer, setMatRot } from './layers';
import { liveCount, makeParticles, spawnParticle, stepParticles } from './particles';
import { glowPixels, gradientPixels } from './pixels';
import { flatDisc, instanced, syncInstanced } from './resources';

test('a kit frees everything once, the newest first', () => {
  const kit = makeKit();
  const freed: string[] = [];
  for (const name of ['a', 'b']) kit.own({ dispose: () => freed.push(name) });
  kit.dispose();
  // The first call emptied the list, so this one must free nothing again.
  kit.dispose();
  expect(freed).toEqual(['b', 'a']);
});

test('layers keep to their size, and turn as three.js does', () => {
  // A negative wish gives no slots, 10.7 is held to the limit of 8, and 5.9 is rounded down.
  expect([makeLayer(-3).cap, makeLayer(10.7, 8).cap, makeLayer(5.9).cap]).toEqual([0, 8, 5]);
  const layer = makeLayer(2);
  setMatRot(layer.mat, 1, 1, 2, 3, 2, 3, 4, 0.6, 0.4);
  // Each multiply acts on the right, so a copy is scaled first, then rolled about z, then turned
  // about y; setMatRot has to keep this order.
  const turned = new Matrix4().makeRotationY(0.6).multiply(new Matrix4().makeRotationZ(0.4)).scale(new Vector3(2, 3, 4)).setPosition(1, 2, 3);
  turned.elements.forEach((value, i) => expect(layer.mat[16 + i]).toBeCloseTo(value, 5));
});

test('copies use the layer itself, and vanish with it', () => {
  const kit = makeKit();
  const layer = makeLayer(3);
  const mesh = instanced(kit, flatDisc(kit, 6), kit.own(new MeshBasicMaterial()), layer);
  layer.n = 2;
  syncInstanced(mesh, layer);
  // The array must be the same object, not an equal one: writes to the layer reach the mesh
  // without copying.
  expect([mesh.count, mesh.visible, mesh.instanceMatrix.array === layer.mat]).toEqual([2, true, true]);
  layer.n = 0;
  syncInstanced(mesh, layer);
  expect(mesh.visible).toBe(false);
});

test('a full ring gives up its oldest particle; gravity pulls, drag holds along the ground only', () => {
  const pool = makeParticles(2);
  // With two slots, 1 and 2 fill the ring and 3 wraps round to slot 0, where the oldest was.
  for (const x of [1, 2, 3]) spawnParticle(pool, x, 0, 0, 6, 0, 0, 1, 1, 0);
  expect([...pool.x]).toEqual([3, 2]);
  // The move uses the speed before drag, 3 + 6 * 0.5 = 6, and only then does vx shrink; gravity
  // gives vy = -2 * 0.5 = -1.
  stepParticles(pool, 0.5, 0.92, 2);
  expect([pool.x[0], pool.vy[0]]).toEqual([6, -1]);
  expect(pool.vx[0]).toBeCloseTo(6 * 0.92 ** 30, 4);
  stepParticles(pool, 0.5);
  expect(liveCount(pool)).toBe(0);
  // With no slots the spawn must return early, or the remainder by 0 would turn next into NaN.
  spawnParticle(makeParticles(0), 1, 0, 0, 0, 0, 0, 1, 1, 0);
});

test('pictures made by rule', () => {
  expect([...gradientPixels(1, [9, 8, 7], [0, 0, 0])]).toEqual([9, 8, 7, 255, 9, 8, 7, 255]);
  const glow = glowPixels(5);
  // A row is 20 bytes, so these are the opacities of the corner, outside the disc, and of the
  // centre at column 2, row 2.
  expect([glow[3], glow[2 * 20 + 2 * 4 + 3]]).toEqual([0, 255]);
  expect([hexToLinear('#FFFFFF'), hexToLinear('#000000')]).toEqual([[1, 1, 1], [0, 0, 0]]); // prettier-ignore
});

test('a thing wears its ink inside out, and what is too small for the distance is left out', () => {
  const plain = new Geo({ line: 0 }).box(1, 1, 1, [], '#FF0000');
  const inked = new Geo().box(1, 1, 1, [], '#FF0000');
  expect([plain.triangles, inked.triangles]).toEqual([12, 24]);
  // Welded: eight corners carry the whole line.
  expect(inked.build().getAttribute('position').count).toBe(24 + 8);
  const far = new Geo({ least: 0.5 }).box(0.1, 0.1, 0.1, [], '#FF0000').embed(plain, [3, 0, 0], [-1, 1, 1]);
  expect(far.triangles).toBe(12);
  const ring = far.build();
  const index = ring.index?.array ?? [];
  const p = [0, 1, 2].map((k) => new Vector3().fromBufferAttribute(ring.getAttribute('position') as never, index[k] ?? 0));
  const n = new Vector3().fromBufferAttribute(ring.getAttribute('nrm') as never, index[0] ?? 0);
  // The cross product of two edges gives the side a triangle faces by its winding; mirroring
  // reverses that unless the corners are reordered.
  const [a, b, c] = p as [Vector3, Vector3, Vector3];
  expect(b.sub(a).cross(c.sub(a)).dot(n)).toBeGreaterThan(0); // Mirrored, it still faces out.
});
