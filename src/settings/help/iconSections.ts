import { ICON_GROUPS, ICON_NAMES, iconGlyphKey } from '@/art/iconNames';

const grouped = new Set(ICON_GROUPS.flatMap(({ names }) => names.map(iconGlyphKey)));

/** The first name of each glyph that no group shows. */
const rest = ICON_NAMES.filter((name, i) => {
  const key = iconGlyphKey(name);
  return !grouped.has(key) && ICON_NAMES.findIndex((other) => iconGlyphKey(other) === key) === i;
});

export const ICON_SECTIONS = [...ICON_GROUPS, { title: 'Interface', names: rest }];
export const GLYPH_COUNT = grouped.size + rest.length;
