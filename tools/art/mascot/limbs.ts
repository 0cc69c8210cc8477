import { BLUE } from '../palette';
import { INK, type Part, WHITE, at, colourOf, fade, fill, inkOf, line, oval, solid } from '../svg';
import type { Tone } from './body';

type Rod = [x1: number, y1: number, x2: number, y2: number, width: number];

/** A hand points along +x from its wrist; its thumb is below. */
const HANDS: Record<string, { rods: Rod[]; lines?: string }> = {
  open: { rods: [[6, 0, 10, 0, 21], [9, -7, 18, -16, 9], [12, -2, 25, -5, 9], [11, 5, 22, 9, 9], [3, 6, 4, 18, 9]] },
  fist: { rods: [[6, -2, 11, -2, 20], [6, 3, 10, 3, 20], [3, 8, 11, 11, 9]], lines: 'M 13,-4 L 20,-4 M 13,2 L 20,2' },
  point: { rods: [[6, 0, 9, 0, 21], [9, -5, 27, -6, 9], [3, 7, 11, 11, 9]] },
  thumb: { rods: [[6, 0, 11, 0, 21], [4, 4, 2, 20, 10]], lines: 'M 13,-4 L 20,-4 M 13,2 L 20,2' },
  flat: { rods: [[6, -1, 21, -2, 17], [4, 5, 13, 9, 8]] },
};

const SHOULDERS = { left: [60, 170], right: [180, 170] } as const;
export type Side = keyof typeof SHOULDERS;

export type Arm = {
  /** The elbow's pull, then the wrist. */
  via: [x: number, y: number];
  to: [x: number, y: number];
  turn?: number;
  hand?: 'open' | 'fist' | 'point' | 'thumb' | 'flat';
  /** Thumb above. */
  flip?: boolean;
};

export function arm(side: Side, { via, to, hand = 'fist', turn = 0, flip = false }: Arm, tone: Tone, id: string): string {
  const [x, y] = SHOULDERS[side];
  const { rods, lines } = HANDS[hand]!;
  const sleeve: Part = { d: `M ${x},${y} Q ${via.join()} ${to.join()}`, w: 14, c: `url(#${id})`, cut: true };
  const fingers = rods.map(([x1, y1, x2, y2, w]): Part => ({ d: `M ${x1},${y1} L ${x2},${y2}`, w, c: tone.tip }));
  const wrist = (inside: string) => at(...to, inside, { turn, sx: 1, sy: flip ? -1 : 1 });
  return [
    fade(id, { from: [x, y, tone.base], to: [...to, tone.tip], start: 0.2 }),
    inkOf(sleeve),
    wrist(fingers.map((finger) => inkOf(finger)).join('')),
    colourOf(sleeve),
    wrist(fingers.map(colourOf).join('') + (lines ? line(lines, 3) : '')),
  ].join('');
}

export type Foot = [x: number, y: number, turn?: number, bare?: boolean];

const SOLE = 'M -23,9 C -23,1 23,1 23,9 L 23,14 C 23,20 -23,20 -23,14 Z';
const TOES = 'M -16,9 C -18,-8 18,-8 16,9 C 15,14 -15,14 -16,9 Z';

/** The blue-strapped rubber chappals are part of the character. */
export function foot([x, y, turn = 0, bare = false]: Foot, tone: Tone): string {
  const leg = solid([{ d: 'M 0,-26 L 0,0', w: 13, c: tone.deep }]);
  const dressed = [
    solid([{ d: SOLE, c: BLUE }]),
    oval(0, 9.5, 23, 6.5, WHITE),
    fill(TOES, tone.tip),
    line('M -17,7 C -12,-2 -4,0 0,8 C 4,0 12,-2 17,7', 5.5, BLUE),
  ].join('');
  const naked = fill(TOES, tone.tip, `stroke="${INK}" stroke-width="10" paint-order="stroke"`);
  return at(x, y, leg + (bare ? naked : dressed), { turn });
}
