/*
 * Builds one three.js mesh out of simple parts, with colour, shade and ink held in the vertices.
 * Most shape methods make a geometry or an outline and hand it to `add` or `card`, which place it,
 * write its corners through `vertex` and join them through `face`; `embed` copies a whole builder.
 * `place` leaves its result in scratch objects that later steps read, so one part must be finished
 * before the next is placed. Set `bone` before adding the parts that hang on it, and call `build`
 * last, as it copies what is there by then.
 */
import {
  BoxGeometry,
  BufferAttribute,
  BufferGeometry,
  CapsuleGeometry,
  CylinderGeometry,
  Euler,
  ExtrudeGeometry,
  Float32BufferAttribute,
  LatheGeometry,
  Matrix3,
  Matrix4,
  Quaternion,
  Shape,
  ShapeUtils,
  Sphere,
  SphereGeometry,
  TorusGeometry,
  Vector2,
  Vector3,
} from 'three';
import { hexRgb, type Rgb } from '@/core/hexRgb';
import { Numbers } from './Numbers';

export const INK = '#0E1A1F';
export const BROWN = '#43210F';

/** Where a part stands and how it is turned, about its own axes. */
export type Placement = readonly [x?: number, y?: number, z?: number, rx?: number, ry?: number, rz?: number];
/**
 * Outlines are not closed by hand: the last point joins the first, so repeating the first at the
 * end would only double it.
 */
export type Points = readonly (readonly [x: number, y: number])[];
/** A picture's place in the sheet of signs, and its width by its height. */
export type SignArea = readonly [u0: number, v0: number, u1: number, v1: number, ratio: number];

export interface Paint {
  /** The ink round it: 0 none, 1 as wide as on the flat pictures. */
  line?: number;
  ink?: string;
  /** Without the step of shade. */
  flat?: boolean;
  /** Takes the colour of its instance. */
  tinted?: boolean;
}

interface CardPaint extends Paint {
  /** How far it lies above what it lies on. */
  lift?: number;
  /**
   * Maps the rectangle `x, y, w, h`, in the card's own measure, onto the part of the sheet between
   * the two u, v corners.
   */
  uv?: readonly [u0: number, v0: number, u1: number, v1: number, x: number, y: number, w: number, h: number];
}

interface GeoOptions extends Pick<Paint, 'ink' | 'line'> {
  /** Leaves out what a street that is seen from one side never shows. */
  front?: boolean;
  /** Smaller parts are left out, in what stands far away. */
  least?: number;
}

/**
 * `place` overwrites both of these. Code that reads `normals` later, such as `paintCorner` and
 * `outward`, relies on no other `place` having run in between.
 */
const matrix = new Matrix4();
const normals = new Matrix3();
const at = new Vector3();
const size = new Vector3();
const turn = new Quaternion();
const angles = new Euler();
/**
 * Scratch vectors, shared by all builders to spare allocations. A value in them lasts only until
 * the next helper that uses the same one.
 */
const v = new Vector3();
const w = new Vector3();
const across = new Vector3();

/**
 * One scale given alone counts for all three axes. The normal matrix keeps directions upright on
 * their faces when the axes are scaled unevenly.
 */
function place([x = 0, y = 0, z = 0, rx = 0, ry = 0, rz = 0]: Placement, sx = 1, sy = sx, sz = sx): Matrix4 {
  matrix.compose(at.set(x, y, z), turn.setFromEuler(angles.set(rx, ry, rz)), size.set(sx, sy, sz));
  normals.getNormalMatrix(matrix);
  return matrix;
}

/**
 * Stored as the fourth byte of the tint, which the shader reads as 0 to 1: below .1 it skips the
 * shade, above .9 it takes the instance's colour, and 128, about .5, does neither.
 */
const PLAIN = 0;
const SHADED = 128;
const TINTED = 255;
/**
 * `flat` wins over `tinted`: a part with both is PLAIN and ignores its instance's colour.
 */
const howTo = ({ flat, tinted }: Paint) => (flat ? PLAIN : tinted ? TINTED : SHADED);

/** An outline, counter-clockwise, for cards and slabs. */
export function rect(w: number, h: number, r = 0, steps = 2): Points {
  if (!r) return [[-w / 2, -h / 2], [w / 2, -h / 2], [w / 2, h / 2], [-w / 2, h / 2]]; // prettier-ignore
  const corners = [[1, -1, -1], [1, 1, 0], [-1, 1, 1], [-1, -1, 2]] as const; // prettier-ignore
  return corners.flatMap(([sx, sy, quarter]) =>
    Array.from({ length: steps + 1 }, (_, i) => {
      // Each corner covers a quarter turn, starting at the lower right. With w = h = 2, r = 0.5
      // and two steps, its first point is (0.5, -1) and its last (1, -0.5). `steps` must be at
      // least 1.
      const t = ((quarter + i / steps) * Math.PI) / 2;
      return [sx * (w / 2 - r) + r * Math.cos(t), sy * (h / 2 - r) + r * Math.sin(t)] as const;
    }),
  );
}

/** An ellipse, or the part of it between two multiples of half a turn. */
export const oval = (a: number, b = a, steps = 12, from = 0, to = 2): Points =>
  Array.from({ length: to - from === 2 ? steps : steps + 1 }, (_, i) => {
    // A full turn stops one step short, as its end would double its start: 12 steps give 12
    // points. A part of a turn keeps both ends, so 12 steps give 13.
    const t = Math.PI * (from + ((to - from) * i) / steps);
    return [a * Math.cos(t), b * Math.sin(t)] as const;
  });

/** Corners of a welded shell: where faces meet, their directions add up to one. */
interface Shell {
  keyOf: (vertex: number) => number;
  /**
   * `of` is the first source vertex met at this spot, `n` the sum of directions so far, and `id`
   * the written corner, or -1 until there is one.
   */
  corners: Map<number, { of: number; n: Vector3; id: number }>;
}

function makeShell(positions: Float32Array): Shell {
  let reach = 0;
  for (const p of positions) reach = Math.max(reach, Math.abs(p));
  // Scales coordinates to whole numbers within ±60,000, so that points a rounding error apart
  // mostly share a key. The lower limit keeps a shape of size zero from dividing by zero.
  const grid = 60_000 / Math.max(reach, 1e-6);
  // The shift makes each step positive and below 131,072, or 17 bits. With a reach of 2 the grid
  // is 30,000, and a coordinate of 1 becomes 95,536.
  const step = (p = 0) => Math.round(p * grid) + 65_536;
  // Three steps of 17 bits make 51, which a double still holds exactly, so different cells never
  // share a key.
  const keyOf = (i: number) =>
    (step(positions[i * 3]) * 131_072 + step(positions[i * 3 + 1])) * 131_072 + step(positions[i * 3 + 2]);
  return { keyOf, corners: new Map() };
}

/**
 * Collects parts into one mesh that is drawn in one go: flat colour, one step of shade and an ink line, all in the
 * vertices. The line is each part's own shell, turned inside out and widened on the screen by `Toon`.
 */
export class Geo {
  /** The joint that the next parts hang on; -1 for things without joints. */
  bone = -1;
  private readonly ink: string;
  private readonly line: number;
  private readonly front: boolean;
  private readonly least: number;
  /**
   * The stores run in parallel: each corner has 3 positions, 4 directions, 4 tints, 2 picture
   * places and 1 joint. They must grow together, which is why `claim` alone makes room for
   * corners.
   */
  private readonly positions = new Numbers((n) => new Float32Array(n));
  private readonly directions = new Numbers((n) => new Int8Array(n));
  private readonly tints = new Numbers((n) => new Uint8Array(n));
  private readonly pictures = new Numbers((n) => new Uint16Array(n));
  private readonly bones = new Numbers((n) => new Float32Array(n));
  private readonly faces = new Numbers((n) => new Uint32Array(n));

  constructor({ ink = INK, line = 1, front = false, least = 0 }: GeoOptions = {}) {
    this.ink = ink;
    this.line = line;
    this.front = front;
    this.least = least;
  }

  /**
   * Counts the ink's faces as well as the painted ones.
   */
  get triangles(): number {
    return this.faces.length / 3;
  }

  /** One corner; `line` above 0 belongs to the ink. */
  vertex(p: Vector3, n: Vector3, line: number, [r, g, b]: Rgb, how: number, u = 0, t = 0): number {
    // Room comes first: growing may replace a store's array, and an `at` taken earlier would then
    // write into the old one.
    const id = this.claim(1);
    const { at: positions } = this.positions;
    const { at: directions } = this.directions;
    const { at: tints } = this.tints;
    positions[id * 3] = p.x;
    positions[id * 3 + 1] = p.y;
    positions[id * 3 + 2] = p.z;
    // Expects a direction of length 1, which fills the signed byte from -127 to 127; `build` marks
    // it as normalized, so the shader gets -1 to 1 back.
    directions[id * 4] = Math.round(n.x * 127);
    directions[id * 4 + 1] = Math.round(n.y * 127);
    directions[id * 4 + 2] = Math.round(n.z * 127);
    // A line of 1 is stored as 50, and the shader's factor of 2.54 turns 50/127 back into 1. The
    // byte ends at 127, so 2.54 is the widest line it can hold.
    directions[id * 4 + 3] = Math.round(line * 50);
    tints[id * 4] = r;
    tints[id * 4 + 1] = g;
    tints[id * 4 + 2] = b;
    tints[id * 4 + 3] = how;
    // `u` and `t` must lie within 0 and 1 to fit 16 bits. Parts without a picture stay at 0, 0,
    // the sheet's white corner, which leaves their colour as it is.
    this.pictures.at[id * 2] = u * 65_535;
    this.pictures.at[id * 2 + 1] = t * 65_535;
    return id;
  }

  /** Room for more corners, on the joint of the moment; the number of the first. */
  private claim(count: number): number {
    // There is one joint number per corner, so this length is the corner count; it has to be read
    // before the stores grow.
    const first = this.bones.length;
    this.positions.grow(count * 3);
    this.directions.grow(count * 4);
    this.tints.grow(count * 4);
    this.pictures.grow(count * 2);
    this.bones.grow(count);
    // Without a joint 0 is stored, so parts added at -1 to a builder that has joints later ride on
    // joint 0.
    this.bones.at.fill(Math.max(this.bone, 0), first, first + count);
    return first;
  }

  private face(a: number, b: number, c: number): void {
    const { faces } = this;
    const o = faces.length;
    faces.grow(3);
    faces.at[o] = a;
    faces.at[o + 1] = b;
    faces.at[o + 2] = c;
  }

  /** A sheet between four corners, lower colour to upper: skies. */
  band(width: number, y0: number, y1: number, z: number, low: string, high: string): this {
    // Plain corners without ink. The GPU blends the two colours over the height, and the sheet
    // faces +z as long as `y0` is below `y1`.
    const corner = (x: number, y: number, hex: string) => this.vertex(v.set(x, y, z), w.set(0, 0, 1), 0, hexRgb(hex), PLAIN);
    const a = corner(-width / 2, y0, low);
    const b = corner(width / 2, y0, low);
    const c = corner(width / 2, y1, high);
    const d = corner(-width / 2, y1, high);
    this.face(a, b, c);
    this.face(a, c, d);
    return this;
  }

  /** Any closed shape, placed and painted; the shape is used up. */
  add(shape: BufferGeometry, where: Placement, colour: string, paint: Paint = {}, sx = 1, sy = sx, sz = sx): this {
    // Only a missing value falls back to the builder's, so `line: 0` does switch the ink off for
    // one part.
    const { line = this.line, ink = this.ink } = paint;
    const m = place(where, sx, sy, sz);
    const source = shape.getAttribute('position').array as Float32Array;
    const sides = shape.getAttribute('normal').array as Float32Array;
    const count = source.length / 3;
    const index = shape.index?.array;
    const corners = index ? index.length : count;
    const points = new Float32Array(source.length);
    const low = [Infinity, Infinity, Infinity];
    const high = [-Infinity, -Infinity, -Infinity];
    for (let i = 0; i < source.length; i += 3) {
      v.fromArray(source, i).applyMatrix4(m).toArray(points, i);
      for (let k = 0; k < 3; k++) {
        low[k] = Math.min(low[k] ?? 0, points[i + k] ?? 0);
        high[k] = Math.max(high[k] ?? 0, points[i + k] ?? 0);
      }
    }
    // Frees the shape before the early return, so both ways out are covered; the arrays taken
    // above stay readable.
    shape.dispose();
    // The diagonal of the placed part's bounding box: 3 by 4 by 0 measures 5 and is dropped when
    // `least` is 6. Nothing has been written yet, so leaving here leaves no trace.
    const across3 = Math.hypot(...high.map((top, k) => top - (low[k] ?? 0)));
    if (across3 < this.least) return this;

    const tint = hexRgb(colour);
    const how = howTo(paint);
    // From source vertex to written corner. Corners are written on first use, so those that only
    // skipped faces touch take no room.
    const painted = new Int32Array(count).fill(-1);
    const paintCorner = (i: number) => {
      const known = painted[i] ?? -1;
      if (known >= 0) return known;
      const id = this.vertex(v.fromArray(points, i * 3), w.fromArray(sides, i * 3).applyMatrix3(normals).normalize(), 0, tint, how);
      painted[i] = id;
      return id;
    };
    const shell = makeShell(points);
    const inked: number[] = [];
    const [p, q, r] = [new Vector3(), new Vector3(), new Vector3()];
    for (let t = 0; t < corners; t += 3) {
      const face = [0, 1, 2].map((k) => (index ? (index[t + k] ?? 0) : t + k)) as [number, number, number];
      p.fromArray(points, face[0] * 3);
      q.fromArray(points, face[1] * 3);
      r.fromArray(points, face[2] * 3);
      across.subVectors(q, p).cross(v.subVectors(r, p));
      // Faces without area, such as those a lathe makes where its outline touches the axis, have
      // no direction to add to the shell.
      if (across.lengthSq() < 1e-18) continue;
      across.normalize();
      const facing = across.z;
      // Copied out because `across` is used as scratch further down, while the direction is needed
      // for all three corners.
      const [nx, ny, nz] = [across.x, across.y, across.z];
      // With `front`, faces turned more than about 117 degrees away from +z are left out; those
      // seen edge-on stay.
      if (!(this.front && facing < -0.45)) this.face(paintCorner(face[0]), paintCorner(face[1]), paintCorner(face[2]));
      if (!line) continue;
      const trio = [p, q, r] as const;
      const keys = face.map((i, k) => {
        const key = shell.keyOf(i);
        let corner = shell.corners.get(key);
        if (!corner) shell.corners.set(key, (corner = { of: i, n: new Vector3(), id: -1 }));
        const here = trio[k] ?? p;
        v.subVectors(trio[(k + 1) % 3] ?? p, here).normalize();
        w.subVectors(trio[(k + 2) % 3] ?? p, here).normalize();
        // Weighs each face by its angle at the corner. A cube's side gives 90 degrees there,
        // whether as one triangle or as two of 45, so the sum points along the diagonal. The clamp
        // keeps rounding from making `acos` return NaN.
        corner.n.addScaledVector(across.set(nx, ny, nz), Math.acos(Math.max(-1, Math.min(1, v.dot(w)))));
        return key;
      });
      // Ink faces are turned round, so those of faces that look at the viewer would be culled
      // anyway. Their directions are already summed, so leaving them out does not bend the line.
      if (!(this.front && facing > 0.45)) inked.push(...keys);
    }
    const dark = hexRgb(ink);
    // Runs only after the loop above, when each corner's sum of directions is complete;
    // normalizing sooner would spoil the weights.
    const inkCorner = (key = 0) => {
      const corner = shell.corners.get(key);
      if (!corner) return 0;
      if (corner.id < 0) corner.id = this.vertex(v.fromArray(points, corner.of * 3), corner.n.normalize(), line, dark, PLAIN);
      return corner.id;
    };
    // The second and third corners trade places, which turns the shell inside out: its near side
    // is culled and the widened far side shows as a rim.
    for (let i = 0; i < inked.length; i += 3) this.face(inkCorner(inked[i]), inkCorner(inked[i + 2]), inkCorner(inked[i + 1]));
    return this;
  }

  /** `r` cuts the edges: the cut at the right and below falls into shade. */
  box(width: number, height: number, depth: number, where: Placement, colour: string, { r = 0, ...paint }: Paint & { r?: number } = {}): this {
    // Slightly less than half of each side, so a strip of every face remains: r = 1 on a box of 2
    // by 2 by 0.5 is cut to about 0.249.
    const cut = Math.min(r, width / 2.01, height / 2.01, depth / 2.01);
    const shape = cut > 0 ? cutBox(width, height, depth, cut) : new BoxGeometry(width, height, depth);
    return this.add(shape, where, colour, paint);
  }

  /**
   * Stands along y before it is turned; `top` and `foot` are radii, so a `top` of 0 gives a cone.
   */
  cyl(top: number, foot: number, height: number, where: Placement, colour: string, sides = 10, paint: Paint = {}): this {
    return this.add(new CylinderGeometry(top, foot, height, sides), where, colour, paint);
  }

  /**
   * A ball of radius 1 stretched to the half-widths `a`, `b` and `c`. Ten sides get 7 rows; few
   * sides still get 5.
   */
  ball(a: number, b: number, c: number, where: Placement, colour: string, sides = 10, paint: Paint = {}): this {
    return this.add(new SphereGeometry(1, sides, Math.max(5, Math.round(sides * 0.65))), where, colour, paint, a, b, c);
  }

  /** The upper half of a ball. */
  dome(a: number, b: number, c: number, where: Placement, colour: string, sides = 10, rows = 3, paint: Paint = {}): this {
    return this.add(new SphereGeometry(1, sides, rows, 0, Math.PI * 2, 0, Math.PI / 2), where, colour, paint, a, b, c);
  }

  /** A rod with round ends. */
  cap(radius: number, length: number, where: Placement, colour: string, sides = 8, paint: Paint = {}): this {
    // `length` is the straight part alone: radius 0.1 and length 0.5 make a rod 0.7 long.
    return this.add(new CapsuleGeometry(radius, length, 3, sides), where, colour, paint);
  }

  /**
   * `side` counts the flats round the tube, `n` the pieces along the ring; an `arc` under a full
   * turn leaves the ends open.
   */
  torus(radius: number, tube: number, where: Placement, colour: string, paint: Paint & { side?: number; n?: number; arc?: number } = {}): this {
    const { side = 5, n = 14, arc = Math.PI * 2 } = paint;
    return this.add(new TorusGeometry(radius, tube, side, n, arc), where, colour, paint);
  }

  /** Turned on a wheel, from points of radius and height. */
  profile(points: Points, where: Placement, colour: string, sides = 12, paint: Paint = {}): this {
    // Points should run from foot to top: the faces then look outward, and the other way round
    // they look inward.
    const outline = points.map(([x, y]) => new Vector2(x, y));
    return this.add(new LatheGeometry(outline, sides), where, colour, paint);
  }

  /** An outline with thickness. */
  slab(points: Points, depth: number, where: Placement, colour: string, paint: Paint = {}): this {
    const outline = new Shape(points.map(([x, y]) => new Vector2(x, y)));
    const shape = new ExtrudeGeometry(outline, { depth, bevelEnabled: false });
    // Extrusion starts at z = 0; moving it back by half puts the middle at the origin, so the slab
    // turns about its centre.
    return this.add(shape.translate(0, 0, -depth / 2), where, colour, paint);
  }

  /** A flat piece that lies on something, with its line round it; without a colour it is the line's plate alone. */
  card(points: Points, where: Placement, colour: string | null, paint: CardPaint = {}): this {
    const { line = this.line, ink = this.ink, flat = true, lift = 0.006 } = paint;
    // Size is twice the distance of the furthest point from the origin, so outlines should be
    // centred on it. An empty outline gives -Infinity and leaves here too.
    if (Math.max(...points.map(([x, y]) => Math.hypot(x, y))) * 2 < this.least) return this;
    const m = place(where);
    const outline = points.map(([x, y]) => new Vector2(x, y));
    const triangles = ShapeUtils.triangulateShape(outline, []);
    const facing = new Vector3(0, 0, 1).applyMatrix3(normals).normalize();
    const cover = (ids: number[]) => {
      for (const [a = 0, b = 0, c = 0] of triangles) this.face(ids[a] ?? 0, ids[b] ?? 0, ids[c] ?? 0);
    };
    if (line) {
      const dark = hexRgb(ink);
      // The plate is the same outline at `lift`, with corners that the shader pushes outward in
      // the card's plane. The coloured face lies at twice `lift` and covers all but the rim.
      cover(points.map(([x, y], i) => this.vertex(v.set(x, y, lift).applyMatrix4(m), outward(points, i), line, dark, PLAIN)));
    }
    if (colour) {
      const tint = hexRgb(colour);
      const how = howTo({ ...paint, flat });
      const picture = paint.uv;
      cover(
        points.map(([x, y]) => {
          v.set(x, y, lift * 2).applyMatrix4(m);
          if (!picture) return this.vertex(v, facing, 0, tint, how);
          const [u0, v0, u1, v1, left, foot, wide, high] = picture;
          // With u from 0.25 to 0.75, `left` -1 and `wide` 2, the middle x = 0 gets 0.5.
          const u = u0 + ((u1 - u0) * (x - left)) / wide;
          return this.vertex(v, facing, 0, tint, how, u, v0 + ((v1 - v0) * (y - foot)) / high);
        }),
      );
    }
    return this;
  }

  /** A painted sign, as high as its picture asks unless told otherwise. */
  sign([u0, v0, u1, v1, ratio]: SignArea, width: number, where: Placement, paint: Paint & { h?: number } = {}): this {
    const h = paint.h ?? width / ratio;
    // White leaves the picture's colours as they are, and the last four numbers match the centred
    // outline from `rect`.
    return this.card(rect(width, h), where, '#FFFFFF', { ...paint, uv: [u0, v0, u1, v1, -width / 2, -h / 2, width, h] });
  }

  /** Everything that another builder holds, moved; that one stays as it is. */
  embed(other: Geo, where: Placement, scale: number | readonly [number, number, number] = 1): this {
    const m = typeof scale === 'number' ? place(where, scale) : place(where, ...scale);
    // An odd number of negative scales mirrors the part and reverses its faces, so two corners are
    // swapped below to turn them back.
    const flipped = m.determinant() < 0;
    const count = other.bones.length;
    // The copy hangs on this builder's current joint; the joints of the other one are not taken
    // over.
    const first = this.claim(count);
    const { at: positions } = this.positions;
    const { at: directions } = this.directions;
    for (let i = 0; i < count; i++) {
      v.fromArray(other.positions.at, i * 3).applyMatrix4(m).toArray(positions, (first + i) * 3);
      w.fromArray(other.directions.at, i * 4).applyMatrix3(normals).normalize().multiplyScalar(127).round();
      w.toArray(directions, (first + i) * 4);
      // The line's width is copied unscaled, as it is measured on the screen and not in the part's
      // size.
      directions[(first + i) * 4 + 3] = other.directions.at[i * 4 + 3] ?? 0;
    }
    // Only the used part is copied: the spare room behind it might not fit here.
    this.tints.at.set(other.tints.at.subarray(0, count * 4), first * 4);
    this.pictures.at.set(other.pictures.at.subarray(0, count * 2), first * 2);
    const { at: faces, length } = other.faces;
    for (let i = 0; i < length; i += 3) {
      const [a, b, c] = [first + (faces[i] ?? 0), first + (faces[i + 1] ?? 0), first + (faces[i + 2] ?? 0)];
      if (flipped) this.face(a, c, b);
      else this.face(a, b, c);
    }
    return this;
  }

  /** The mesh, to be owned by a kit. */
  build(): BufferGeometry {
    const shape = new BufferGeometry();
    const pictures = this.pictures.done();
    shape.setAttribute('position', new BufferAttribute(this.positions.done(), 3));
    shape.setAttribute('nrm', new BufferAttribute(this.directions.done(), 4, true));
    shape.setAttribute('tint', new BufferAttribute(this.tints.done(), 4, true));
    // Without this attribute WebGL hands the shader 0, 0, the same white corner, so leaving out an
    // all-zero list saves memory and changes nothing.
    if (pictures.some(Boolean)) shape.setAttribute('at', new BufferAttribute(pictures, 2, true));
    // Decided by the joint set at this moment, so a builder with joints must not be put back to -1
    // before this.
    if (this.bone >= 0) shape.setAttribute('bone', new BufferAttribute(this.bones.done(), 1));
    const faces = this.faces.done();
    // Up to 65,535 corners the numbers fit 16 bits, which halves the index.
    shape.setIndex(new BufferAttribute(this.bones.length > 65_535 ? faces : new Uint16Array(faces), 1));
    // Roads bend and copies wander: nothing may be left out for where it seems to be.
    shape.boundingSphere = new Sphere(new Vector3(), 1e4);
    return shape;
  }
}

/** The direction in which a card's line grows at one of its corners, after the card's own turn. */
function outward(points: Points, i: number): Vector3 {
  const [x, y] = points[i] ?? [0, 0];
  const [ax, ay] = points.at(i - 1) ?? [0, 0];
  const [bx, by] = points[(i + 1) % points.length] ?? [0, 0];
  // Doubled points have no edge between them; dividing by 1 instead keeps NaN out.
  const before = Math.hypot(x - ax, y - ay) || 1;
  const after = Math.hypot(bx - x, by - y) || 1;
  // Adds the outward sides of both edges, each edge (dx, dy) turned to (dy, -dx), which needs a
  // counter-clockwise outline. Corner (-1, -1) of a 2 by 2 card gets (-1, -1).
  w.set((y - ay) / before + (by - y) / after, -(x - ax) / before - (bx - x) / after, 0);
  return w.applyMatrix3(normals).normalize();
}

/**
 * Makes 6 sides, 12 edge strips and 8 corner triangles. Each face has vertices of its own, so it
 * is shaded evenly; `add` welds them again for the ink.
 */
function cutBox(width: number, height: number, depth: number, r: number): BufferGeometry {
  const half = [width / 2, height / 2, depth / 2];
  const p: number[] = [];
  const n: number[] = [];
  const [e1, e2] = [new Vector3(), new Vector3()];
  // The point lies on the outer side along `axis` and `r` further in along the others: a cube of 2
  // with r = 0.2, all signs 1 and axis 0 gives (1, 0.8, 0.8).
  const corner = (signs: number[], axis: number) =>
    new Vector3(...signs.map((sign, k) => sign * ((half[k] ?? 0) - (k === axis ? 0 : r))));
  const face = (corners: Vector3[], side: Vector3) => {
    const [a, b, c] = corners as [Vector3, Vector3, Vector3];
    // Compares the winding with the wanted side and reverses it if they disagree, so callers may
    // list corners either way round.
    const inside = e1.subVectors(b, a).cross(e2.subVectors(c, a)).dot(side) < 0;
    const order = inside ? corners.toReversed() : corners;
    for (const k of order.length === 3 ? [0, 1, 2] : [0, 1, 2, 0, 2, 3]) {
      p.push(...(order[k] ?? a));
      n.push(...side);
    }
  };
  for (let k = 0; k < 3; k++) {
    const i = (k + 1) % 3;
    const j = (k + 2) % 3;
    for (const s of [-1, 1]) {
      const point = (a: number, b: number, axis = k) => {
        const signs = [0, 0, 0];
        signs[k] = s;
        signs[i] = a;
        signs[j] = b;
        return corner(signs, axis);
      };
      const side = new Vector3().setComponent(k, s);
      face([point(-1, -1), point(1, -1), point(1, 1), point(-1, 1)], side);
      for (const t of [-1, 1]) {
        // The strip joins side `k` to side `i`, facing halfway between them. Each axis pairs only
        // with the next one, so no edge is made twice.
        face([point(t, -1), point(t, 1), point(t, 1, i), point(t, -1, i)], side.clone().setComponent(i, t).normalize());
      }
    }
  }
  for (const x of [-1, 1]) for (const y of [-1, 1]) for (const z of [-1, 1]) face([0, 1, 2].map((k) => corner([x, y, z], k)), new Vector3(x, y, z).normalize()); // prettier-ignore
  const shape = new BufferGeometry();
  shape.setAttribute('position', new Float32BufferAttribute(p, 3));
  shape.setAttribute('normal', new Float32BufferAttribute(n, 3));
  return shape;
}
