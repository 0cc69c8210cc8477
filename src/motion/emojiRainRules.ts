/*
 * Plans a shower of emojis: for each one a glyph, a size and a path that maps the part of the
 * burst gone by to a point. The path is one of three motions, rain, a fountain or a calm fade in
 * place, each made of a start delay and a position over time. All random numbers are drawn while
 * the drops are made, so a path gives the same point whenever it is asked for the same moment.
 */
import { clamp } from '@/core/clamp';
import { type FlightPath, flightPoint } from './Flight';

export interface EmojiDrop {
  id: number;
  e: string;
  size: number;
  path: FlightPath;
}

interface Shower {
  width: number;
  height: number;
  emojis: readonly string[];
  count: number;
  sizes: readonly [number, number];
  origin: { x: number; y: number } | null;
  calm: boolean;
  /** Milliseconds that the whole burst lasts. */
  duration: number;
}

/** Fades everything out in the last moments of a burst. */
const TAIL_MS = 200;
const GRAVITY = 1700;
/** How fast a drop of rain comes up to its speed, in seconds. */
const TAU = 0.35;

export function makeDrops({ width, height, emojis, count, sizes, origin, calm, duration }: Shower, random: () => number): EmojiDrop[] {
  const between = (a: number, b: number) => a + (b - a) * random();
  const [smallest, largest] = sizes;

  /** Seconds since its start, and where it is then. */
  type Motion = { delay: number; at: (t: number) => ReturnType<typeof flightPoint> };

  const rain = (size: number, r0: number): Motion => {
    // From 0 for the smallest to 1 for the largest: with sizes 20 to 40, a drop of 30 gets 0.5.
    // The floor of 1 avoids dividing by zero when both sizes are equal.
    const bulk = (size - smallest) / Math.max(1, largest - smallest);
    const x0 = between(0, width - size);
    const y0 = -size - between(0, 0.18 * height);
    // Large drops fall faster and sway less, from 0.6 of the height a second with 20 pixels of
    // sway to 1.05 with 6.
    const speed = height * (0.6 + 0.45 * bulk);
    const drift = between(-15, 15);
    const sway = 6 + 14 * (1 - bulk);
    const frequency = between(0.5, 1.2);
    const phase = between(0, 2 * Math.PI);
    const spin = between(-80, 80);
    return {
      delay: between(0, count > 10 ? 520 : 300),
      at: (t) => {
        const swing = 2 * Math.PI * frequency * t + phase;
        // Sets out at a quarter of `speed` and nears the full speed as the exponential dies away.
        const y = y0 + speed * t - 0.75 * speed * TAU * (1 - Math.exp(-t / TAU));
        // Fades in over 0.08 s and out over the last 1.5 sizes above the bottom edge.
        return flightPoint({
          x: x0 + drift * t + sway * Math.sin(swing),
          y,
          rotate: r0 + spin * t + 0.9 * sway * Math.cos(swing),
          opacity: Math.min(1, t / 0.08) * clamp((height - y) / (1.5 * size)),
        });
      },
    };
  };

  const fountain = (size: number, r0: number, from: { x: number; y: number }): Motion => {
    // Straight up, give or take 0.8 radians.
    const angle = -Math.PI / 2 + between(-0.8, 0.8);
    const speed = between(520, 940);
    const spin = between(-260, 260);
    const life = between(1.2, 1.6);
    return {
      delay: between(0, 90),
      // Sideways travel slows towards a limit while gravity bends the height: thrown straight up
      // at 850, a drop peaks after 0.5 s. Half the size is taken off to centre it on the origin.
      at: (t) =>
        flightPoint({
          x: from.x - size / 2 + 0.9 * Math.cos(angle) * speed * (1 - Math.exp(-t / 0.9)),
          y: from.y - size / 2 + Math.sin(angle) * speed * t + (GRAVITY / 2) * t * t,
          rotate: r0 + spin * t,
          scale: Math.min(1, 0.35 + (0.65 * t) / 0.14),
          opacity: clamp((life - t) / (0.3 * life)),
        }),
    };
  };

  const still = (size: number, r0: number, i: number): Motion => {
    const x = between(0, width - size);
    const y = between(0.08 * height, 0.4 * height);
    return {
      delay: 70 * i,
      // Appears over 0.27 s and fades over the next 0.63 s. Later times clamp to 0.
      at: (t) => {
        const u = t / 0.9;
        return flightPoint({ x, y, rotate: r0, opacity: clamp(u < 0.3 ? u / 0.3 : (1 - u) / 0.7) });
      },
    };
  };

  return Array.from({ length: Math.max(0, Math.floor(count)) }, (_, id) => {
    const size = between(smallest, largest);
    const r0 = between(-25, 25);
    // Calm mode comes before an origin, so a calm fountain stands still too.
    const { delay, at } = calm ? still(size, r0, id) : origin ? fountain(size, r0, origin) : rain(size, r0);
    return {
      id,
      e: emojis[id % emojis.length]!,
      size,
      // Turns the part into milliseconds, then into seconds since this drop's own start. With a
      // duration of 2000 and a delay of 500, part 0.5 asks for 0.5 s, and part 0.95 halves the
      // opacity.
      path: (part) => {
        const now = part * duration;
        const point = at(Math.max(0, now - delay) / 1000);
        return { ...point, opacity: now <= delay ? 0 : point.opacity * clamp((duration - now) / TAIL_MS) };
      },
    };
  });
}
