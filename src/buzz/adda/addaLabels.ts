/** The words that the pieces of the Adda share. */
export const BUZZ_ADDA_LABELS = {
  forYou: 'For You',
  polls: 'Polls',
  memes: 'Memes',
  empty: 'Quiet here. Say the first thing everybody is thinking.',
  liveNow: 'Live now',
  joinTribe: 'Join tribe',
  joinedTribe: 'Your tribe',
  hotTake: 'Hot take',
  postCta: 'Drop yours',
  upvote: 'So true',
  downvote: 'No way',
  predictionCorrect: 'You called it',
  predictionWrong: 'Not this time',
};

/**
 * Taken from the object, so a label added there is required in each set of labels. The values are
 * plain strings, so another set may use other words.
 */
export type AddaLabels = typeof BUZZ_ADDA_LABELS;

/**
 * The order is that of the chips, and as const keeps the literal names for FanFilter.
 */
export const FAN_FILTERS = ['college', 'friends', 'department', 'batch', 'city'] as const;
export type FanFilter = (typeof FAN_FILTERS)[number];
