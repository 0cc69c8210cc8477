/*
 * Builds contact sheets of the icon families as SVG text. Each entry of SHEETS turns a family's
 * names into cells, and sheet lays those out in a grid, once for each ground, with React rendering
 * every drawing to static markup. The module keeps a running count of drawings, so that ids inside
 * one SVG do not clash. The entries are functions, so a family costs nothing until it is asked
 * for.
 */
import type { ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { BADGE_METAL } from '@/art/drawings/badgeMetal';
import { BADGE_TONES, type BadgeTone } from '@/art/drawings/badgeShape';
import { BUZZ_DUO, BUZZ_OUTLINE, BUZZ_REACTION_ICONS, BuzzIcon } from '@/art/BuzzIcon';
import { CALL_ICON_NAMES, CallIcon, type CallIconName } from '@/art/CallIcon';
import { ICON_NAMES, Icon, type IconName, type IconWeight, iconGlyphKey } from '@/art/Icon';
import { LeagueBadge } from '@/art/LeagueBadge';
import { QZ_ICON_NAMES, QZIcon } from '@/art/QZIcon';
import { CONFETTI_MOODS, RoastBlob } from '@/art/RoastBlob';
import { VECTOR_EMOJI } from '@/art/drawings/vectorEmoji';
import { VerifiedBadge } from '@/art/VerifiedBadge';

const GROUNDS = [
  { page: '#FFFFFF', ink: '#0E1A1F' },
  { page: '#14181C', ink: '#F4F1EE' },
];

/**
 * draw runs once per ground with that ground's ink, and once more with an empty ink for measuring,
 * so its sizes must not depend on the ink.
 */
interface Cell {
  label: string;
  /** What stands side by side, each a drawing and its size. */
  draw: (ink: string) => (readonly [size: number, drawing: ReactNode])[];
}

/**
 * Each drawing is a separate React render, whose generated ids would start afresh and collide in
 * the shared SVG. The count gives them the prefixes 0-, 1- and so on.
 */
let drawn = 0;
/** Only the drawing itself: the boxes round it are the browser's. */
const markup = (node: ReactNode) => renderToStaticMarkup(node, { identifierPrefix: `${drawn++}-` }).replace(/<\/?div[^>]*>/g, '');

const GAP = 10;
const LABEL = 20;

/**
 * Needs at least one cell, and the same sizes in all of them, because the first cell sets the
 * measurements for the whole grid.
 */
function sheet(cells: Cell[], columns: number): string {
  const sizes = cells[0]?.draw('').map(([size]) => size) ?? [];
  const tall = Math.max(...sizes);
  // For sizes 16, 24 and 48 a cell is 10 + 26 + 34 + 58 = 128 wide and 48 + 10 + 20 = 78 high.
  const cell = { width: sizes.reduce((sum, size) => sum + size + GAP, GAP), height: tall + GAP + LABEL };
  const width = columns * cell.width;
  const height = Math.ceil(cells.length / columns) * cell.height;
  const grounds = GROUNDS.map(({ page, ink }, ground) => {
    const placed = cells.map(({ label, draw }, i) => {
      let x = GAP;
      const icons = draw(ink).map(([size, drawing]) => {
        // Centres smaller drawings on the tallest: a 16 beside a 48 starts at y 10 + 16 = 26.
        const icon = `<g transform="translate(${x} ${GAP + (tall - size) / 2})">${markup(drawing)}</g>`;
        x += size + GAP;
        return icon;
      });
      // Fills row by row: with 10 columns, cell 12 is in column 2 of row 1.
      const [left, top] = [(i % columns) * cell.width, Math.floor(i / columns) * cell.height];
      return `<g transform="translate(${left} ${top})">${icons.join('')}<text x="${GAP}" y="${tall + LABEL}" font-size="8" fill="${ink}">${label}</text></g>`;
    });
    return `<g transform="translate(0 ${ground * height})"><rect width="${width}" height="${height}" fill="${page}"/>${placed.join('')}</g>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height * GROUNDS.length}">${grounds.join('')}</svg>`;
}

const sized = (names: readonly string[], draw: (name: string, size: number, ink: string) => ReactNode): Cell[] =>
  names.map((label) => ({ label, draw: (ink) => [16, 24, 48].map((size) => [size, draw(label, size, ink)] as const) }));

/**
 * Several names can share one glyph, and the first in ICON_NAMES stands for them all.
 */
const GLYPHS = ICON_NAMES.filter((name, i) => ICON_NAMES.findIndex((other) => iconGlyphKey(other) === iconGlyphKey(name)) === i);
const WEIGHTS: IconWeight[] = ['thin', 'light', 'regular', 'bold', 'fill', 'duotone'];

/**
 * The keys are what the command line accepts and what the PNG files are called.
 */
export const SHEETS: Record<string, () => string> = {
  line: () => sheet(sized(GLYPHS, (name, size, ink) => <Icon name={name as IconName} size={size} color={ink} />), 10),
  fill: () => sheet(sized(GLYPHS, (name, size, ink) => <Icon name={name as IconName} size={size} color={ink} active />), 10),
  weights: () => sheet(GLYPHS.map((label) => ({ label, draw: (ink) => WEIGHTS.map((weight) => [24, <Icon key={weight} name={label} color={ink} weight={weight} />] as const) })), 6),
  call: () => sheet(sized(CALL_ICON_NAMES, (name, size, ink) => <CallIcon name={name as CallIconName} size={size} color={ink} />), 8),
  brand: () => sheet(sized(QZ_ICON_NAMES, (name, size) => <QZIcon name={name} size={size} />), 8),
  emoji: () => sheet([...VECTOR_EMOJI.values()].map((Vector) => ({ label: Vector.displayName ?? '', draw: () => [16, 24, 48, 96].map((size) => [size, <Vector key={size} size={size} />] as const) })), 4),
  'buzz-outline': () => sheet(sized(BUZZ_OUTLINE, (name, size, ink) => <BuzzIcon name={name} size={size} color={ink} />), 8),
  'buzz-categories': () => sheet(sized(BUZZ_DUO, (name, size, ink) => <BuzzIcon name={name} size={size} color={ink} ink="#E0327C" />), 8),
  // Three families can share this sheet because sized gives them equal sizes.
  badges: () =>
    sheet(
      [
        ...sized(Object.keys(BADGE_TONES), (tone, size) => <VerifiedBadge tone={tone as BadgeTone} size={size} />),
        ...sized(CONFETTI_MOODS, (mood, size) => <RoastBlob mood={mood as (typeof CONFETTI_MOODS)[number]} size={size} />),
        ...sized(Object.keys(BADGE_METAL), (tier, size) => <LeagueBadge tier={tier} size={size} />),
      ],
      4,
    ),
  'buzz-faces': () => sheet(sized(BUZZ_REACTION_ICONS, (name, size) => <BuzzIcon name={name} size={size} />), 7),
};
