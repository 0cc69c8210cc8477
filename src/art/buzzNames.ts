/**
 * Lists the icon names in three groups and maps reaction ids, category ids and emoji onto them.
 * The name types come from the lists, so a table can only point at a listed icon. Emoji pass
 * through buzzIconFor, which splitLeadIcon also uses for the front of a label; unknown emoji give
 * null, while an unknown category falls back to a general icon.
 */
export const BUZZ_OUTLINE = ['flame', 'sparkle', 'crown', 'clock', 'chat', 'camera', 'alert', 'arrow-down', 'arrow-up', 'offline', 'friends', 'gamepad', 'star', 'live', 'pending', 'blocked', 'merge', 'hidden', 'bulb'] as const;
export const BUZZ_DUO = ['cat-all', 'cat-movies', 'cat-music', 'cat-food', 'cat-games', 'cat-apps', 'cat-tech', 'cat-campus', 'cat-sports', 'cat-travel', 'cat-books', 'cat-tv', 'cat-plate', 'cat-box', 'cat-tag', 'cat-pin', 'cat-party', 'cat-disc', 'cat-hash', 'cat-star'] as const;
export const BUZZ_REACTION_ICONS = ['r-love', 'r-worth', 'r-funny', 'r-pricey', 'r-overrated', 'r-nope', 'r-must', 'r-boring', 'r-mustgo', 'r-crowded', 'r-facts', 'r-proud', 'r-vibes', 'r-tough'] as const;
export const BUZZ_ICON_NAMES = [...BUZZ_OUTLINE, ...BUZZ_DUO, ...BUZZ_REACTION_ICONS] as const;

export type BuzzOutlineName = (typeof BUZZ_OUTLINE)[number];
export type BuzzDuoName = (typeof BUZZ_DUO)[number];
export type BuzzReactionName = (typeof BUZZ_REACTION_ICONS)[number];
export type BuzzIconName = (typeof BUZZ_ICON_NAMES)[number];

/** The server's reaction ids. */
export const REACTION_ICON: Readonly<Record<string, BuzzReactionName>> = {
  love: 'r-love',
  worth_it: 'r-worth',
  weekend: 'r-funny',
  too_much: 'r-pricey',
  overrated: 'r-overrated',
  nope: 'r-nope',
  must_watch: 'r-must',
  boring: 'r-boring',
  must_go: 'r-mustgo',
  crowded: 'r-crowded',
  facts: 'r-facts',
  proud: 'r-proud',
  vibes: 'r-vibes',
  tough: 'r-tough',
};

/**
 * Several ids may share a picture, as cricket and sports do.
 */
const CATEGORY_ICON: Readonly<Record<string, BuzzDuoName>> = {
  all: 'cat-all',
  movies: 'cat-movies',
  music: 'cat-music',
  food: 'cat-food',
  games: 'cat-games',
  apps: 'cat-apps',
  tech: 'cat-tech',
  campus: 'cat-campus',
  cricket: 'cat-sports',
  sports: 'cat-sports',
  travel: 'cat-travel',
  books: 'cat-books',
  office: 'cat-box',
  skincare: 'cat-star',
  fashion: 'cat-tag',
};

/** Without variation selectors. */
const EMOJI_TO_BUZZ: Readonly<Record<string, BuzzIconName>> = {
  '🔥': 'flame',
  '✨': 'sparkle',
  '👑': 'crown',
  '🕒': 'clock',
  '💬': 'chat',
  '📷': 'camera',
  '📸': 'camera',
  '⚠': 'alert',
  '👇': 'arrow-down',
  '📡': 'offline',
  '🫂': 'friends',
  '👥': 'friends',
  '⭐': 'star',
  '🟢': 'live',
  '⏳': 'pending',
  '🚫': 'blocked',
  '🔀': 'merge',
  '🙈': 'hidden',
  '💡': 'bulb',
  '😍': 'r-love',
  '😂': 'r-funny',
  '💸': 'r-pricey',
  '🤷': 'r-overrated',
  '🙅': 'r-nope',
  '🎬': 'cat-movies',
  '🎧': 'cat-music',
  '🎵': 'cat-music',
  '🍛': 'cat-food',
  '🎮': 'cat-games',
  '📲': 'cat-apps',
  '📱': 'cat-tech',
  '🎓': 'cat-campus',
  '🏏': 'cat-sports',
  '✈': 'cat-travel',
  '📚': 'cat-books',
  '📺': 'cat-tv',
  '🍽': 'cat-plate',
  '🏢': 'cat-box',
  '📦': 'cat-box',
  '🛵': 'cat-box',
  '🏷': 'cat-tag',
  '👕': 'cat-tag',
  '📍': 'cat-pin',
  '🎉': 'cat-party',
  '💿': 'cat-disc',
  '#\u20E3': 'cat-hash',
  '🧴': 'cat-star',
};

/**
 * Looks at the table's own keys only, so an id such as "constructor" gives null and not something
 * inherited from Object.
 */
function own<Value>(table: Readonly<Record<string, Value>>, key: string): Value | null {
  return Object.hasOwn(table, key) ? (table[key] ?? null) : null;
}

export function buzzIconFor(emoji?: string | null): BuzzIconName | null {
  const e = emoji?.trim() ?? '';
  // The text is tried as it came, then without U+FE0F, which many keyboards add: "⚠️" misses at
  // first and then finds "alert".
  return own(EMOJI_TO_BUZZ, e) ?? own(EMOJI_TO_BUZZ, e.replaceAll('\uFE0F', ''));
}

/**
 * Digits and # don't have this property, so "#1 pick" keeps its front.
 */
const PICTURE = /\p{Extended_Pictographic}/u;

/** Takes the emoji off the front of a label and gives its icon, if it has one. */
export function splitLeadIcon(text: string): { icon: BuzzIconName | null; text: string } {
  // Needs a space after the first word and a rest on one line; otherwise there is no match and the
  // label comes back whole, as a lone "🔥" does.
  const [, lead, rest] = /^(\S+)\s+(.*)$/u.exec(text) ?? [];
  if (lead === undefined || rest === undefined || !PICTURE.test(lead)) return { icon: null, text };
  // "🔥 Hot" gives flame and "Hot". A pictograph without an icon is taken off too, with a null
  // icon.
  return { icon: buzzIconFor(lead), text: rest };
}

export const categoryIcon = (id = 'all'): BuzzDuoName => own(CATEGORY_ICON, id) ?? 'cat-all';
