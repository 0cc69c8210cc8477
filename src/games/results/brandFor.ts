import { hexRgb } from '@/core/hexRgb';
import TAGLINES from './content/taglines.json';
import type { ResultShare } from './resultRecord';

export interface CardBrand {
  accent: string;
  bg: string;
  deep: string;
  tagline: string;
}

const DEFAULT_ACCENT = '#6B3FC9';

/** One colour for each corner of the games; all of them carry white words. */
const GAME_ACCENTS: readonly (readonly [RegExp, string])[] = [
  [/^(?:couples|together-nhie)|jodi/, '#C41664'],
  [/biryani|chai|thali|food|masala|swiggy|squish/, '#C2410C'],
  [/cricket|tambola|bingo|^xox|^box|beat/, '#2B760B'],
  [/movie|cinema|charades|dumsharas|dialogue|^(?:emoji|song|antakshari)(?:-\w\w)?$|together-(?:hum|antakshari)/, '#B4232A'],
  [/dash|atlas|reel|trend|slang|algorithm|flight|snake-showdown|path|^draw/, '#125FB5'],
  [/daily|word|shabd|maths|logic|quiz|riddle|gk|bug|queen|price|pattern|decode|type|sprint/, '#1D5FA8'],
  [/court|auction|snakes|office/, '#9A4A08'],
];

const byAccent = (id: string): string => GAME_ACCENTS.find(([games]) => games.test(id))?.[1] ?? DEFAULT_ACCENT;

const mixed = (accent: string, share: number, white: number): string =>
  `#${hexRgb(accent)
    .map((channel) => Math.round(channel * share + 255 * white).toString(16).padStart(2, '0'))
    .join('')
    .toUpperCase()}`;

/** For words in the accent on a dark ground. */
export const lighter = (accent: string): string => mixed(accent, 0.72, 0.28);

const brand = (accent: string, tagline: string): CardBrand => ({
  accent,
  bg: mixed(accent, 0.12, 0.88),
  deep: mixed(accent, 0.45, 0),
  tagline,
});

/** An id that ends in a colon speaks for all that begin with it. */
const GAME_BRANDS: readonly (readonly [RegExp, CardBrand])[] = Object.entries(TAGLINES).map(([id, tagline]) => [
  new RegExp(id.endsWith(':') ? `^${id}` : `^${id}(?:$|[.:])`),
  brand(byAccent(id), tagline),
]);

const brandOf = (gameId: string): CardBrand | undefined => {
  const id = gameId.toLowerCase();
  return GAME_BRANDS.find(([games]) => games.test(id))?.[1];
};

export const accentFor = (gameId: string): string => brandOf(gameId)?.accent ?? byAccent(gameId.toLowerCase());

/** The colours and the motto of a game's card. */
export function brandFor({ gameId, accent }: Pick<ResultShare, 'gameId' | 'accent'>): CardBrand {
  const own = brandOf(gameId);
  if (own && !accent) return own;
  return brand(accent ?? accentFor(gameId), own?.tagline ?? 'Quick game, big bragging rights');
}
