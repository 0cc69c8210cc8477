/* oxlint-disable typescript/restrict-template-expressions -- a scene is measured from its width and height */
import { O, fill, shine, solid, spark } from './pen.mjs';

/**
 * Each row is x and y as fractions of the scene, then a radius in plain units. Only the place
 * follows the scene's size: at 300 by 150 the first star lands at 24, 30 and keeps a radius of 4
 * times 1.3, or 5.2.
 */
const STARS = [[.08, .2, 4], [.2, .42, 2.5], [.3, .14, 3], [.72, .16, 3.5], [.86, .36, 2.5], [.94, .14, 4]];
const WINDOWS = [[.05, .7], [.13, .74], [.24, .64], [.76, .66], [.84, .62], [.93, .7]];

/**
 * Later shapes cover earlier ones, so the bodies come first and the heads after them. The bodies
 * end at y 84; rooftop shifts the pair by h - 88, which puts that edge at h - 4, hidden by the
 * roof strip painted afterwards from h - 9.
 */
const two = `${solid('M4 84Q2 44 28 42T54 84Z', '#F06BA8', '#C9407F')}${solid('M48 84Q46 40 74 38T100 84Z', '#8F6BEA', '#5E44C2')}
  ${solid('M12 24Q12 4 30 4T50 26Q50 44 32 45T12 24Z', '#3D283B', '#221422')}${solid('M26 40Q36 40 36 52T28 78Q20 70 22 56Z', '#3D283B', '#221422', { w: 2.6 })}${solid(O(30, 64, 5, 4), '#FFC21A', '#E08F00', { w: 2.2 })}
  ${solid('M52 20Q54 0 72 1T92 24Q92 42 74 42T52 20Z', '#302332', '#1A121C')}${fill('M58 36q14 8 28 0v7q-14 6-28 0Z', '#B98668', 'stroke="#0E1A1F" stroke-width="2.6" stroke-linejoin="round"')}${shine('M20 16q3-6 9-7', 3, .35)}`;

/**
 * Drawn round 0,0 with the bowl's bottom at y 12. Placed at h - 20, the bowl ends at h - 8, just
 * over the roof's line at h - 9, so a change to the bowl's depth needs a new height in rooftop.
 */
const lamp = (x, y) => `<g transform="translate(${x} ${y})"><circle r="20" fill="#FFE08A" opacity=".3"/><path d="M0-14q7 8 0 14q-7-6 0-14Z" fill="#FFD25A" stroke="#0E1A1F" stroke-width="2"/><path d="M-12 1H12Q10 12 0 12T-12 1Z" fill="#D9703C" stroke="#0E1A1F" stroke-width="2.4"/></g>`;

/** Two heads together on a roof, a big moon and the town below: the couples' corner. */
export const rooftop = (w, h) => `<defs><linearGradient id="dusk" x2="0" y2="1"><stop stop-color="#2B1B52"/><stop offset=".6" stop-color="#8A3B86"/><stop offset="1" stop-color="#F08A9B"/></linearGradient><radialGradient id="glow"><stop stop-color="#FFF3D0" stop-opacity=".8"/><stop offset="1" stop-color="#FFE0A8" stop-opacity="0"/></radialGradient></defs>
  <path fill="url(#dusk)" d="M0 0H${w}V${h}H0Z"/><circle cx="${w / 2}" cy="${h * .42}" r="${h * .7}" fill="url(#glow)"/><circle cx="${w / 2}" cy="${h * .42}" r="${h * .3}" fill="#F7C46C"/><circle cx="${w * .48}" cy="${h * .38}" r="${h * .25}" fill="#FFE0A0"/>
  ${STARS.map(([x, y, r]) => spark(w * x, h * y, r * 1.3, '#FFF3DE')).join('')}
  <path d="M0 ${h}V${h * .62}h28v-12h22v18h30v-26h26v22h34v-10h20v${h}ZM${w} ${h}V${h * .58}h-34v14h-24v-24h-30v20h-30v-8h-26v${h}Z" fill="#3A1D52"/>${WINDOWS.map(([x, y]) => `<rect x="${w * x}" y="${h * y}" width="5" height="6" fill="#FFC96B"/>`).join('')}
  <g transform="translate(${w / 2 - 50} ${h - 88})">${two}</g>
  <path d="M0 ${h - 9}H${w}V${h}H0Z" fill="#FFB07A"/><path d="M0 ${h - 9}H${w}" stroke="#0E1A1F" stroke-width="3"/>${lamp(w * .24, h - 20)}${lamp(w * .74, h - 20)}`;
