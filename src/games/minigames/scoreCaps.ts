/** What a server may take for a likely score: points a second and, at most, in all. */
export const GAME_SCORE_RATE_MARGIN = 500;

export const GAME_SCORE_RATES: Readonly<Record<string, number>> = {
  'catch-the-food': 70,
  'auto-dash': 400,
  'word-flight': 8000,
  'squish-masti': 4000,
  'tak-tak-type': 1300,
};

export const GAME_SCORE_CAPS: Readonly<Record<string, number>> = {
  'catch-the-food': 4000,
  'auto-dash': 25_000,
  'word-flight': 100_000,
  'squish-masti': 200_000,
  'tak-tak-type': 80_000,
  'snake-showdown': 4450,
  'quick-maths': 5000,
  'pattern-pro': 10_000,
  'memory-masala': 5000,
  'chai-chase': 10_000,
  'beat-drop': 10_000,
};
