/*
 * Holds short looping clips, each a function from a moment to a whole SVG picture 360 units wide.
 * No state passes between frames, so they can be drawn in any order. Scenery comes from the
 * backdrops and characters from the figures, while the motion is worked out here from the time
 * alone. Within a picture, later markup covers earlier markup, so the order of the pieces is part
 * of the drawing.
 */
import { C } from '@/ui/tokens';
import { dots, sky, skyline, sun } from './backdrops';
import { auto, bust, car, glass, head, INK, lookOf, momo, words } from './figures';

interface Clip {
  height: number;
  seconds: number;
  /** The picture at a time from 0 to 1; the end meets the beginning. */
  draw: (t: number) => string;
}

/**
 * With a whole number of `times` the wave is back at its start when t reaches 1; a fraction would
 * make the loop jump.
 */
const wave = (t: number, times = 1) => Math.sin(t * times * 2 * Math.PI);
const TALL = 640;

const ride: Clip = {
  height: 200,
  seconds: 4,
  // The road's dashes repeat every 24 + 21 = 45 units, so an offset of 450 moves them ten whole
  // repeats and closes the loop. The road starts at 138, just above the skyline's ground at 140,
  // and so hides the feet of the houses.
  draw: (t) => `${sky('sunset', 360, 200)}${sun(270, 70, 26, 'sunset')}<g transform="translate(${-360 * t})">${skyline('sunset', 720, 140)}</g><path fill="#3A2550" d="M0 138h360v62H0Z"/><path stroke="#FFD98A" stroke-width="3" stroke-dasharray="24 21" stroke-dashoffset="${t * 450}" d="M0 172h360"/>
<g transform="translate(0 ${wave(t, 6) * 2})">${auto(170, 164, 1.6, 'HORN? WHY')}</g><g transform="translate(${340 - 420 * t})">${car(60, 196, C.blue, 1.2)}</g>`,
};

const pour: Clip = {
  height: TALL,
  seconds: 4,
  draw: (t) => {
    // The quarter turn back starts the wave at its lowest: lift goes from 40 to 260 at half time
    // and back, which moves `top` from 338 up to 118. The stream is drawn from `top`, so it
    // stretches along.
    const lift = 150 + wave(t - 0.25) * 110;
    const top = TALL - lift - 262;
    const sway = wave(t) * 6;
    // Each bubble climbs through 80 units and wraps round. In one loop t * 320 is four full
    // climbs, so the end matches the beginning; another factor should stay a multiple of 80.
    const flow = Array.from({ length: 9 }, (_, i) => `<circle cx="${186 + ((i * 37) % 41) - 20}" cy="${514 - ((i * 47 + t * 320) % 80)}" r="${3 + (i % 3)}"/>`).join('');
    return `<path fill="${C.yellow}" d="M0 0h360v${TALL}H0Z"/>${dots(360, TALL, '#ffffff66')}${words(180, 84, 'CUTTING', 50, { display: true })}${words(180, 116, 'with full confidence', 19)}
<path fill="#8A5A3A" d="M0 520h360v120H0Z"/><path fill="#A86F48" d="M0 520h360v10H0Z"/><path d="M${198 + sway} ${top - 14}Q${202 + sway} ${(top + 500) / 2} 184 500" fill="none" stroke="#C9772A" stroke-width="11" stroke-linecap="round"/>
<g transform="translate(${150 + sway} ${top}) rotate(62)">${glass(0, 10, 4)}</g><g transform="translate(184 524)">${glass(0, 0, 7)}</g><g fill="#fff" opacity=".5">${flow}</g>`;
  },
};

const loading: Clip = {
  height: TALL,
  seconds: 5,
  draw: (t) => {
    // Climbs to 73 at half time, reaches 99 shortly before 0.7 and sticks there until 0.75. Then
    // it tumbles, 64 at 0.8, down to 2 just before 0.9.
    const done = t < 0.75 ? Math.min(99, Math.round(t * 145)) : Math.max(2, Math.round(99 - (t - 0.75) * 700));
    const who = lookOf(7, { shirt: C.yellow });
    // Bar colour, face and shaking all switch at the same 0.75 as the number, so move them
    // together. The bar is never narrower than 28, twice its corner radius, which keeps its ends
    // round.
    return `<path fill="${C.purple}" d="M0 0h360v${TALL}H0Z"/>${dots(360, TALL, '#ffffff44')}${words(180, 130, 'bas do minute', 42, { fill: '#fff', display: true })}
<rect x="36" y="170" width="288" height="40" rx="20" fill="${INK}"/><rect x="42" y="176" width="${Math.max(28, done * 2.76)}" height="28" rx="14" fill="${t < 0.75 ? C.green : C.red}"/>${words(180, 250, `${done}%`, 34, { fill: '#fff', display: true })}
<g transform="rotate(${t < 0.75 ? wave(t, 4) * 2 : wave(t, 14) * 4} 180 640)">${bust(180, TALL, who, t < 0.75 ? 'happy' : 'shocked', 5.4)}</g>`;
  },
};

const snooze: Clip = {
  height: TALL,
  seconds: 4,
  draw: (t) => {
    const rings = t < 0.6;
    const shake = rings ? wave(t, 22) * 7 : 0;
    const who = lookOf(12);
    // Squaring makes the phone fall faster and faster: about 83 units at 0.7 and the full 520 from
    // 0.85 on. The same value turns it, up to 65 degrees.
    const fall = rings ? 0 : Math.min(1, (t - 0.6) * 4) ** 2 * 520;
    // The table and bed come after the phone, so it drops behind them.
    return `<path fill="#2B3350" d="M0 0h360v${TALL}H0Z"/><circle cx="290" cy="80" r="30" fill="#FFF3D0"/><circle cx="302" cy="72" r="25" fill="#2B3350"/>
<g transform="translate(180 ${230 + fall}) rotate(${shake + fall / 8})"><rect x="-70" y="-120" width="140" height="220" rx="24" fill="${INK}"/><rect x="-61" y="-110" width="122" height="200" rx="17" fill="#FFF8F2"/>${words(0, -30, '6:05', 42, { display: true })}<rect x="-46" y="20" width="92" height="36" rx="18" fill="${C.green}"/>${words(0, 44, 'Snooze', 17)}</g>
<path fill="#5B3A2A" d="M0 560h360v80H0Z"/><path fill="#fff" d="M20 490h140c20 0 20 74 0 76H20Z"/><g transform="translate(110 520) rotate(-80) scale(2.400)">${head(who, 'asleep')}</g><path fill="${C.pink}" d="M140 ${500 + wave(t, 2) * 5}q120-40 220 0v66H140q-16-30 0-66Z"/>${rings ? '' : words(200 + wave(t, 2) * 8, 440, 'zzz', 40, { fill: '#fff', display: true })}`;
  },
};

const vanish: Clip = {
  height: 360,
  seconds: 4,
  draw: (t) => {
    // One momo goes at each eighth of the loop: four are left at 0.25 and none from 0.75, when the
    // question appears.
    const left = Math.max(0, 6 - Math.floor(t * 8));
    // The picture keeps the front of this list, so the last place empties first.
    const places = [[130, 140], [180, 120], [230, 140], [130, 210], [180, 228], [230, 210]] as const;
    // The absolute value turns four waves into eight reaches, one for each eighth. The hand is
    // furthest in halfway through and fully back at the moment a momo disappears, so changing the
    // 4 here means changing the 8 above. The last two reaches find an empty plate.
    const reach = Math.abs(wave(t, 4)) * 120;
    return `<path fill="${C.green}" d="M0 0h360v360H0Z"/>${dots(360, 360, '#ffffff44')}<circle cx="180" cy="186" r="126" fill="#00000022"/><circle cx="180" cy="178" r="126" fill="#E6ECEF"/><circle cx="180" cy="178" r="104" fill="#fff"/>${places.slice(0, left).map(([x, y]) => momo(x, y, 1.5)).join('')}${left ? '' : words(180, 188, 'who?', 40, { display: true })}
<path d="M380 ${380}L${370 - reach} ${370 - reach}" stroke="${lookOf(3).skin}" stroke-width="34" stroke-linecap="round"/>`;
  },
};

export const CLIPS: Record<string, Clip> = { ride, pour, loading, snooze, vanish };
