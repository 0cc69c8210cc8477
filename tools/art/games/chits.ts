/*
 * Builds one sheet of pictures for each chit theme. The theme lists in the JSON decide which
 * sheets there are and in what order the cells run; a table then gives the drawing for each name.
 * Its entries are functions that return SVG text, taken from the neighbouring module or made here
 * from the interest drawings and the brand icons, and they run when the sheets are laid out. That
 * happens once, as the module loads, and yields pairs of file name and drawing.
 */
import { INTEREST_DRAWINGS, type InterestName } from '@/art/drawings/interestDrawings';
import { QZ_DRAWINGS } from '@/art/drawings/qzDrawings';
import { QZ_PALETTE } from '@/art/drawings/qzPalette';
import themes from '@/games/chits/content/chitThemes.json';
import { INK, svg } from '../svg';
import { food, things } from './chits.mjs';

/**
 * Hands back the drawing function uncalled, so that these entries have the same shape as those of
 * interest and brand.
 */
const thing = (name: keyof typeof things) => things[name];

/**
 * Takes shapes from a 24-unit grid to a field of 100: 24 × 4 = 96, plus 2 on either side. Line
 * widths grow too, so 1 comes out as 4.
 */
const grid24 = (inside: string) => `<g transform="translate(2 2) scale(4)">${inside}</g>`;

/**
 * Here line is a colour and width its thickness, whereas in the brand icons line is the thickness
 * itself.
 */
const interest = (name: InterestName) => () =>
  grid24(
    INTEREST_DRAWINGS[name]
      .map(({ d, fill = 'none', line: ink = 'none', width = 0 }) => `<path d="${d}" fill="${fill}" stroke="${ink}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`)
      .join(''),
  );

/** A brand icon as it looks on paper: flat, in an ink line. */
const brand = (name: keyof typeof QZ_DRAWINGS) => () => {
  const layers = QZ_DRAWINGS[name];
  // Only raised layers get an ink edge: the same path, 2.2 wider, so that 1.1 shows on each side,
  // or 4.4 after grid24. An open path stays unfilled, or ink would flood the area it spans.
  const edge = layers.filter(({ raised }) => raised).map(({ d, line: width = 0, open }) => `<path d="${d}" fill="${open ? 'none' : INK}" stroke="${INK}" stroke-width="${width + 2.2}" stroke-linejoin="round" stroke-linecap="round"/>`);
  const inside = layers.map(({ d, role, color, opacity = 1, line: width = 0, open }) => {
    // A layer without a role must bring its own color; the exclamation mark only quiets the type
    // checker.
    const paint = role ? QZ_PALETTE[role][1] : color!;
    return `<path d="${d}" fill="${open ? 'none' : paint}" stroke="${width ? paint : 'none'}" stroke-width="${width}" opacity="${opacity}" stroke-linecap="round" stroke-linejoin="round"/>`;
  });
  // The edges go beneath the fills, so the ink of one layer can't cut across the colour of
  // another.
  return grid24([...edge, ...inside].join(''));
};

/**
 * The themes are checked by type, but the names inside them are plain strings: a name added to a
 * list needs an entry here, spelt alike, or building its sheet throws.
 */
const DRAWN: Readonly<Record<keyof typeof themes, Readonly<Record<string, () => string>>>> = {
  food,
  movies: {
    Sholay: brand('coin'),
    DDLJ: interest('suitcase'),
    Lagaan: interest('cricket'),
    '3 Idiots': interest('cap'),
    Dangal: brand('trophy'),
    PK: interest('radio'),
    RRR: brand('flame'),
    Pushpa: thing('flower'),
    Baahubali: thing('sword'),
    KGF: thing('gold'),
    Jawan: brand('shield'),
    Pathaan: interest('shades'),
    'Chak De': thing('hockey'),
    Krrish: interest('mask'),
    Don: interest('briefcase'),
    Dhoom: thing('bike'),
    'Hera Pheri': interest('phone'),
    Golmaal: brand('dice'),
    Welcome: brand('wave'),
    Stree: interest('ghost'),
    Singham: brand('star'),
    Ghajini: thing('snapshot'),
    Robot: interest('robot'),
    Kantara: interest('palm'),
    Eega: thing('fly'),
    Master: interest('books'),
    Vikram: brand('target'),
    Leo: thing('lion'),
    Jailer: brand('lock'),
    Drishyam: interest('eyes'),
    Gadar: thing('pump'),
    Queen: brand('crown'),
    Rockstar: thing('guitar'),
    Devdas: interest('diya'),
    Border: thing('tank'),
    Kick: thing('football'),
  },
  campus: {
    Proxy: interest('mask'),
    Backlog: interest('books'),
    Viva: brand('mic'),
    Bunk: interest('film'),
    Canteen: interest('chai'),
    Xerox: thing('printer'),
    Fest: brand('party'),
    Farewell: brand('wave'),
    Fresher: interest('bottle'),
    Topper: brand('trophy'),
    'Last Bench': interest('gamepad'),
    'Mess Dal': interest('biryani'),
    Maggi: interest('noodles'),
    Warden: interest('eyes'),
    Hostel: interest('house'),
    'Lab Coat': thing('coat'),
    'Hall Ticket': interest('ticket'),
    Lanyard: thing('card'),
    Deadline: brand('timer'),
    'Group Project': brand('crowd'),
    'Surprise Test': interest('boom'),
    'Grace Marks': interest('sparkle'),
    Attendance: brand('check'),
    Library: brand('book'),
    Timetable: brand('calendar'),
    Bell: thing('bell'),
    Assignment: interest('newspaper'),
    Syllabus: brand('globe'),
    Crush: brand('heart'),
    Roommate: interest('slipper'),
    Bucket: thing('bucket'),
    Charger: brand('bolt'),
    'Night Out': thing('moon'),
    Notes: brand('music'),
    Seminar: interest('megaphone'),
    'Late Entry': interest('signal'),
  },
  cricket: {
    Six: thing('six'),
    Four: thing('four'),
    Yorker: interest('slipper'),
    Googly: interest('eyes'),
    Bouncer: interest('shades'),
    Doosra: thing('two'),
    'Full Toss': brand('rocket'),
    'No Ball': brand('cross'),
    'Free Hit': brand('gift'),
    Wide: thing('wide'),
    'Run Out': brand('timer'),
    Stumped: thing('question'),
    LBW: thing('leg'),
    Duck: thing('duck'),
    Century: thing('hundred'),
    'Hat-trick': thing('hat'),
    'Maiden Over': thing('flower'),
    Powerplay: brand('bolt'),
    DRS: interest('laptop'),
    Umpire: thing('finger'),
    Toss: brand('coin'),
    Pitch: thing('pitch'),
    Stumps: thing('stumps'),
    Helmet: thing('helmet'),
    Pads: thing('pad'),
    Slip: thing('banana'),
    Gully: interest('house'),
    Point: brand('pin'),
    'Cover Drive': interest('cricket'),
    Helicopter: thing('helicopter'),
    Sweep: thing('broom'),
    Nightwatchman: thing('moon'),
    'Drinks Break': thing('soda'),
    'Super Over': brand('star'),
    'Last Ball': thing('ball'),
    'Rain Delay': thing('umbrella'),
  },
};

const CELL = 108;
const COLUMNS = 6;

/** All chits of a theme on one sheet, in the order of its list. */
export const chitSheets = (Object.keys(themes) as (keyof typeof themes)[]).map((theme): [file: string, drawing: string] => {
  // The ninth name, i = 8, goes to column 2 of row 1, so its picture starts at x 2 × 108 + 4 = 220
  // and y 108 + 7 = 115.
  const cells = themes[theme].map((name, i) => `<g transform="translate(${CELL * (i % COLUMNS) + 4} ${CELL * Math.floor(i / COLUMNS) + 7})">${DRAWN[theme][name]!()}</g>`);
  // The sheet is a square of 648, which holds six rows, or 36 names; a 37th would start at y 655,
  // beyond the edge.
  const edge = CELL * COLUMNS;
  return [`chits/${theme}`, svg(cells.join(''), edge, [0, 0, edge, edge])];
});
