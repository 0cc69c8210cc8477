/**
 * Gives a score its title and line from a table of thresholds, which must stay in ascending order
 * for the lookup.
 */
export const CATCH_FOOD_ID = 'catch-the-food';
export const CATCH_FOOD_MAX_SCORE = 4000;
export const CATCH_FOOD_METRES_PER_POINT = 10;

export const CATCH_FOOD_TIERS = [
  { min: 0, title: 'Window Shopper', line: 'You looked at the food. The food looked back.' },
  { min: 40, title: 'Snack Goblin', line: 'Small bites, big energy.' },
  { min: 120, title: 'Chai Champion', line: 'Fuelled by cutting chai and pure audacity.' },
  { min: 240, title: 'Combo Muncher', line: 'The canteen staff know your name now.' },
  { min: 380, title: 'Biryani Boss', line: 'Uncle never stood a chance.' },
  { min: 560, title: 'Canteen Legend', line: 'They will tell stories about this run.' },
] as const;

/** The title that a score has earned. */
export function catchFoodTier(score: number): { title: string; line: string; index: number } {
  // The last threshold reached wins: 119 passes 0 and 40 but not 120, so the index is 1. A
  // negative score or NaN passes none, and the -1 is lifted to the first tier.
  const index = Math.max(0, CATCH_FOOD_TIERS.findLastIndex(({ min }) => score >= min));
  const { title, line } = CATCH_FOOD_TIERS[index]!;
  return { title, line, index };
}
