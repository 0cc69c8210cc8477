/*
 * Draws two arms with one phone between them, at any width; the height keeps the proportion of 202
 * to 560, so 280 wide gives 101 high. The arms go behind the phone and fingertips in the same two
 * skin colours are laid over its edges, which makes the hands seem to grip it.
 */
import { RR, fill, flame, line, rod, solid } from './pen.mjs';

const PALM = '#C98555';
const DARK = '#8A5431';

/**
 * flip mirrors the arm about x 160, the middle of the phone: x becomes 320 - x, so a sleeve that
 * starts at -140 starts at 460 instead.
 */
const arm = (skin, bangle, sleeve, flip) =>
  `<g ${flip ? 'transform="translate(320 0) scale(-1 1)"' : ''}>${rod('M-140 168Q30 182 70 138', sleeve, 44, 3.5)}${rod('M58 148 92 118', skin, 28, 3.5)}${rod('M92 106 126 92M96 118 132 110M98 130 130 127', skin, 12, 3.2)}${fill('M72 118Q92 92 108 100L112 134Q96 150 82 142Z', skin)}${line('M54 128 78 156', bangle, 5)}</g>`;

/** Two hands, one phone: it changes teams. The sleeves reach beyond the edges of any screen. */
export const handover = (width) => `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${Math.round((width * 202) / 560)}" viewBox="-120 -14 560 202">
  <g stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".6"><path d="M160 4v-14M112 16l-8-12M208 16l8-12"/></g>
  ${arm(PALM, '#FFC21A', '#E0327C')}${arm(DARK, '#2A1712', '#2493F2', true)}
  <g transform="rotate(7 160 96)">${solid(RR(112, 8, 96, 178, 20), '#26343D', '#0E1A1F', { w: 4, lift: 5 })}${solid(RR(119, 17, 82, 160, 13), '#ED7006', '#C4560A', { w: 3, off: [-5, -5] })}${flame('01-cheeky', 121, 34, 78)}</g>
  ${rod('M118 88 128 92M116 104 127 107M117 120 126 121', PALM, 11, 3)}${rod('M203 96 193 97M204 111 193 112M202 126 193 126', DARK, 11, 3)}</svg>`;
