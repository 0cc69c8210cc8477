import type { BuzzStyle } from '../../styles/entityStyles';

/** What five stars sound like on a page of each style. */
export const CATEGORY_REVIEW_SFX: Record<BuzzStyle, string> = {
  cinema: 'ticket',
  cricket: 'cricket_bat',
  music: 'tabla_dha',
  restaurant: 'yum',
  dish: 'slurp',
  shopping: 'kaching',
  skincare: 'atma',
  fashion: 'stamp',
  college: 'bellToll',
  brand: 'levelUp',
  generic: 'levelUp',
};

const FEWER_STARS = ['softDown', 'softDown', 'tap', 'pop', 'reactPick'];

export const starRatingSfx = (style: BuzzStyle, stars: number): string => FEWER_STARS[Math.max(0, stars)] ?? CATEGORY_REVIEW_SFX[style];

/** What the review sheet will want to play at once. */
export const sheetSounds = (style: BuzzStyle): string[] => ['softDown', 'tap', 'pop', 'reactPick', 'flip', CATEGORY_REVIEW_SFX[style]];
