/** What the lists of Top Ten are about, in the order in which pickers show them. */
export const TT_CATEGORY_LABELS = {
  food: 'Khaana',
  campus: 'College & hostel',
  family: 'Ghar ki baat',
  travel: 'Travel',
  sport: 'Cricket & sport',
  screen: 'Films',
  phone: 'Phone & net',
  work: 'Office',
  festive: 'Weddings & festivals',
  places: 'Map stuff',
  brain: 'Topper stuff',
  misc: 'Anything',
} as const;

export type TtCategory = keyof typeof TT_CATEGORY_LABELS;
export const TT_CATEGORIES = Object.keys(TT_CATEGORY_LABELS) as TtCategory[];

export const TT_REGIONS = ['pan_india', 'north', 'south', 'east', 'west'] as const;
export type TtRegion = (typeof TT_REGIONS)[number];

const plain = (value: unknown) => (typeof value === 'string' ? value.trim().toLowerCase() : '');

/** The category that an id or a label names. */
export const ttCategory = (value: unknown): TtCategory | undefined =>
  TT_CATEGORIES.find((id) => id === plain(value) || TT_CATEGORY_LABELS[id].toLowerCase() === plain(value));

export const ttRegion = (value: unknown): TtRegion | undefined => TT_REGIONS.find((id) => id === plain(value).replace(/[\s-]+/g, '_'));
