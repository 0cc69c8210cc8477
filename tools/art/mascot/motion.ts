import type { MascotId } from '@/art/mascot/mascotIds';
import { WHITE } from '../svg';
import { FACES } from './cast';
import type { HeadLook } from './figure';
import type { Thing } from './things';

/**
 * Moving faces are the still ones with a few values changed from frame to frame. Each loop ends
 * where it starts, and stays inside the still picture's frame, so that one can replace the other.
 */

const FRAMES = 16;

/** Back and forth, `times` a loop. */
const swing = (t: number, times = 1) => Math.sin(2 * Math.PI * t * times);
/** Up and down once between two moments, 0 to 1. */
const hump = (t: number, from: number, to: number) => (t > from && t < to ? Math.sin((Math.PI * (t - from)) / (to - from)) : 0);
/** Down on every beat, as if the head bounced. */
const bounce = (t: number, times = 1) => Math.abs(Math.cos(Math.PI * t * times));

const glint = (x: number, y: number, strength: number, size = 1, c?: string): Thing[] =>
  strength > 0.1 ? [['spark', x, y, { c, sx: size * strength, turn: 40 * strength }]] : [];

type Motion = { ms: number; at: (t: number) => Partial<HeadLook> };

const MOTION: Record<MascotId, Motion> = {
  '01-cheeky': {
    ms: 1400,
    at: (t) => ({
      tilt: 5 * swing(t),
      gape: 1 + 0.18 * swing(t, 4),
      ...(t >= 0.5 && { eyes: ['wink', 'open'], brows: [[6, -6, 10], [0, 2, 8]] }),
    }),
  },
  '02-starstruck': {
    ms: 1100,
    at: (t) => ({
      stare: 1 + 0.14 * swing(t, 2),
      squash: 0.05 * bounce(t, 2),
      extra: [...glint(46, 52, hump(t, 0, 0.6), 0.9), ...glint(212, 84, hump(t, 0.4, 1), 0.9)],
    }),
  },
  '03-grinning': {
    ms: 1400,
    at: (t) => ({ tilt: 3 * swing(t), squash: 0.04 * bounce(t, 2), ...(hump(t, 0.6, 0.74) && { eyes: 'happy' }) }),
  },
  '04-affectionate': {
    ms: 1200,
    at: (t) => {
      const beat = hump(t, 0, 0.24) + 0.7 * hump(t, 0.26, 0.5);
      const rising: Thing = ['heart', 208 + 5 * swing(t), 112 - 70 * t, { sx: 0.95 * hump(t, 0, 1) }];
      return { stare: 1 + 0.2 * beat, squash: 0.04 * beat, extra: t > 0 ? [rising] : [] };
    },
  },
  '05-winking': {
    ms: 1600,
    at: (t) => {
      const wink = hump(t, 0.3, 0.9);
      return { tilt: -6 * wink, ...(!wink && { eyes: 'open' }), extra: glint(60, 112, hump(t, 0.36, 0.66), 1.1) };
    },
  },
  '06-cool': {
    ms: 1800,
    at: (t) => ({
      tilt: -4 * hump(t, 0.1, 0.9),
      brows: [[0, 4, 6], [9 + 5 * hump(t, 0.2, 0.8), -6, 10]],
      extra: glint(160, 128, hump(t, 0.4, 0.75), 1.1),
    }),
  },
  '07-laughing': {
    ms: 800,
    at: (t) => ({
      tilt: 4 * swing(t),
      squash: 0.07 * bounce(t, 2),
      gape: 1 + 0.12 * swing(t, 2),
      extra: [
        ['tear', 52 - 16 * t, 152 - 26 * t, { turn: 30 - 70 * t, sx: 1 - 0.4 * t }],
        ['tear', 190 + 22 * t, 152 - 26 * t, { turn: -30 + 70 * t, sx: 1 - 0.4 * t }],
      ],
    }),
  },
  '08-sad': {
    ms: 2200,
    at: (t) => ({
      look: [0, 3 * hump(t, 0, 1)],
      gape: 1 + 0.14 * swing(t, 4),
      squash: 0.03 * hump(t, 0, 1),
      extra: [['tear', 78, 166 + 30 * t, { sx: Math.min(1, 0.3 + 3 * t) * (t > 0.85 ? 0.6 : 1) }]],
    }),
  },
  '09-angry': {
    ms: 900,
    at: (t) => ({
      look: [3 * swing(t, 4), 0],
      tilt: 1.5 * swing(t, 4),
      grow: -7 + 7 * swing(t, 2),
      sway: 7 * swing(t),
    }),
  },
  '10-silly': {
    ms: 1200,
    at: (t) => ({
      tilt: 3 + 3 * swing(t),
      gape: 1 + 0.2 * swing(t, 4),
      ...(t >= 0.5 && { eyes: ['squeeze', 'wide'], brows: [[0, 6, 6], [7, -4, 10]] }),
    }),
  },
  '11-sleepy': {
    ms: 3000,
    at: (t) => {
      const nod = t < 0.7 ? Math.sin((Math.PI / 2) * Math.min(1, t / 0.6)) : 0;
      if (t >= 0.7 && t < 0.82) return { eyes: 'open', brows: [9, -10, 8], gape: 0.8, sway: 0 };
      return { tilt: 6 * nod, look: [0, 5 * nod], squash: 0.05 * nod, gape: 1 + 0.6 * hump(t, 0, 0.4), ...(t > 0.25 && t < 0.7 && { eyes: 'calm' }) };
    },
  },
  '12-surprised': {
    ms: 1200,
    at: (t) => ({
      stare: 1 + 0.12 * hump(t, 0.1, 0.8),
      gape: 1 + 0.5 * hump(t, 0.1, 0.8),
      squash: 0.08 * hump(t, 0, 0.16) + 0.03 * hump(t, 0.75, 1),
      look: [1.5 * swing(t, 4), 0],
      sway: 5 * swing(t, 2),
    }),
  },
  '13-sarcastic': {
    ms: 2200,
    at: (t) => ({ look: [-5 * swing(t), 0], tilt: 3 * swing(t), brows: [[0, 8, 5], [10 + 4 * hump(t, 0.3, 0.7), -8, 10]] }),
  },
  '14-confident': {
    ms: 1600,
    at: (t) => ({ sway: 7 * swing(t, 2), tilt: -3 * hump(t, 0, 1), extra: glint(152, 172, hump(t, 0.35, 0.7), 1.1, WHITE) }),
  },
  '15-shy': {
    ms: 2400,
    at: (t) => ({ look: [-7 * hump(t, 0.1, 0.8), 3 * hump(t, 0.1, 0.8)], tilt: -5 * hump(t, 0.1, 0.8), ...(hump(t, 0.84, 0.94) && { eyes: 'calm' }) }),
  },
  '16-nervous': {
    ms: 1200,
    at: (t) => ({
      look: [2.5 * swing(t, 4), 0],
      stare: 1 + 0.05 * swing(t, 2),
      extra: [['tear', 186, 100 + 44 * t, { sx: 0.9 * Math.min(1, 0.4 + 3 * t, 4 * (1 - t)) }]],
    }),
  },
  '17-unimpressed': {
    ms: 2600,
    at: (t) => ({ look: [4 * hump(t, 0, 0.5), 0], tilt: 2.5 * hump(t, 0, 0.5), ...(t > 0.6 && t < 0.78 && { eyes: 'calm' }) }),
  },
  '18-bow-happy': { ms: 1200, at: (t) => ({ tilt: 5 * swing(t), squash: 0.04 * bounce(t, 2), gape: 1 + 0.1 * swing(t, 2) }) },
  '19-bold-happy': {
    ms: 1000,
    at: (t) => ({ grow: -8 + 8 * swing(t, 2), sway: 6 * swing(t), gape: 1 + 0.1 * swing(t, 2), squash: 0.04 * bounce(t, 2) }),
  },
  '20-peaceful': { ms: 3000, at: (t) => ({ sway: 8 * swing(t), squash: 0.015 + 0.015 * swing(t) }) },
};

/** The frames of a face, and how long each of them stands. */
export function movingFace(id: MascotId): { looks: HeadLook[]; frameMs: number } {
  const { ms, at } = MOTION[id];
  const looks = Array.from({ length: FRAMES }, (_, i) => {
    const t = i / FRAMES;
    const change = at(t);
    // A head that leans to the right would push its tail through the floor.
    return { ...FACES[id], sway: 5 * swing(t), lift: 1.4 * Math.max(0, change.tilt ?? 0), ...change };
  });
  return { looks, frameMs: Math.round(ms / FRAMES) };
}
