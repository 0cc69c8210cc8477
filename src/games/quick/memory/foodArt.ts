/*
 * Ties each food to the bundled picture that its card shows.
 */
import type { MasalaFood } from './memoryRules';

/**
 * The Record type makes a food without a picture a type error. Paths are written out in full
 * because the bundler resolves require when it builds; what it gives at run time is an asset
 * number.
 */
export const FOOD_ART: Record<MasalaFood, number> = {
  '🍛': require('../../../../assets/games/foods/curry.webp'),
  '🥘': require('../../../../assets/games/foods/kadhai.webp'),
  '🫓': require('../../../../assets/games/foods/roti.webp'),
  '🍚': require('../../../../assets/games/foods/rice.webp'),
  '🥟': require('../../../../assets/games/foods/samosa.webp'),
  '🌶️': require('../../../../assets/games/foods/chilli.webp'),
  '🥭': require('../../../../assets/games/foods/mango.webp'),
  '🍵': require('../../../../assets/games/foods/chai.webp'),
  '🧆': require('../../../../assets/games/foods/vada.webp'),
  '🍢': require('../../../../assets/games/foods/kebab.webp'),
  '🥥': require('../../../../assets/games/foods/coconut.webp'),
  '🍮': require('../../../../assets/games/foods/pudding.webp'),
};
