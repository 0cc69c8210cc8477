/*
 * Draws the town's photos as SVG markup, one function for each scene. The variant number picks
 * captions, colours, time of day and people by remainders, so the same number gives the same
 * picture. Scenes are built from back to front: setting first, then furniture and people, then
 * notes and other details that must stay readable. `wide`, `square` and `tall` attach the height
 * that the drawing is laid out for, and `SCENES` gathers the results under the names that callers
 * loop over.
 */
import { C } from '@/ui/tokens';
import { dots, type Hour, lamp, room, sky, skyline, sun, WALLS, window_ } from './backdrops';
import { arm, auto, bust, car, CREAM, glass, head, INK, lookOf, momo, phone, samosa, steam, words } from './figures';

export interface Scene {
  /** In a grid of 360 units across. */
  height: number;
  /**
   * Expects a whole number from 0 up, as the remainders below index lists with it.
   */
  draw: (variant: number) => string;
}

/**
 * Scenes index this with `v` or `v + 1`, so variant 0 is at sunset in some and by day in others.
 * Reordering it changes the light in all of them.
 */
const hours: Hour[] = ['sunset', 'day', 'night', 'morning'];
/**
 * Sets the grid height to match the drawing: 200 units, or 9 to 5. Changing the number crops or
 * pads the scene without moving anything in it.
 */
const wide = (draw: Scene['draw']): Scene => ({ height: 200, draw });
const square = (draw: Scene['draw']): Scene => ({ height: 360, draw });
/**
 * At 450 units this is 4 to 5, the only upright shape of the three.
 */
const tall = (draw: Scene['draw']): Scene => ({ height: 450, draw });

/**
 * `x` is the middle and `y` the top of the seat; the feet end 32 units lower.
 */
const stool = (x: number, y: number, colour: string) =>
  `<g fill="${colour}"><path d="M${x - 22} ${y}h44v6h-44Z"/><path d="M${x - 16} ${y + 6}h5l-3 26h-5ZM${x + 11} ${y + 6}h5l3 26h-5Z"/></g>`;

/**
 * `x`, `y` is the top left corner and also the point it turns about. `inside` is measured from
 * that corner and tilts with the sheet, so a centred word goes at half of `w`.
 */
const paper = (x: number, y: number, w: number, h: number, turn: number, inside: string) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><path fill="#00000022" d="M4 5h${w}v${h}H4Z"/><path fill="#FFFDF6" d="M0 0h${w}v${h}H0Z"/>${inside}</g>`;

/** The stall that everybody waits at; a card keeps the stool of the one who is late. */
const tapri = wide((v) => {
  const hour = hours[v % 4]!;
  const late = ['ARJUN', 'KABIR', 'DEV', 'YOU'][v % 4]!;
  // Different steps keep the two apart: variant 0 uses persons 1 and 4. Person 4 would wear a cap,
  // but the second argument forces a bun.
  const [one, two] = [lookOf(v * 3 + 1), lookOf(v * 5 + 4, { hair: 'bun' })];
  // Eight strips of 20 units run from 195 to 355, cream on the odd ones and the variant's colour
  // on the even.
  const awning = Array.from({ length: 8 }, (_, i) => `<path fill="${i % 2 ? CREAM : [C.red, C.blue, C.green, C.purple][v % 4]}" d="M${195 + i * 20} 40h20v20a10 9 0 0 1-20 0Z"/>`).join('');
  // The stools come before the people so that the busts overlap the seats. The arms follow the
  // busts, and the glass or phone comes after its arm, so that each seems held.
  return `${sky(hour, 360, 200)}${sun(76, 98, 27, hour)}${skyline(hour, 360, 160)}<path fill="#2A1840" d="M0 152h360v48H0Z"/><path fill="#43264F" d="M0 152h360v5H0Z"/>
<path fill="#7A3B2A" d="M210 106h132v58H210Z"/><path fill="#93492F" d="M210 118h132v3H210ZM210 140h132v3H210Z"/><path fill="#B7623E" d="M202 98h148v11H202Z"/><path fill="#1E7F74" d="M214 56h6v42h-6ZM332 56h6v42h-6Z"/><path fill="#3A1D2E" d="M220 60h112v38H220Z"/>${lamp(276, 70, 58)}<circle cx="276" cy="68" r="5" fill="#FFF6D0"/>${awning}<path fill="#00000033" d="M191 36h169v5H191Z"/><path fill="${C.redDark}" d="M191 32h169v8H191Z"/>
<path fill="#C9CED6" d="M230 79h27l-3 19h-21Z"/><path d="M257 84q10 0 6 9" fill="none" stroke="#C9CED6" stroke-width="3"/>${steam(243, 74)}${glass(293, 98)}${glass(306, 98)}${glass(319, 98)}
${stool(40, 160, '#1B5FA8')}${stool(100, 160, '#1B5FA8')}${bust(40, 162, one)}${arm('M52 142l18-9', one.skin)}${glass(72, 134)}${bust(100, 162, two)}${arm('M115 143l11-15 3-12', two.skin)}${phone(129, 107)}
${stool(166, 146, C.red)}${glass(178, 146)}${paper(144, 128, 26, 16, -5, words(13, 11, late, 7))}`;
});

const chair = square((v) => {
  // Scenes with a changing wall take the remainder by 5, mostly with an offset, so that one
  // variant number doesn't give them all the same wall.
  const wall = WALLS[v % 5]!;
  const clothes = [C.blue, C.pink, C.yellow, C.green, C.orange, C.purple, CREAM, C.red];
  const heap = Array.from({ length: 15 }, (_, i) => {
    // Fifteen garments climb 9.5 units at a time, from 214 up to 81.
    const y = 214 - i * 9.5;
    // Half the garment's width. It shrinks away from the fifth piece, and the remainder adds
    // unevenness that is the same on every run: piece 0 gets 46, piece 4 gets 70 and piece 14 gets
    // 28.
    const w = 58 - Math.abs(i - 4) * 3 + ((i * 17) % 14);
    // Centred on x = 232, above the seat. Each piece overlaps the one below because it is painted
    // later, and adding `v` moves the colours along the heap.
    return `<path fill="${clothes[(i + v) % 8]}" d="M${232 - w} ${y}q${w} ${-17 - (i % 3) * 4} ${w * 2} 0q3 13-8 15H${240 - w}q-11-3-8-15Z"/>`;
  }).join('');
  // The frame goes before the heap, which hides most of it, while the loose garments go after and
  // hang over the seat.
  return `${room(wall, 360, 360, 280)}${window_(36, 48, 86, 84, hours[v % 4]!)}
<path fill="#8A5A3A" d="M20 222h150v62H20Z"/><path fill="#F6F1E6" d="M16 204h158c6 0 8 22 2 26H16Z"/><path fill="${C.blue}" d="M70 200h104c8 0 8 34 0 36H70Z"/><path fill="#fff" d="M22 190h44c6 0 6 20 0 22H22Z"/>
<path fill="#6B4028" d="M186 236h96v10h-96ZM190 246h9v62h-9ZM268 246h9v62h-9Z"/><path fill="#6B4028" d="M268 130h9v110h-9Z"/>${heap}
<path fill="${clothes[(v + 3) % 8]}" d="M170 250q-14 30-6 52h12q-2-30 8-50ZM286 244q16 26 10 64h-13q2-40-8-62Z"/><path fill="#fff" d="M118 318q18-14 34 2l-6 12q-14-8-30 0Z"/><path fill="${C.pink}" d="M118 318q18-14 34 2l-2 4q-16-9-33-2Z"/>
${paper(196, 24, 132, 42, 3, words(66, 27, 'chair (probably)', 14))}`;
});

const signal = wide((v) => {
  const hour = hours[(v + 1) % 4]!;
  const colours = [C.red, C.blue, '#F2F0E6', C.purple, C.pink];
  // The far row alternates, with cars at 30, 182 and 334 and autos at 106 and 258.
  const jam = [0, 1, 2, 3, 4].map((i) => (i % 2 ? auto(30 + i * 76, 152, 0.8) : car(30 + i * 76, 152, colours[(i + v) % 5]!, 0.85))).join('');
  // The near row is larger and lower, which gives depth; its middle vehicle, at 190, carries the
  // slogan.
  const near = [0, 1, 2].map((i) => (i === 1 ? auto(74 + i * 116, 190, 1.15, 'HORN? WHY') : car(74 + i * 116, 190, colours[(i + v + 2) % 5]!, 1.15))).join('');
  // The far row, the signal post and the near row are painted in that order, so the post stands
  // between the rows. The message comes last and stays uncovered.
  return `${sky(hour, 360, 200)}${sun(60, 44, 20, hour)}${skyline(hour, 360, 124)}<path fill="#3A4750" d="M0 122h360v78H0Z"/><path stroke="#fff" stroke-width="2" stroke-dasharray="14 12" opacity=".6" d="M0 162h360"/>${jam}
<path fill="#20272B" d="M318 40h5v100h-5ZM309 22h23v56h-23Z"/><circle cx="320.500" cy="33" r="6" fill="${C.red}"/><circle cx="320.500" cy="50" r="6" fill="#5a4a20"/><circle cx="320.500" cy="67" r="6" fill="#24491a"/>${near}
<g transform="translate(120 14)"><path fill="#00000033" d="M3 4h118v34H3Z"/><rect width="118" height="34" rx="10" fill="#fff"/><circle cx="17" cy="17" r="8" fill="${C.blue}"/>${words(70, 22, ['2 min away', 'on the way!', 'almost there', 'bas aa gaya'][v % 4]!, 14)}</g>`;
});

const dosa = square((v) => {
  // Ground and plate are picked as a pair so that they suit each other. The cast is needed because
  // an index into the list may be typed as undefined and the inner arrays as loose lists.
  const [ground, plate] = [[C.yellow, C.orange], [C.green, C.greenDark], [C.pink, '#9B2560'], [C.blue, C.blueDark]][v % 4] as [string, string];
  const eater = lookOf(v + 6);
  // The eater comes before the table, which covers the chest. The dosa starts at x = -20, outside
  // the frame, so it looks longer than the picture, and its rolled end is at 336. The small bowls
  // stay outside its tilted group.
  return `<path fill="${ground}" d="M0 0h360v360H0Z"/>${dots(360, 360, '#ffffff55')}<path fill="#00000022" d="M0 262h360v98H0Z"/>${bust(180, 236, eater, 'shocked', 2.1)}
<path fill="#6B4028" d="M70 262h220v14H70ZM92 276h12v84H92ZM256 276h12v84h-12Z"/><ellipse cx="180" cy="258" rx="70" ry="9" fill="${plate}"/><ellipse cx="180" cy="255" rx="66" ry="7" fill="#F6F1E6"/>
<g transform="rotate(-7 180 226)"><path fill="#C98232" d="M-20 204h356q14 24 0 50H-20Z"/><path fill="#F2BC64" d="M-20 200h356q12 24 0 48H-20Z"/><path fill="#FCE0A6" d="M-20 200h356l4 12H-20Z"/><g fill="#DE9440" opacity=".55"><circle cx="40" cy="224" r="5"/><circle cx="62" cy="234" r="3"/><circle cx="96" cy="222" r="4"/><circle cx="128" cy="236" r="6"/><circle cx="160" cy="224" r="3"/><circle cx="196" cy="232" r="5"/><circle cx="232" cy="222" r="4"/><circle cx="262" cy="236" r="3"/><circle cx="296" cy="226" r="6"/></g><path fill="#FCE0A6" d="M-20 240h352l-3 8H-20Z"/><ellipse cx="336" cy="224" rx="12" ry="24" fill="#FCE0A6"/><ellipse cx="337" cy="225" rx="7" ry="17" fill="#A8641F"/><path fill="#FCE0A6" d="M337 212q5 8 0 24-5-12 0-24Z"/></g>
<g><path fill="#C9CED6" d="M112 262h30l-5 14h-20Z"/><ellipse cx="127" cy="262" rx="15" ry="4" fill="#FFF8E8"/><path fill="#C9CED6" d="M160 262h30l-5 14h-20Z"/><ellipse cx="175" cy="262" rx="15" ry="4" fill="${C.red}"/><path fill="#C9CED6" d="M208 262h30l-5 14h-20Z"/><ellipse cx="223" cy="262" rx="15" ry="4" fill="#E8B23A"/></g>`;
});

const alarms = tall((v) => {
  const who = lookOf(v * 4 + 2);
  const rows = ['6:00', '6:05', '6:10', '6:15', '6:20', '9:40'].map((time, i) => {
    // Rows are 34 units apart, with baselines from 96 to 266.
    const y = 96 + i * 34;
    // The sixth alarm is the one switched off. Its knob is at 237 and the others at 255, 11 units
    // in from either end of a track that runs from 226 to 266.
    return `<g>${words(96, y, time, 22, { anchor: 'start', display: true })}<rect x="226" y="${y - 18}" width="40" height="22" rx="11" fill="${i === 5 ? '#B4A7A3' : C.green}"/><circle cx="${i === 5 ? 237 : 255}" cy="${y - 7}" r="8" fill="#fff"/></g>`;
  });
  // Uses the sixth wall, which the other scenes can't reach with their remainder by 5. The head
  // lies on the pillow through a turn of -78 degrees, and the blanket is painted over it.
  return `${room(WALLS[5]!, 360, 450, 380)}${window_(26, 26, 56, 70, v % 2 ? 'morning' : 'night')}<rect x="72" y="24" width="216" height="272" rx="30" fill="${INK}"/><rect x="80" y="32" width="200" height="256" rx="24" fill="#FFF8F2"/>${words(180, 60, 'ALARMS', 13, { fill: C.muted })}${rows.join('')}
<path fill="#5B3A2A" d="M0 372h360v78H0Z"/><path fill="#fff" d="M22 330h96c14 0 14 48 0 50H22Z"/><g transform="translate(84 352) rotate(-78) scale(1.5)">${head(who, 'asleep')}</g><path fill="${[C.purple, C.blue, C.pink, C.orange][v % 4]}" d="M104 334q120-34 240 6v48H104q-14-26 0-54Z"/><path fill="#00000018" d="M150 330q80-14 190 12v8q-110-20-196-8Z"/>
${words(168, 318, 'z', 22, { fill: '#fff', turn: -10 })}${words(190, 306, 'z', 28, { fill: '#fff', turn: 8 })}<path fill="${who.skin}" d="M326 350c10-12 26-12 26 2v26h-28Z"/>`;
});

/**
 * Each entry is a question and its answer, one string for each written line. The marks in `answer`
 * are matched by position, so both lists must keep the same order and length.
 */
const ANSWERS: [string, string[]][] = [
  ['Q1. What is inertia?', ['It is when I am in bed', 'and my alarm is not.']],
  ['Q4. Name any one gas.', ['Cylinder.']],
  ['Q2. Draw a free body diagram.', ['(he was free, so he left)']],
  ['Q7. Explain in your own words.', ['I have none left, sir.']],
];
const answer = wide((v) => {
  const [question, lines] = ANSWERS[v % 4]!;
  // Rules are 26 units apart and so are the answer's lines: baselines 76 and 102 sit 2 above the
  // rules at 78 and 104. The circle and the mark share the middle x of 212.
  return `<path fill="${['#B7623E', '#7A5AA8', '#2E7D6B', '#8C4A63'][v % 4]}" d="M0 0h360v200H0Z"/><path d="M0 50h360M0 112h360M0 168h360" stroke="#00000022" stroke-width="3"/>
${paper(46, 16, 256, 176, -3, `<path d="M34 0v176" stroke="#F2A3A3" stroke-width="1.500"/>${[1, 2, 3, 4, 5, 6].map((i) => `<path d="M0 ${26 * i}h256" stroke="#BFD9EE"/>`).join('')}${words(42, 46, question, 13.5, { anchor: 'start' })}${lines.map((line, i) => words(42, 76 + i * 26, line, 15, { anchor: 'start', fill: C.blueDark })).join('')}<g fill="none" stroke="${C.red}" stroke-width="4" stroke-linecap="round"><circle cx="212" cy="138" r="24"/></g>${words(212, 146, ['0', '½', '2', '1'][v % 4]!, 24, { fill: C.red })}`)}
<g transform="translate(318 40) rotate(28)"><path fill="${C.blue}" d="M-5 0H5v92H-5Z"/><path fill="#F3C98B" d="m-5 92 5 14 5-14Z"/><path fill="${INK}" d="M-5-12H5V0H-5Z"/></g>`;
});

const gully = wide((v) => {
  const hour = hours[(v + 1) % 4]!;
  // Only the batter's hair is forced, since the cap belongs to the part; the bowler's follows from
  // the number.
  const [batter, bowler] = [lookOf(v + 2, { hair: 'cap' }), lookOf(v * 2 + 5)];
  // The middle pane is dark, as the broken one. Its shards and the ball are drawn later at fixed
  // points, so moving the panes means moving those too.
  const panes = [0, 1, 2].map((i) => `<path fill="#fff" d="M${196 + i * 54} 34h38v44h-38Z"/><path fill="${i === 1 ? '#20272B' : '#9FD8F5'}" d="M${199 + i * 54} 37h32v38h-32Z"/>`).join('');
  // The dotted flight of the ball runs from the batter's side at 132, 132 to 262, 54, just short
  // of the ball at 269, 56. The notice comes last so that no one covers it.
  return `${sky(hour, 360, 200)}${sun(48, 40, 20, hour)}<path fill="${['#F2A65A', '#E98AA8', '#8FBFE0', '#B9D98A'][v % 4]}" d="M176 10h184v150H176Z"/><path fill="#00000018" d="M176 10h184v8H176Z"/>${panes}<path fill="#9FD8F5" d="m253 37 12 14-9 4 10 10-13 10v-14l8-6-8-6ZM285 37l-10 12 10 6ZM285 75l-12-12 12-2Z"/><circle cx="269" cy="56" r="6" fill="${C.red}"/><path d="M132 132Q190 20 262 54" fill="none" stroke="#fff" stroke-width="2.500" stroke-dasharray="3 6" stroke-linecap="round"/>
<path fill="#C98F5A" d="M0 156h360v44H0Z"/><path fill="#B57C49" d="M0 156h360v5H0Z"/><g fill="#B5452F"><path d="M60 146h20v10H60ZM60 134h20v10H60ZM60 122h20v10H60Z"/></g>
${bust(104, 188, batter, 'shocked', 1.15)}${arm('M120 162l16-10', batter.skin, 8)}<path fill="#F3C98B" d="m133 154 6-4 22-40 10 6-22 40Z"/>${bust(330, 192, bowler, 'shocked', 1.05)}${arm('M316 168l-14-26M344 168l10-28', bowler.skin, 7)}
${paper(190, 96, 122, 24, -2, words(61, 17, 'NO CRICKET HERE', 11, { fill: C.red }))}`;
});

const tabs = wide((v) => {
  // Tabs are 11 units apart and 10 wide, so 22 of them run from 58 to 299, inside the screen that
  // ends at 310. The fourteenth is white and reads as the open one.
  const strip = Array.from({ length: 22 }, (_, i) => `<path fill="${i === 13 ? '#fff' : ['#DCE7F0', '#C8D8E6'][i % 2]}" d="M${58 + i * 11} 34h10v10h-10Z"/>`).join('');
  // Title, line below, bar length and bar colour are four lists read with the same remainder, so
  // an entry must be changed in all of them together. The bar's track is 120 long, so 60 shows
  // half and 3 almost nothing.
  return `${room(WALLS[(v + 1) % 5]!, 360, 200, 158)}<path fill="${INK}" d="M48 22h264c6 0 8 3 8 8v124H40V30c0-5 2-8 8-8Z"/><path fill="#F7FAFC" d="M50 32h260v114H50Z"/><path fill="#B9C9D8" d="M50 32h260v12H50Z"/>${strip}
${words(180, 84, ['47 tabs open.', 'final_REAL_v7', '1% battery', 'Saving… since 4 pm'][v % 4]!, 24, { display: true })}${words(180, 108, ['One is singing. Nobody knows which.', 'It was v3.', 'Charger is “somewhere”.', 'Please don’t breathe.'][v % 4]!, 12, { fill: C.muted })}
<rect x="120" y="120" width="120" height="8" rx="4" fill="#DCE7F0"/><rect x="120" y="120" width="${[114, 60, 3, 99][v % 4]}" height="8" rx="4" fill="${[C.pink, C.green, C.red, C.blue][v % 4]}"/><path fill="#8A979C" d="M28 154h304l14 16H14Z"/><path fill="#6D7A80" d="M14 170h332v5H14Z"/>${glass(336, 158, 1.5)}${steam(336, 134, 1.1)}`;
});

const fridge = tall((v) => {
  // Shelves differ only in height, and the food is drawn at fixed positions to rest on them, so
  // moving a shelf leaves its contents behind.
  const shelf = (y: number) => `<path fill="#BFE0F2" d="M112 ${y}h136v5H112Z"/>`;
  const who = lookOf(v * 3 + 3);
  // The open door stands to the right of the cabinet and carries its own bottle. The person comes
  // last with the chest ending at 450, the bottom edge, and so stands in front of the fridge.
  return `${room(WALLS[v % 5]!, 360, 450, 370)}${lamp(180, 170, 170)}<path fill="#DDE5EA" d="M96 30h168v330H96Z"/><path fill="#F4FBFF" d="M108 44h144v250H108Z"/><path fill="#C4D0D8" d="M264 30h66v330h-66Z"/><path fill="#EEF4F7" d="M270 44h52v302h-52Z"/>${shelf(120)}${shelf(196)}${shelf(272)}
<g><path fill="${C.blue}" opacity=".7" d="M126 82h14v6l4 6v26h-22V94l4-6Z"/><path fill="${C.blue}" opacity=".7" d="M156 82h14v6l4 6v26h-22V94l4-6Z"/><path fill="${C.blue}" opacity=".7" d="M276 90h14v6l4 6v26h-22v-26l4-6Z"/></g><ellipse cx="180" cy="187" rx="11" ry="9" fill="${C.yellow}"/><path fill="#3E8E2E" d="M190 181q8-6 10 0-6 4-10 0Z"/>
${paper(136, 236, 92, 30, -3, words(46, 20, ['“food”', 'POISON', 'not yours', 'since 2023'][v % 4]!, 13, { fill: C.red }))}<path fill="#DDE5EA" d="M108 300h144v46H108Z"/><path d="M160 322h40" stroke="#A8B4BC" stroke-width="5" stroke-linecap="round"/>${bust(72, 450, who, 'flat', 2)}`;
});

const noodles = square((v) => {
  const who = lookOf(v * 5 + 1);
  // Puffs rise 30 units at a time while the radius grows from 24 to 60 and the opacity falls from
  // 0.55 to 0.27. The remainder shifts them sideways, to x = 156, 187, 168, 199 and 180.
  const smoke = [0, 1, 2, 3, 4].map((i) => `<circle cx="${176 + ((i * 31) % 50) - 20}" cy="${150 - i * 30}" r="${24 + i * 9}" fill="#5B6670" opacity="${0.55 - i * 0.07}"/>`).join('');
  // The flames are painted before the pot, which hides their tips, and the noodles after it, so
  // that they spill over the rim.
  return `${room(WALLS[(v + 3) % 5]!, 360, 360, 268)}<circle cx="292" cy="72" r="38" fill="#fff"/><circle cx="292" cy="72" r="38" fill="none" stroke="${INK}" stroke-width="5"/><path d="M292 72V48M292 72l16 10" stroke="${INK}" stroke-width="5" stroke-linecap="round"/>${paper(30, 34, 106, 44, -4, words(53, 28, '“2 minutes”', 16))}${smoke}
<path fill="#3A4750" d="M90 262h180v98H90Z"/><path fill="#20272B" d="M90 262h180v10H90Z"/><circle cx="120" cy="300" r="9" fill="#8A979C"/><circle cx="150" cy="300" r="9" fill="#8A979C"/><path fill="${C.orange}" d="M150 262q4-16 10-4 6-20 14 0 6-14 14 0 8-14 14 4Z"/><path fill="#20272B" d="M128 190h104v46c0 8-6 14-14 14h-76c-8 0-14-6-14-14Z"/><path fill="#20272B" d="M232 204h58v9h-58Z"/><path fill="${C.yellow}" d="M132 190q10-14 18 0 10-16 18 0 10-14 20 0 8-16 18 0 10-12 22 0v8h-96Z"/>
${bust(318, 360, who, 'shocked', 1.9)}`;
});

const goa = wide((v) => {
  const years = ['2019', '2020', '2021', '2022', '2023', '2024'];
  const who = lookOf(v + 9);
  // Years fill three columns and two rows, and each strike repeats the column and row sums of its
  // year. The fifth stands at 148, 108; its strike starts at 124, 106 and runs 48 across, so it is
  // centred on the text.
  return `${room(WALLS[(v + 2) % 5]!, 360, 200, 172)}<path fill="#8A5A3A" d="M26 12h244v150H26Z"/><path fill="#fff" d="M32 18h232v138H32Z"/>${words(148, 46, `${['GOA', 'LADAKH', 'TREK', 'GYM'][v % 4]} PLAN`, 22, { display: true, fill: C.blueDark })}
${years.map((year, i) => `${words(70 + (i % 3) * 78, 80 + Math.floor(i / 3) * 28, year, 17)}<path d="m${46 + (i % 3) * 78} ${78 + Math.floor(i / 3) * 28} 48-9" stroke="${C.red}" stroke-width="4" stroke-linecap="round"/>`).join('')}${words(148, 142, 'this year 100%', 17, { fill: C.greenDark, turn: -3 })}
${bust(312, 200, who, 'smirk', 1.5)}${arm('M292 164l-26-22', who.skin, 10)}<path fill="${C.red}" d="m252 130 12 10-4 5-12-10Z"/>`;
});

const theatre = wide((v) => {
  // Nine silhouettes stand 40 units apart, with every second one 5 lower. Those at 0, 3 and 6 get
  // a bun, because the remainder by 3 is 0 there.
  const heads = Array.from({ length: 9 }, (_, i) => `<g transform="translate(${20 + i * 40} ${178 + (i % 2) * 5}) scale(1.25)" fill="#120E20"><circle r="12"/><path d="M-20 26c0-16 8-20 20-20s20 4 20 20Z"/>${i % 3 ? '' : '<circle cy="-15" r="6"/>'}</g>`).join('');
  const hero = lookOf(v * 3 + 2, { hair: 'crop' });
  // The inner `svg` clips the hero to the screen, 124 high, although the bust reaches to 150. The
  // dark glasses use that element's coordinates and must move with the bust. Curtains come later
  // and cover the screen's edges.
  return `<path fill="#1B1530" d="M0 0h360v200H0Z"/><path fill="${[C.orange, C.purple, C.blue, C.pink][v % 4]}" d="M34 12h292v124H34Z"/><g transform="translate(34 12)"><svg width="292" height="124" viewBox="0 0 292 124">${dots(292, 124, '#FFE9A8')}${bust(146, 150, hero, 'smirk', 2.1)}<path fill="${INK}" d="M112 26h30v8c0 12-28 12-28 0ZM150 26h30l-2 8c0 12-28 12-28 0ZM140 27h12v4h-12Z"/></svg></g>
<path fill="#7A1420" d="M0 0h34v150H0ZM326 0h34v150h-34Z"/><path fill="#9E1F2E" d="M8 0h8v150H8ZM334 0h8v150h-8Z"/>${heads}<g transform="translate(218 148)">${lamp(0, 0, 30)}${phone(0, 0, 10, 1.1, '#fff')}</g>`;
});

const call = wide((v) => {
  // A nested `svg` gives each tile its own origin and cuts off what goes beyond 108 by 84. A bust
  // at 54, 84 is therefore centred and ends on the tile's lower edge.
  const tile = (x: number, y: number, inside: string, fill: string) => `<svg x="${x}" y="${y}" width="108" height="84" viewBox="0 0 108 84"><rect width="108" height="84" rx="10" fill="${fill}"/>${inside}</svg>`;
  const fan = `<g transform="translate(54 40)"><path fill="#8A5A3A" d="M-4-4h54v9H-4ZM4 4h-54v-9H4ZM-4 4v36h9V4ZM5-4v-34h-9v34Z"/><circle r="9" fill="${INK}"/></g>`;
  // For variants 0 to 3 the three numbers differ, as with 1, 3 and 7 for variant 0, so no caller
  // appears twice.
  const [a, b, c] = [lookOf(v + 1), lookOf(v * 2 + 3), lookOf(v + 7)];
  // Columns start 114 apart, which leaves gaps of 6. The third tile puts a head of radius 47.6 at
  // y = 104, below the tile, so only the top of it shows.
  return `<path fill="#121A1E" d="M0 0h360v200H0Z"/>${tile(12, 12, bust(54, 84, a, 'flat', 1.25), '#BFE3F7')}${tile(126, 12, fan, '#F6F1E6')}${tile(240, 12, `<g transform="translate(54 104) scale(3.400)">${head(b, 'happy')}</g>`, '#F7C2D4')}
${tile(12, 104, `<circle cx="54" cy="38" r="20" fill="${C.purple}"/>${words(54, 46, 'K', 22, { fill: '#fff' })}${words(54, 74, 'camera “not working”', 9, { fill: '#fff' })}`, '#252F32')}${tile(126, 104, `${bust(54, 84, c, 'asleep', 1.25)}`, '#FFD98F')}${tile(240, 104, `${samosa(40, 52, 1.3)}${samosa(70, 52, 1.3)}<ellipse cx="54" cy="62" rx="38" ry="6" fill="#fff"/>`, '#C9EBC0')}
<g transform="translate(122 86)"><rect width="116" height="26" rx="13" fill="${C.red}"/>${words(58, 18, ['“quick call”: 1:47:12', 'you’re on mute', 'pre-sync sync', 'any other points?'][v % 4]!, 11, { fill: '#fff' })}</g>`;
});

const suitcase = square((v) => {
  const clothes = [C.pink, C.yellow, C.blue, C.green, C.orange, C.purple, CREAM];
  // Thirteen garments climb 10 units each, from 226 to 106. The shift (i * 37) % 70 appears at
  // both ends of the path and must match, or the outline would no longer meet its start; for i = 1
  // it is 37.
  const heap = Array.from({ length: 13 }, (_, i) => `<path fill="${clothes[(i + v) % 7]}" d="M${70 + ((i * 37) % 70)} ${226 - i * 10}q70-26 ${128 + ((i * 11) % 30)} 2q6 16-10 20H${84 + ((i * 37) % 70)}q-16-6-14-22Z"/>`).join('');
  // The case is painted after the heap and hides its lower part, so the clothes seem to burst out
  // of it.
  return `${room(WALLS[(v + 4) % 5]!, 360, 360, 282)}${paper(210, 26, 124, 42, 4, words(62, 27, ['Trip: 2 days', 'One night stay', 'Travelling light', 'Just a daypack'][v % 4]!, 14))}${heap}
<path fill="${C.redDark}" d="M46 232h268v84c0 8-6 12-12 12H58c-8 0-12-6-12-12Z"/><path fill="${C.red}" d="M46 232h268v12H46Z"/><path fill="#C9CED6" d="M92 240h18v20H92ZM250 240h18v20h-18Z"/><circle cx="84" cy="334" r="9" fill="${INK}"/><circle cx="276" cy="334" r="9" fill="${INK}"/>
<path fill="#8A5A3A" d="M8 128h78v8H8Z"/><path fill="#9FE0FF" d="M34 96h24v32H34Z"/><path d="m42 98-8-30" stroke="${C.green}" stroke-width="5" stroke-linecap="round"/><path fill="#fff" d="m28 62 10-3 3 10-9 3Z"/>`;
});

const train = wide((v) => {
  const hour = hours[v % 4]!;
  const [a, b] = [lookOf(v + 4, { hair: 'long' }), lookOf(v * 3 + 8)];
  // The view is drawn in a nested `svg` of 220 by 108, which clips the hills to the window. The
  // frame is stroked afterwards, so it covers the edge of the view, and the bars follow it.
  return `<path fill="${['#2D6CA8', '#2E7D6B', '#8C4A63', '#4E3A7A'][v % 4]}" d="M0 0h360v200H0Z"/><g transform="translate(70 18)"><svg width="220" height="108" viewBox="0 0 220 108">${sky(hour, 220, 108)}${sun(160, 46, 17, hour)}<path fill="#3E8E4E" d="M0 84q60-26 120-8t100-6v40H0Z"/><path fill="#2F7340" d="M0 96q80-14 220-2v20H0Z"/></svg></g><path d="M70 18h220v108H70Z" fill="none" stroke="#DDE5EA" stroke-width="8"/><path d="M74 50h212M74 80h212" stroke="#DDE5EA" stroke-width="4"/>
<path fill="#1B3F66" d="M0 150h360v50H0Z"/>${bust(76, 200, a, 'asleep', 1.6)}${bust(140, 200, b, 'flat', 1.6)}<path fill="#B7623E" d="M196 152h130v9H196Z"/>${samosa(226, 144, 1.3)}${samosa(256, 144, 1.3)}${glass(290, 152, 1.4)}${steam(290, 130)}${words(104, 122, 'z', 16, { fill: '#fff' })}${words(118, 112, 'z', 20, { fill: '#fff' })}`;
});

const rain = tall((v) => {
  const who = lookOf(v * 3 + 1);
  // Multiplying and taking remainders scatters 70 drops the same way on every run, for instance
  // 53, 97 for i = 1. They are joined into one path, so a single stroke draws them all.
  const drops = Array.from({ length: 70 }, (_, i) => `M${(i * 53) % 372} ${(i * 97) % 380}l-6 18`).join('');
  // The umbrella's handle follows the arm, and the canopy covers the handle's top. Rain is painted
  // over person and umbrella alike, to bring it to the front.
  return `${sky('night', 360, 450)}${skyline('night', 360, 330)}<path fill="#3E5A78" d="M0 320h360v130H0Z"/><path d="M20 352q20-8 40 0t40 0M210 386q20-8 40 0t40 0M60 424q20-8 40 0t40 0" fill="none" stroke="#8FB4D6" stroke-width="4" stroke-linecap="round"/>
${bust(166, 380, who, 'shocked', 2.6)}${arm('M206 318l34-46', who.skin, 16)}<path d="m240 276-6-150" stroke="${INK}" stroke-width="6" stroke-linecap="round"/><path fill="${[C.yellow, C.pink, C.green, C.orange][v % 4]}" d="M234 150 150 74q40-10 84 20 44-30 94-10Z"/><path d="m234 150-84-76M234 150l94-66M234 150V92" stroke="#00000033" stroke-width="4"/><path d="${drops}" stroke="#BFD9F2" stroke-width="2.500" opacity=".7" stroke-linecap="round"/>
<g transform="translate(290 398) rotate(-12)"><path fill="${C.blue}" d="M-32 0c0-10 12-10 20-7s20 2 34-2c12-3 14 12 2 15-18 5-56 8-56-6Z"/><path d="M10-4Q0-16-6-6M10-4Q4 6-8 4" fill="none" stroke="#fff" stroke-width="4"/></g>${words(264, 366, 'bye', 15, { fill: '#fff', turn: -8 })}`;
});

const lastMomo = square((v) => {
  const ground = [C.green, C.pink, C.blue, C.orange][v % 4]!;
  // Drawn reaching up from the bottom edge and then turned about the plate's centre at 180, 180.
  // Sleeve and skin come from the same `n`, so each hand belongs to one person; the fork stops 40
  // units short of the centre.
  const hand = (turn: number, n: number) => `<g transform="rotate(${turn} 180 180)"><path fill="${lookOf(n).shirt}" d="M164 316h32v50h-32Z"/><path fill="${lookOf(n).skin}" d="M168 318v-34c-8-14-6-26 2-26 2-14 18-14 20 0 8 0 8 14 2 26v34Z"/><path d="M180 262v-30M174 236v-12M180 232v-12M186 236v-12M174 236h12" stroke="#E6ECEF" stroke-width="3.500" stroke-linecap="round"/></g>`;
  // Five hands stand 72 degrees apart, from 12 to 300, which closes the circle evenly. They are
  // painted after the plate and the food, so the forks lie on top.
  return `<path fill="${ground}" d="M0 0h360v360H0Z"/>${dots(360, 360, '#ffffff44')}<circle cx="180" cy="186" r="86" fill="#00000022"/><circle cx="180" cy="180" r="86" fill="#E6ECEF"/><circle cx="180" cy="180" r="68" fill="#fff"/><circle cx="214" cy="204" r="15" fill="${C.red}"/>${momo(172, 178, 1.7)}${[0, 72, 144, 216, 288].map((turn, i) => hand(turn + 12, i + v * 2)).join('')}`;
});

const plants = wide((v) => {
  // `x` is the middle of the pot. The rim is at 108, where the plants start, and the base at 154,
  // the top of the shelf.
  const pot = (x: number, colour: string) => `<path fill="${colour}" d="M${x - 26} 108h52l-7 46h-38Z"/><path fill="#00000022" d="M${x - 26} 108h52l-1 8h-50Z"/>`;
  // Each label is painted after its pot and placed by hand to match it, so moving a pot leaves
  // both plant and label where they were.
  return `${room(WALLS[(v + 1) % 5]!, 360, 200, 172)}${window_(126, 18, 108, 78, hours[v % 4]!)}<path fill="#8A5A3A" d="M20 154h320v10H20Z"/>${pot(80, C.orange)}${pot(180, C.blue)}${pot(280, C.pink)}
<path d="M80 108q2-34-16-46M80 108q-2-30 18-40M80 90q-22-4-26 12" fill="none" stroke="#8A6A3A" stroke-width="5" stroke-linecap="round"/><path fill="#B08A4A" d="M62 62q-18 0-18 16 16 0 18-16ZM98 68q18-2 20 14-18 4-20-14Z"/>${paper(44, 118, 72, 22, -3, words(36, 15, 'needs love', 11))}
<path fill="${C.green}" d="M166 108V62c0-20 28-20 28 0v46Z"/><path fill="${C.green}" d="M194 92h8V78c0-8 10-8 10 0v16c0 8-4 10-10 10h-8Z"/>${paper(146, 118, 70, 22, 2, words(35, 15, 'ignored', 11))}
<g fill="#3E9E2E"><path d="M280 108q-34-10-30-54 28 10 30 54ZM280 108q34-10 30-54-28 10-30 54ZM280 108q-14-40 0-66 14 26 0 66Z"/></g>${paper(244, 118, 74, 22, -2, words(37, 15, 'is plastic', 11))}`;
});

/**
 * Speakers alternate, starting with the other side, so a line's position decides who says it. The
 * names in the header of `chat` are matched to these talks by position.
 */
const CHATS = [
  ['Kal pakka?', 'Pakka', 'Pakka pakka', 'Kaun kaun aa raha hai?', '…'],
  ['Reached?', 'Haan bas', 'Where', 'Getting out of bed', '…'],
  ['Who has notes', 'Me', 'Send', 'I meant I need notes', '…'],
  ['Hungry?', 'No', 'Ordering fries', 'Ok get 3', '…'],
];
const chat = tall((v) => {
  const bubbles = CHATS[v % 4]!.map((text, i) => {
    const mine = i % 2 === 1;
    // Estimates the width from the number of characters, with 26 for padding. Ten characters give
    // 108; a lone ellipsis would give 34.2 and is raised to 44.
    const w = Math.max(44, text.length * 8.2 + 26);
    // The phone's owner is aligned by the right edge at 294, the other side by the left edge at
    // 66, so bubbles grow inward as text gets longer.
    const x = mine ? 294 - w : 66;
    // Five bubbles at steps of 58 end at 376 with their shadows, inside a screen that reaches 430.
    const y = 100 + i * 58;
    // The lower copy, 4 units down, is painted first and shows as a darker edge.
    return `<rect x="${x}" y="${y + 4}" width="${w}" height="40" rx="16" fill="${mine ? C.greenDark : '#D8CCC9'}"/><rect x="${x}" y="${y}" width="${w}" height="40" rx="16" fill="${mine ? C.green : '#fff'}"/>${words(x + w / 2, y + 26, text, 15, { fill: INK })}`;
  });
  // The header's top corners repeat the screen's radius of 27, so that the white doesn't poke out
  // past the rounding.
  return `<path fill="${[C.yellow, C.purple, C.blue, C.pink][v % 4]}" d="M0 0h360v450H0Z"/>${dots(360, 450, '#ffffff55')}<rect x="44" y="18" width="272" height="420" rx="34" fill="${INK}"/><rect x="52" y="26" width="256" height="404" rx="27" fill="#FDF3F1"/><path fill="#fff" d="M52 53a27 27 0 0 1 27-27h202a27 27 0 0 1 27 27v30H52Z"/><g transform="translate(86 57) scale(1.100)">${head(lookOf(v + 3), 'happy')}</g>${words(112, 62, ['Kal pakka (14)', 'Arjun', 'Batch 3-B', 'Meher'][v % 4]!, 16, { anchor: 'start' })}${bubbles.join('')}`;
});

const selfie = tall((v) => {
  const hour = hours[(v + 1) % 4]!;
  const [a, b] = [lookOf(v + 2), lookOf(v * 2 + 6)];
  // The chests end at 560 and 566, far below the frame at 450, so the faces fill the lower part:
  // the left head is centred at 390.4. The last shapes put a third person's skin across the top
  // left corner, like a finger over the lens, so they must stay on top.
  return `${sky(hour, 360, 450)}${sun(286, 84, 30, hour)}<path fill="#7D8FB3" d="m0 300 80-130 60 80 70-120 90 130 60-60v170H0Z"/><path fill="#fff" d="m80 170-22 36 16-6 8 10 18-14ZM210 130l-24 42 18-8 10 12 22-18Z"/><path fill="#3E8E4E" d="M0 300q90-40 180-10t180-10v170H0Z"/><path fill="#6B4028" d="M172 226h18v110h-18Z"/><circle cx="181" cy="196" r="54" fill="#2F7340"/><circle cx="160" cy="184" r="30" fill="#3E8E4E"/>
${bust(72, 560, a, 'happy', 3.2)}${bust(290, 566, b, 'happy', 3.2)}<path fill="${lookOf(v).skin}" d="M0 0h150q-4 62-52 74T0 40Z"/><path fill="#F6D5C0" opacity=".6" d="M96 66q24-8 36-34 12 26-22 44Z"/>`;
});

/**
 * Two lines of icing each, where the second is an instruction that got written on the cake.
 */
const CAKES: [string, string][] = [
  ['Happy Birthday', 'Kabir in blue'],
  ['Congrats', '(spelling?)'],
  ['Best of luck', 'underline it'],
  ['Happy Birthday', 'Zoya with an X'],
];
const cake = wide((v) => {
  const [first, second] = CAKES[v % 4]!;
  const cream = [C.pink, C.blue, C.yellow, C.purple][v % 4]!;
  // Candles end at 56, the height of the cake's top, and are painted before it.
  const flames = [140, 180, 220].map((x) => `<path fill="${C.blue}" d="M${x - 3} 30h6v26h-6Z"/><path fill="${C.orange}" d="M${x} 12q9 11 0 18-9-7 0-18Z"/>`).join('');
  // Pennants alternate between two heights and skip x = 180, the place of the middle candle. The
  // icing repeats the cake's upper outline, so a change to one corner has to be made in both.
  return `${room(WALLS[v % 5]!, 360, 200, 162)}<path d="M0 22q90 34 180 4t180 6" fill="none" stroke="${INK}" stroke-width="2"/>${[30, 80, 130, 230, 280, 330].map((x, i) => `<path fill="${[C.red, C.yellow, C.green][i % 3]}" d="M${x} ${30 + (i % 2) * 4}h20l-10 20Z"/>`).join('')}${flames}<path fill="#fff" d="M70 56h220c12 0 16 8 16 16v82H54V72c0-8 4-16 16-16Z"/><path fill="${cream}" d="M70 56h220c12 0 16 8 16 16v10c-14 16-28 0-42 0s-28 16-42 0-28 0-42 0-28 16-42 0-28 0-42 0-28 14-42 0V72c0-8 4-16 16-16Z"/>
${words(180, 114, first, 21, { display: true, fill: C.redDark })}${words(180, 138, second, 17, { fill: C.redDark })}<path fill="#C9CED6" d="M30 154h300v8H30Z"/>`;
});

const lift = wide((v) => {
  // Persons run from `v * 2` up, so variant 0 has 0 to 3 and variant 1 has 2 to 5. Adding `v` to
  // the face moves the four expressions along the row, and each stays in use once.
  const people = [0, 1, 2, 3].map((i) => bust(70 + i * 74, 200, lookOf(v * 2 + i), (['flat', 'smirk', 'asleep', 'happy'] as const)[(i + v) % 4]!, 1.5)).join('');
  // The arm takes its skin from `lookOf(v * 2)`, the first person in the row, so the two numbers
  // have to change together. The arm, glass and phone follow the people so that they aren't
  // hidden.
  return `<path fill="#AEB9C2" d="M0 0h360v200H0Z"/><path fill="#C9D2D9" d="M14 0h162v200H14ZM184 0h162v200H184Z"/><path fill="#8D99A3" d="M176 0h8v200h-8Z"/><rect x="138" y="10" width="84" height="26" rx="6" fill="${INK}"/>${words(180, 29, ['9:59', '10:31', 'B1', '42'][v % 4]!, 17, { fill: C.orange })}${people}${arm('M92 168l14-16', lookOf(v * 2).skin, 9)}${glass(110, 152, 1.5)}${phone(236, 166, 12, 1.4)}`;
});

/**
 * `make.ts` loops over this table and uses the keys in file names, such as `tapri-1`. Adding a
 * scene here is enough to have it drawn, and renaming a key renames its pictures.
 */
export const SCENES: Record<string, Scene> = {
  tapri, chair, signal, dosa, alarms, answer, gully, tabs, fridge, noodles, goa, theatre,
  call, suitcase, train, rain, lastMomo, plants, chat, selfie, cake, lift,
};
