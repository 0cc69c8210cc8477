/*
 * Checks the contrast of the colour tables in every scheme, on the pairs of words, icons and
 * surfaces that are named here. Each test calls check, which flattens see-through colours and puts
 * the pairs that fall short into one shared list; the hook after the test then expects that list
 * to be empty. A name that isn't a key of the given table is read as a colour itself, so both
 * kinds can stand in one call.
 */
import { contrast, luminance } from './contrast';
import { AUTH_DARK_BLOCKS, PALETTES, type SchemeName } from './palettes';
import { C, TIERS, home, mediaTokens, quip, tabBar } from '../tokens';

/**
 * Red, green and blue from 0 to 255, then alpha from 0 to 1.
 */
type Rgba = [number, number, number, number];

/**
 * Takes "#RRGGBB", with alpha 1, or the rgba form with its four numbers. The alpha can't be left
 * out there, as the blend below reads it.
 */
const rgba = (colour: string): Rgba =>
  (colour.startsWith('#')
    ? [...colour.slice(1).match(/../g)!.map((pair) => parseInt(pair, 16)), 1]
    : colour.match(/[\d.]+/g)!.map(Number)) as Rgba;

/** What is seen where a colour lies over an opaque one. */
function over(top: string, under: string): string {
  const [a, b] = [rgba(top), rgba(under)];
  // Plain alpha blending: rgba(14,26,31,0.12) over #FFFFFF gives 14 × 0.12 + 255 × 0.88 = 226 for
  // red, and "#e2e4e4" as a whole.
  const channel = (i: number) => Math.round(a[i]! * a[3] + b[i]! * (1 - a[3]));
  return `#${[0, 1, 2].map((i) => channel(i).toString(16).padStart(2, '0')).join('')}`;
}

/** WCAG 2 AA: words, and icons, edges of controls and large words. */
const TEXT = 4.5;
/**
 * The lower bar, for icons, edges and large words.
 */
const SHAPE = 3;

const weak: string[] = [];
beforeEach(() => (weak.length = 0));
// The check sits here and not in the loop, so one run names every weak pair of a test instead of
// stopping at the first.
afterEach(() => expect(weak).toEqual([]));

/** Collects each pair of colours, named by key or given as they are, that is too hard to read. */
function check(least: number, fgs: string, bgs: string, colours: Record<string, string> = {}, page = colours.bg ?? '#000000') {
  for (const fg of fgs.split(' ')) {
    for (const bg of bgs.split(' ')) {
      // The background is laid on the page first, then the foreground on the result: contrast
      // accepts only opaque "#RRGGBB", and a translucent surface looks different on each page.
      const under = over(colours[bg] ?? bg, page);
      const ratio = contrast(over(colours[fg] ?? fg, under), under);
      if (ratio < least) weak.push(`${fg} on ${bg}: ${ratio.toFixed(2)}, needs ${least}`);
    }
  }
}

test('the contrast that everything here rests on', () => {
  expect(luminance('#FFFFFF')).toBeCloseTo(1);
  expect(luminance('#000000')).toBe(0);
  // White against black: (1 + 0.05) / (0 + 0.05) = 21, the largest ratio there is.
  expect(contrast('#ffffff', '#000000')).toBeCloseTo(21);
  expect(() => luminance('#FFF')).toThrow('not #RRGGBB: #FFF');
});

describe.each(Object.keys(PALETTES) as SchemeName[])('%s', (scheme) => {
  const p = PALETTES[scheme];
  // Lets the tests below name palette keys, with the palette's own bg as the page.
  const on = (least: number, fgs: string, bgs: string) => check(least, fgs, bgs, p);

  test('words can be read', () => {
    on(TEXT, 'text textBody textMuted textSubtle link', 'bg surface surface2 elevated');
    on(TEXT, 'text textBody textMuted', 'pressed separatorBand chipBg');
    on(TEXT, 'text placeholder', 'inputBg');
    on(TEXT, 'textInverse', 'text accent');
    on(TEXT, 'toastText', 'toastBg');
    on(TEXT, 'text textMuted', 'glassFill');
    on(TEXT, 'accent danger success warning', 'bg surface elevated');
    on(TEXT, 'text accent', 'accentSoft');
    on(TEXT, 'onPrimary ink', 'primary');
    on(TEXT, 'ink', 'yellow logoPlate');
    on(TEXT, 'white', 'green blue orange purple pink red greenDark blueDark orangeDark purpleDark redDark');
    for (const hue of ['Primary', 'Danger', 'Green', 'Blue', 'Orange', 'Purple', 'Pink', 'Yellow']) {
      // "Primary" becomes onPrimarySoft on primarySoft, so the palette keys must keep to this
      // pattern.
      on(TEXT, `on${hue}Soft`, `${hue.toLowerCase()}Soft`);
    }
    on(TEXT, 'onGreenSoft', 'successSoft surface surface2');
    on(TEXT, 'onDangerSoft', 'redSoft surface surface2');
    on(TEXT, 'onOrangeSoft onBlueSoft onPinkSoft onPurpleSoft', 'surface');
  });

  test('icons and controls stand out', () => {
    on(SHAPE, 'green blue orange purple pink red primary', 'bg surface elevated');
    on(SHAPE, 'borderStrong inputBorder switchTrackOff', 'bg surface elevated');
    on(SHAPE, 'switchThumbOff', 'switchTrackOff');
    on(SHAPE, 'white', 'primary');
  });

  test('the roast, the own bubble, the tab bar and the home cards', () => {
    check(TEXT, 'text', 'fill', quip[scheme]);
    // The bubble's colour comes from the palette in light, and from the dark blocks in the other
    // two schemes.
    const bubble = scheme === 'light' ? p.primary : AUTH_DARK_BLOCKS[scheme].green;
    // Ink on a tint of 12% ink, with the bubble as the page under it.
    check(TEXT, p.ink, 'rgba(14,26,31,0.12)', {}, bubble);
    // Night has no tab bar table of its own and shares the dark one, but over its own page colour.
    const { idle, active, fill, underline } = tabBar[scheme === 'light' ? 'light' : 'dark'];
    check(TEXT, `${idle} ${active}`, fill, {}, p.bg);
    check(SHAPE, underline, fill, {}, p.bg);
    check(TEXT, '#FFFFFF', [...home[scheme].plumPink, ...home[scheme].blueGreen].join(' '));
    // Only a tier's first colour is held to this, against both ends of the match card.
    for (const { colors } of Object.values(TIERS)) check(SHAPE, colors[0], home[scheme].matchBg.join(' '));
  });
});

test('colours that are the same in every scheme', () => {
  for (const scheme of ['dark', 'night'] as const) {
    check(TEXT, PALETTES[scheme].textInverse, Object.values(AUTH_DARK_BLOCKS[scheme]).join(' '));
  }
  check(TEXT, 'white', 'ink ink2 ink3 night greenDark redDark orangeDark blueDark purpleDark', C);
  check(TEXT, 'ink', 'yellow green red orange blue pink purple polar', C);
  check(TEXT, 'text muted', 'white polar', C);
  check(SHAPE, 'white', 'green red orange blue pink purple', C);
  check(TEXT, 'fg accent link', 'bg surface sheet', mediaTokens);
  check(TEXT, 'onAccent', 'accent', mediaTokens);
  check(TEXT, 'ink', 'fg', mediaTokens);
});
