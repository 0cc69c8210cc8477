/*
 * Paints the far background as flat cards, and the kites that hang much nearer. `skyGeo` goes from
 * the sky bands at z -600 to the trees at -578, with `oldGate` between the far and the near
 * houses. Colours are mixed from those of the hour, so the scene follows the time of day. House
 * sizes come from sums on the index, so they look uneven but are the same on every build.
 */
import { Geo, INK, oval, rect } from '@/games/stage3d/toon/Geo';
import { type Hour, blend } from '../streetHours';
import { C } from './colours';

const WINDOW = '#FFE9A3';

/** A four-towered gate at the end of every road. */
function oldGate(g: Geo, hour: Hour): void {
  // `y` is the foot of the wall, so walls stack by adding heights: 0 to 58, then 62, 75 and 78.
  const wall = (x: number, y: number, w: number, h: number, colour = hour.gate, z = -585) => g.card(rect(w, h), [x, y + h / 2, z], colour);
  const pale = blend(hour.gate, C.white, 0.18);
  const dark = blend(hour.gate, hour.haze, 0.55);
  const arch = (a: number, b: number, x: number, y: number, colour: string) => g.card(oval(a, b, 12, 0, 1), [x, y, -584], colour);
  wall(0, 0, 62, 58);
  wall(0, 58, 68, 4, pale);
  wall(0, 62, 58, 13);
  wall(0, 75, 62, 3, pale);
  arch(11, 30, 0, 20, dark);
  // The straight part of the doorway is 22 wide, twice the arch's 11, and ends at 20 where the
  // curve starts.
  wall(0, 0, 22, 20, dark, -584);
  for (const x of [-21, 21]) {
    arch(5, 12, x, 14, dark);
    wall(x, 0, 10, 14, dark, -584);
  }
  for (let k = 0; k < 7; k++) arch(2.4, 7, 7.5 * k - 22.5, 64, blend(hour.gate, WINDOW, 0.8));
  for (const x of [-35, 35]) {
    wall(x, 0, 9, 106);
    for (const y of [44, 70, 92]) wall(x, y, 14, 3.4, blend(hour.gate, C.white, 0.22));
    arch(7, 11, x, 106, hour.gate);
    wall(x, 114, 1.4, 12);
    // A darker strip down the right part of both towers, as if the light came from the left.
    wall(x + 2.7, 0, 3.4, 106, blend(hour.gate, INK, 0.12), -583);
  }
}

/** All that never comes nearer, from back to front. `rich` adds sun and clouds. */
export function skyGeo(hour: Hour, rich: boolean): Geo {
  const g = new Geo({ line: 0 });
  // Each band begins with the colour the last one ended in, so no seam shows at 12 or 78.
  g.band(840, -60, 12, -600, hour.haze, hour.haze).band(840, 12, 78, -600, hour.haze, hour.mid).band(840, 78, 210, -600, hour.mid, hour.top);
  if (rich) {
    for (const [r, t] of [[62, 0.12], [47, 0.45], [33, 1]] as const) g.card(oval(r, r, 36), [8, 50, -595], blend(hour.sun, '#FFF8DC', t)); // prettier-ignore
    for (const [x, y, k] of [[-70, 128, 1], [64, 112, 0.8], [-20, 158, 0.6]] as const) {
      for (const [dx, r] of [[-17, 9], [0, 14], [16, 10]] as const) {
        // `k` scales the puffs and their distances alike, so all the clouds keep one shape.
        g.card(oval(r * k * 1.3, r * k, 14, 0, 1), [x + dx * k, y, -594], blend(hour.mid, C.white, 0.55));
      }
    } // prettier-ignore
  }
  for (let i = 0; i < 22; i++) {
    // Heights run from 22 to 44: i = 1 gives 36 and i = 2 gives 27.
    const h = 22 + ((i * 37) % 23);
    g.card(rect(17, h), [-210 + 20 * i, h / 2, -590], hour.far);
  }
  oldGate(g, hour);
  for (let i = 0; i < 16; i++) {
    const x = -176 + 23 * i;
    // Leaves the gate's doorways open to view: the houses at -15, 8 and 31 are left out.
    if (Math.abs(x) < 34) continue;
    const h = 16 + ((i * 53) % 17);
    g.card(rect(22, h), [x, h / 2, -580], hour.near);
    for (const dx of [-4, 4]) g.card(rect(2.6, 3.4), [x + dx, h / 2 + 5.7, -579], blend(hour.near, WINDOW, 0.8));
  }
  const trees = blend(hour.near, '#3A9413', 0.22);
  for (let i = 0; i < 24; i++) g.card(oval(9 + (i % 3) * 2, 8 + (i % 2) * 3, 12, 0, 1), [-170 + 15 * i, 0, -578], trees);
  return g;
}

export function kitesGeo(): Geo {
  const g = new Geo({ line: 0.8 });
  for (const [x, y, k, paper, top] of [[4.2, 13.2, 0.95, C.yellow, C.pink], [-5.4, 9.3, 0.62, C.green, C.white]] as const) {
    g.card([[0, -1.2 * k], [0.85 * k, 0], [0, k], [-0.85 * k, 0]], [x, y, -60, 0, 0, -0.35], paper);
    g.card([[-0.85 * k, 0], [0.85 * k, 0], [0, k]], [x, y, -59.9, 0, 0, -0.35], top, { line: 0 });
    for (let q = 0; q < 6; q++) {
      // The tilt swings the kite's lower tip to about 0.41 * k left of its centre, so the tail
      // starts near there. Pieces are 0.62 * k long but 0.58 * k apart and overlap slightly, while
      // the sine sways them.
      const at = [x - 0.45 * k - 0.12 * Math.sin(q * 1.4) - 0.1 * q, y - 1.35 * k - 0.58 * k * q, -60, 0, 0, 0.3 * Math.cos(q * 1.4)] as const;
      g.card(rect(0.06, 0.62 * k), at, C.white, { line: 0 });
    }
  } // prettier-ignore
  return g;
}
