/* oxlint-disable typescript/restrict-template-expressions -- a shape is a row of numbers with its colours at the end */
// Snakes and Ladders. Numbers always lie on top: where a snake or a ladder crosses one, it slips under the number's plate.
import { SNAKES_BOARDS } from '@/games/snakes/snakesRules';
import { INK, O, fill, g, label, line, solid } from './pen.mjs';

/**
 * A negative k moves each channel towards black, a positive one towards white, and k must stay
 * within -1 to 1. For #60A5FA with -.28, the 96, 165 and 250 become 69, 119 and 180, giving
 * #4577b4. It reads six-digit colours only, and the padding keeps a small channel at two digits.
 */
const tone = (hex, k) => `#${[1, 3, 5].map((i) => { const v = parseInt(hex.slice(i, i + 2), 16); return Math.round(k < 0 ? v * (1 + k) : v + (255 - v) * k).toString(16).padStart(2, '0'); }).join('')}`;

/** The plump helper on milestone cells: chai, book, phones, crown, shield, or a wink with empty hands. Drawn round 0,0 in a box of 100. */
const helper = (kind) => {
  const arch = (x, w = 12) => line(`M${x} 54q${w / 2} -8 ${w} 0`, '#000', 5), eye = (x, y = 52) => `<ellipse cx="${x}" cy="${y}" rx="4.5" ry="6"/>`, o = 'stroke="#000" stroke-width="4.5" stroke-linejoin="round"';
  // A kind without an entry gets the wink, and prop then falls back to nothing. That is how
  // snakesBoard gets its faint figure by asking for 'plain'. The whole table is built on each
  // call, which uses up no clip ids as none of these parts calls solid.
  const face = { chai: arch(32) + arch(56) + line('M40 68Q50 77 60 68', '#000', 5), book: eye(38, 56) + eye(62, 56) + '<ellipse cx="50" cy="72" rx="4" ry="4.5"/>', phones: arch(32) + arch(56) + fill('M40 66H60Q50 78 40 66Z', '#000'), crown: eye(38) + eye(62) + fill('M36 66H64Q50 86 36 66Z', '#5E1022', 'stroke="#000" stroke-width="3" stroke-linejoin="round"'), shield: eye(38) + eye(62) + line('M30 42 44 46M70 42 56 46', '#000', 4.5) }[kind] ?? eye(38) + arch(56) + line('M40 68Q50 77 60 68', '#000', 5);
  const prop = { chai: line('M64 62q-4 -6 0 -12M74 62q-4 -6 0 -12', '#94A3B8', 3.5) + line('M80 74c14 -2 14 16 0 14', '#000', 9) + line('M80 74c14 -2 14 16 0 14', '#fff', 3.6) + `<rect x="58" y="68" width="24" height="26" rx="5" fill="#fff" ${o}/><rect x="61" y="71" width="18" height="6" rx="2" fill="#B45309"/>`,
    book: fill('M16 80 50 86V102L16 96Z', '#fff', o) + fill('M84 80 50 86V102L84 96Z', '#3B82F6', o) + line('M24 86 42 89M24 91 42 94', '#3B82F6', 2.5),
    phones: line('M17 52C17 -6 83 -6 83 52', '#1F2937', 7) + [5, 79].map((x) => `<rect x="${x}" y="44" width="16" height="26" rx="7" fill="#EF4444" ${o}/>`).join(''),
    crown: fill('M28 24 26 2 39 13 50-4 61 13 74 2 72 24Z', '#FACC15', o) + `<circle cx="50" cy="16" r="4" fill="#EF4444" stroke="#000" stroke-width="2.5"/>`,
    shield: fill('M50 66 74 72Q74 96 50 104Q26 96 26 72Z', '#22C55E', o) + line('M40 84l7 7 13-14', '#fff', 5) }[kind] ?? '';
  const egg = 'M50 14C74 14 88 34 88 58C88 84 74 100 50 100C26 100 12 84 12 58C12 34 26 14 50 14Z';
  // The shift by -50 brings the middle of the 100 box to 0,0, so callers can place and scale the
  // figure by its middle. The darker egg lies 5 lower and shows as its thickness; the prop comes
  // last so that phones and crown cover the head.
  return g('translate(-50 -50)', `<path d="${egg}" transform="translate(0 5)" fill="#D9601A" stroke="#000" stroke-width="6"/><path d="${egg}" fill="#FF8A3D" stroke="#000" stroke-width="6"/><ellipse cx="35" cy="32" rx="9" ry="5" fill="#fff" opacity=".5" transform="rotate(-25 35 32)"/><g fill="#FF5F7A" opacity=".6"><ellipse cx="27" cy="66" rx="6" ry="3.5"/><ellipse cx="73" cy="66" rx="6" ry="3.5"/></g>${face}${prop}`);
};

/**
 * Body colour, then the light one for marks and cheeks. Both body and snakeHead pick a row by the
 * snake's index modulo 5, so they must be given the same index for head and body to match.
 */
const SKIN = [['#60A5FA', '#BFDBFE'], ['#F472B6', '#FBCFE8'], ['#34D399', '#A7F3D0'], ['#A78BFA', '#DDD6FE'], ['#FB923C', '#FED7AA']];
const THEME = {
  classic: { even: '#C4B5FD', odd: '#FFFBEB', evenLip: '#AB98F2', oddLip: '#EBDDBB', onEven: '#2E1065', onOdd: '#4C1D95', goal: '#A78BFA', frame: '#FFFEF8', edge: '#000', grid: '#000', gridO: .35 },
  neon: { even: '#1B3540', odd: '#122A33', evenLip: '#102630', oddLip: '#0B1E26', onEven: '#D8F8FF', onOdd: '#A5EEFB', goal: '#0E5566', frame: '#091B22', edge: '#22D3EE', grid: '#22D3EE', gridO: .3 },
};

/**
 * Rows count from the bottom, and every second one runs right to left. For 14, v is 13, so row is
 * 1 and col is 9 - 3 = 6; 100 ends at row 9, col 0, the top left. Numbers outside 1 to 100 are
 * pulled to the nearest end.
 */
const cellXY = (n) => { const v = Math.min(100, Math.max(1, n)) - 1, row = Math.floor(v / 10); return { row, col: row % 2 ? 9 - v % 10 : v % 10 }; };
/**
 * Numbers below 1 mean a place left of the board, beside the bottom row, and must be caught here
 * because cellXY would turn them into cell 1. y is counted down from the top: with c 34, cell 14
 * has its middle at 221, 289.
 */
const centre = (n, c) => { if (n < 1) return { x: -.35 * c, y: 9.65 * c }; const { row, col } = cellXY(n); return { x: (col + .5) * c, y: (9.5 - row) * c }; };
/** The S that a snake lies in and a token slides down: from the head to the tail. */
const curve = (from, to, c) => {
  // nx, ny is the sideways push, square to the straight line between the cells. It grows with the
  // distance but stops at 2.2 cells, which is reached at about 6.3 cells, so long snakes do not
  // swing ever wider. The fallback of 1 avoids dividing by zero when both cells are the same.
  const a = centre(from, c), b = centre(to, c), dx = b.x - a.x, dy = b.y - a.y, l = Math.hypot(dx, dy) || 1, k = Math.min(.35 * l, 2.2 * c), nx = -dy / l * k, ny = dx / l * k;
  // The two control points are pushed to opposite sides, which makes an S; the same sign on both
  // would make a plain bow.
  const p = [a, { x: a.x + .3 * dx + nx, y: a.y + .3 * dy + ny }, { x: a.x + .7 * dx - nx, y: a.y + .7 * dy - ny }, b];
  // A cubic Bezier worked out by its four weights, which add up to 1: t 0 gives the head's cell
  // exactly and t 1 the tail's.
  const at = (t) => { const u = 1 - t, q = [u * u * u, 3 * u * u * t, 3 * u * t * t, t * t * t]; return { x: q.reduce((s, v, i) => s + v * p[i].x, 0), y: q.reduce((s, v, i) => s + v * p[i].y, 0) }; };
  return { a, b, at, d: `M${a.x} ${a.y}C${p[1].x} ${p[1].y} ${p[2].x} ${p[2].y} ${b.x} ${b.y}`, l };
};

// A head sits a little below and right of its cell's middle, clear of the number.
const NECK = [.11, .12];
/**
 * About nine samples for each cell of straight distance, and at least 20 steps. The neck shift
 * fades with the square of the way left: full at the head, a quarter of it halfway, none at the
 * tail, so the tail still ends in the middle of its cell. Body, head and number plates all use
 * this line, which keeps them together.
 */
const spine = (pair, c) => { const q = curve(...pair, c), n = Math.max(20, Math.round(q.l / c * 9)); return [...Array(n + 1)].map((_, i) => { const t = i / n, p = q.at(t), k = (1 - t) ** 2; return { x: p.x + NECK[0] * c * k, y: p.y + NECK[1] * c * k, t }; }); };
/**
 * Half the body's width in cells. It stays .155 up to t .62, then shrinks to .155 times .16, about
 * .025, at the tip; with c 34 that is from 5.3 units to .8.
 */
const girth = (t) => .155 * (t < .62 ? 1 : 1 - .84 * ((t - .62) / .38) ** 1.5);

/**
 * Drawn in the head's own units, where its radius is 30. These are functions because the party hat
 * calls solid, which needs a new clip id for each head. With eight entries against five skins, a
 * pairing of skin and wear returns only after 40 snakes.
 */
const WEAR = [
  () => '', // the greedy one only needs its tongue
  () => fill('M-25-17Q-13-29-1-17L-1-13H-25ZM1-17Q13-29 25-17V-13H1Z', 'var(--lid)', `stroke="${INK}" stroke-width="3" stroke-linejoin="round"`), // sleepy
  () => fill('M-27-21H27L25-8Q14 0 4-10H-4Q-14 0-25-8Z', INK) + line('M-20-16l6 6M8-16l6 6', '#fff', 3), // shades
  () => line('M0 8C-7 2-15 6-22 0M0 8C7 2 15 6 22 0', INK, 6.4), // moustache
  () => line('M-24-27-4-19M24-27 4-19', INK, 5), // sly
  () => g('translate(21 -25)', [0, 72, 144, 216, 288].map((a) => g(`rotate(${a})`, fill(O(0, -7, 5.4), '#E5322D', `stroke="${INK}" stroke-width="2.4"`))).join('') + fill(O(0, 0, 4), '#FFD84A')), // hibiscus
  () => g('translate(0 -27) rotate(9)', solid('M-13 2 1-26 15 2Q1 8-13 2Z', '#FFC21A', '#D98A00', { w: 3.6, off: [-4, -1], inside: line('M-9-4 10-10M-4-14 8-18', '#E0327C', 4) }) + fill(O(1, -27, 5), '#fff', `stroke="${INK}" stroke-width="3"`)), // party hat
  () => [-12, 12].map((x) => `<circle cx="${x}" cy="-13" r="14" fill="none" stroke="${INK}" stroke-width="4.4"/>`).join('') + line('M-3-13H3', INK, 4.4), // glasses
];
/** Half as wide as r, drawn round x,y. open: how far the jaws stand apart. tongue: how far it flicks. */
const snakeHead = (x, y, r, i, { open = 0, tongue = 1, look = [0, 0], ink = 2.2, tilt = 0 } = {}) => {
  // The group is scaled by r / 30, so the ink is divided by the same factor to come out at the
  // width asked for: r 11.73 and ink 2.2 give 5.63 here and 2.2 on the board. j lowers the jaw.
  // Above .3 the mouth takes up the face, so the wear is left out.
  const [body, light] = SKIN[i % 5], w = ink * 30 / r, deep = tone(body, -.28), j = 22 * open, face = open > .3 ? '' : WEAR[i % 8]().replace('var(--lid)', body);
  // Odd and even snakes flick to opposite sides. The tongue is stretched only along its length,
  // and 0 leaves it out altogether.
  const flick = tongue ? g(`translate(${i % 2 ? 7 : -7} 17) rotate(${i % 2 ? -24 : 24}) scale(1 ${tongue})`, line('M0 0V15M0 15l-6 8M0 15l6 8', INK, w * 1.5) + line('M0 0V15M0 15l-6 8M0 15l6 8', '#EF4444', w * .62)) : '';
  // The tongue goes before the skull so that its root is hidden behind the chin. With the mouth
  // wide open it is dropped, and the red shape inside the mouth takes its place.
  return g(`translate(${x} ${y}) rotate(${tilt}) scale(${r / 30})`, `${open > .3 ? '' : flick}${solid(`M-30 0C-30-18-18-26 0-26S30-18 30 0C31 ${16 + j} 19 ${24 + j} 0 ${24 + j}S-31 ${16 + j}-30 0Z`, body, deep, { w, off: [-4, -5] })}
    ${[-12, 12].map((q) => fill(O(q, -14, 11, 12.5), '#fff', `stroke="${INK}" stroke-width="${w * .8}"`) + fill(O(q + look[0] + (q < 0 ? 2 : -2), -12 + look[1], 5, 6.4), INK) + fill(O(q + look[0] + (q < 0 ? 0 : -4), -15 + look[1], 1.9), '#fff')).join('')}
    ${open > .05 ? solid(`M-21 5Q0-1 21 5Q24 ${10 + j} 14 ${16 + j}Q0 ${22 + j}-14 ${16 + j}Q-24 ${10 + j}-21 5Z`, '#3B0A24', '#3B0A24', { w: w * .8, inside: fill(O(0, 21 + j, 12, 11), '#EF4444') + fill('M-17 2h9l-3.5 13ZM17 2h-9l3.5 13Z', '#fff') }) : line('M-15 7Q0 19 15 7', INK, w * .9)}
    ${fill(O(-22, 4, 4, 2.6) + O(22, 4, 4, 2.6), light, 'opacity=".9"')}${face}`);
};

const body = (pair, i, c) => {
  // Each sample is moved square to the line through its neighbours, by the girth at that point; k
  // 1 and -1 give the two edges. At the ends the sample stands in for the missing neighbour.
  const s = spine(pair, c), side = (k) => s.map((p, j) => { const a = s[Math.max(0, j - 1)], b = s[Math.min(s.length - 1, j + 1)], l = Math.hypot(b.x - a.x, b.y - a.y) || 1, h = girth(p.t) * c * k; return `${(p.x - (b.y - a.y) / l * h).toFixed(1)} ${(p.y + (b.x - a.x) / l * h).toFixed(1)}`; });
  // Down one edge and back along the other, so the second list must be reversed or the outline
  // would cross itself. Marks sit on every third sample from the seventh on, clear of head and
  // tip: a spine of 21 samples gets four, at indexes 6, 9, 12 and 15.
  const [base, light] = SKIN[i % 5], d = `M${side(1).join('L')}L${side(-1).reverse().join('L')}Z`, step = 3, marks = s.filter((_, j) => j > 3 && j % step === 0 && j < s.length - 3);
  // j counts marks, not samples, so the place on the spine is looked up again to find the next
  // sample and the angle. The list is one pattern for each skin; those that test j change from
  // mark to mark.
  const mark = (p, j) => { const q = s[Math.min(s.length - 1, s.indexOf(p) + 1)], a = Math.atan2(q.y - p.y, q.x - p.x) * 180 / Math.PI, h = girth(p.t) * c; return g(`translate(${p.x.toFixed(1)} ${p.y.toFixed(1)}) rotate(${a.toFixed(0)})`, [fill(O(0, 0, h * .42), light), j % 2 ? '' : line(`M0 ${-h}Q${h * .9} 0 0 ${h}`, light, h * .55), fill(`M${-h * .8} 0 0 ${-h * .62} ${h * .8} 0 0 ${h * .62}Z`, light), line(`M${-h * .3} 0H${h * .3}`, light, h * .5), fill(O(0, j % 2 ? h * .45 : -h * .45, h * .34), light)][i % 5]); };
  // The marks go in as inside, so the body's outline clips them and its ink line is drawn over
  // their edges.
  return `<path d="${d}" transform="translate(2 4)" opacity=".2"/>${solid(d, base, tone(base, -.24), { w: 2.8, off: [-.05 * c, -.06 * c], inside: marks.map(mark).join('') })}`;
};

// Ladders: bamboo, painted wood, a mended one, one with marigolds, one that caught a kite.
const ladder = ([foot, top], i, c) => {
  // u points from foot to top with length 1, and o is half the ladder's width, square to it. Rungs
  // come about every .42 cell, with no fewer than two: at c 34 a climb of 102 units gives 102 /
  // 14.28, so 7.
  const a = centre(foot, c), b = centre(top, c), dx = b.x - a.x, dy = b.y - a.y, l = Math.hypot(dx, dy) || 1, u = { x: dx / l, y: dy / l }, o = { x: -u.y * .18 * c, y: u.x * .18 * c }, w = .12 * c, n = Math.max(2, Math.floor(l / (.42 * c)));
  // s picks the side, and x, y shift the rail for its shadow and its shine. Both ends pass the
  // cells' middles by .12 cell.
  const rail = (s, x = 0, y = 0) => `M${a.x + o.x * s - u.x * .12 * c + x} ${a.y + o.y * s - u.y * .12 * c + y}L${b.x + o.x * s + u.x * .12 * c + x} ${b.y + o.y * s + u.y * .12 * c + y}`;
  // The half step keeps the first and last rung half a gap from the cells' middles. A k below 1 in
  // cross gives a shorter piece of the rung, as the mending uses.
  const rungs = [...Array(n)].map((_, k) => ({ x: a.x + dx * (k + .5) / n, y: a.y + dy * (k + .5) / n })), cross = (p, k = 1) => `M${p.x - o.x * k} ${p.y - o.y * k}L${p.x + o.x * k} ${p.y + o.y * k}`;
  const kind = i % 4, joints = (f) => rungs.flatMap((p, k) => [-1, 1].map((s) => f(p.x + o.x * s, p.y + o.y * s, k, s))).join('');
  // One entry for each kind, so a new one needs the modulo above raised too. The kite is not among
  // them: snakesBoard adds it to ladders that climb more than 50 numbers, whatever their kind.
  const life = [
    () => joints((x, y) => line(`M${x - u.y * -w * .62 - u.x * .14 * c} ${y - u.x * w * .62 - u.y * .14 * c}L${x - u.y * w * .62 - u.x * .14 * c} ${y + u.x * w * .62 - u.y * .14 * c}`, '#A35F00', 1.3)),
    () => joints((x, y) => `<circle cx="${x}" cy="${y}" r="${w * .34}" fill="#7A3B00"/>`),
    () => { const p = rungs[Math.floor(n / 2)]; return line(cross(p, .62), INK, .17 * c) + line(cross(p, .62), '#fff', .11 * c) + line(`M${p.x - u.x * 2} ${p.y - u.y * 2}L${p.x + u.x * 2} ${p.y + u.y * 2}`, '#EF4444', 1.8); },
    () => joints((x, y, k, s) => (s > 0 ? `<circle cx="${x}" cy="${y}" r="${.075 * c}" fill="${k % 2 ? '#F97316' : '#FDE047'}" stroke="${INK}" stroke-width="1.1"/>` : '')),
  ][kind]();
  // From the bottom up: shadow, rungs, rails, shine, then the details. The rails must follow the
  // rungs to cover their ends.
  return `${[-1, 1].map((s) => `<path d="${rail(s, 2, 4)}" stroke="#000" stroke-opacity=".2" stroke-width="${w + 3}" stroke-linecap="round"/>`).join('')}${rungs.map((p) => line(cross(p), INK, .09 * c + 3) + line(cross(p), '#F59E0B', .09 * c)).join('')}${[-1, 1].map((s) => line(rail(s), INK, w + 3.4) + line(rail(s), '#FBBF24', w)).join('')}${[-1, 1].map((s) => line(rail(s, -w * .2, -w * .16), '#FFE79A', w * .3)).join('')}${life}`;
};
const kite = (x, y, k) => g(`translate(${x} ${y}) rotate(-16) scale(${k})`, line('M0 16q-9 7 0 13t-3 13', INK, 2) + solid('M0-18 15 0 0 18-15 0Z', '#E0327C', '#9B0E4E', { w: 3.4, off: [-3, -3], inside: fill('M0-18 15 0H0Z', '#FFD84A') }) + fill('M-4 20l4-4 4 4 0 5-4-3-4 3Z', '#FFD84A', `stroke="${INK}" stroke-width="2"`));

// Is the number's corner crossed? Then it gets a plate.
const crossed = (b, c) => {
  // Snakes and ladders become rows of circles, each with x, y and a radius. A snake's circle is
  // its girth plus 2.5 for the ink. A ladder's is .25 cell plus 2, enough for the rail's middle at
  // .18 and half its thickness of .06, and the circles stand at most .15 cell apart so that none
  // of the ladder slips between them.
  const points = [...b.snakes.flatMap((q) => spine(q, c).map((p) => [p.x, p.y, girth(p.t) * c + 2.5])), ...b.ladders.flatMap(([f, t]) => { const a = centre(f, c), e = centre(t, c), n = Math.ceil(Math.hypot(e.x - a.x, e.y - a.y) / (.15 * c)); return [...Array(n + 1)].map((_, i) => [a.x + (e.x - a.x) * i / n, a.y + (e.y - a.y) * i / n, .25 * c + 2]); })];
  // The distance from a circle's middle to the box, which is 0 inside it. For a box from x 10 to
  // 20 and a circle at x 25 on the same level, it is 5, so a radius of 7 counts as a hit.
  return (x, y, w, h) => points.some(([px, py, r]) => Math.hypot(Math.max(x - px, 0, px - x - w), Math.max(y - py, 0, py - y - h)) < r);
};

const picture = (edge, inside) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${edge} ${edge}">${inside}</svg>`;

/** The cells with everything that stands on them, edge to edge. theme: 'classic' or 'neon'. */
export const snakesBoard = (id, theme) => {
  const c = 34;
  // Cell n is at index n - 1. Row 0 is the bottom one, so y is turned round with 9 - row. An id
  // without a board throws here, when crossed reads its snakes.
  const b = SNAKES_BOARDS[id], t = THEME[theme], G = 10 * c, hit = crossed(b, c), cells = [...Array(100)].map((_, i) => { const n = i + 1, { row, col } = cellXY(n); return { n, x: col * c, y: (9 - row) * c, even: (col + row) % 2 === 0 }; }), clip = 'board';
  const face = (q) => (q.n === 100 ? t.goal : q.even ? t.even : t.odd), size = .325 * c;
  // Each cell is painted with its lip colour, then its face leaves the lowest 8% showing as an
  // edge. Ladders, bodies, kites, heads and numbers follow in that order, so heads lie over every
  // body. A head tilts by twice its sideways distance from the fifth spine sample, held to 14
  // degrees either way. The large faint figure loses its black strokes and is left out in neon.
  return picture(G, `<clipPath id="${clip}"><rect width="${G}" height="${G}" rx="16"/></clipPath><g clip-path="url(#${clip})">${cells.map((q) => `<rect x="${q.x}" y="${q.y}" width="${c}" height="${c}" fill="${q.even ? t.evenLip : t.oddLip}"/><rect x="${q.x}" y="${q.y}" width="${c}" height="${c - .08 * c}" fill="${face(q)}"/><rect x="${q.x}" y="${q.y}" width="${c}" height="${c}" fill="none" stroke="${t.grid}" stroke-width=".6" stroke-opacity="${t.gridO}"/>`).join('')}${theme === 'neon' ? '' : `<g opacity=".07">${g(`translate(${G / 2} ${G / 2}) scale(${G / 200})`, helper('plain').replace(/stroke="#000"/g, ''))}</g>`}</g>${[[25, 'chai'], [50, 'book'], [75, 'phones'], [100, 'crown']].map(([n, k]) => { const q = cells[n - 1]; return g(`translate(${q.x + .64 * c} ${q.y + .62 * c}) scale(${(n === 100 ? .56 : .5) * c / 100})`, helper(k)); }).join('')}
    ${b.ladders.map((q, i) => ladder(q, i, c)).join('')}${b.snakes.map((q, i) => body(q, i, c)).join('')}
    ${b.ladders.filter(([f, e]) => e - f > 50).map(([f, e]) => { const a = centre(f, c), z = centre(e, c); return kite(a.x + (z.x - a.x) * .72 + .2 * c, a.y + (z.y - a.y) * .72, .021 * c); }).join('')}
    ${b.snakes.map((q, i) => ((s) => snakeHead(s.x, s.y, .345 * c, i, { tilt: Math.max(-14, Math.min(14, (s.x - spine(q, c)[4].x) * 2)) }))(spine(q, c)[0])).join('')}${cells.map((q) => { const w = (q.n === 100 ? .56 : q.n > 9 ? .39 : .22) * c; return `${hit(q.x + .07 * c, q.y + .06 * c, w, .28 * c) ? `<rect x="${q.x + 1}" y="${q.y + 1}" width="${w + .1 * c}" height="${.36 * c}" rx="${.11 * c}" fill="${face(q)}" stroke="${theme === 'neon' ? '#22D3EE' : INK}" stroke-width="1.1" stroke-opacity=".55"/>` : ''}${label(q.x + .075 * c + w / 2, q.y + .31 * c, size, q.n, q.even || q.n === 100 ? t.onEven : t.onOdd)}`; }).join('')}`);
};

/** The head of a board's snake as it bites: 2.4 cells wide, the head's own middle in the middle. */
export const snakeBite = (i) => picture(120, snakeHead(60, 54, 31, i, { open: 1, tongue: 0, look: [0, -4], ink: 2.4 }));

