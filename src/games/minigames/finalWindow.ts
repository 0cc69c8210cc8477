/** Seconds: the end of a runner's clock, in which chai waits on the road. */
export const FINAL_WINDOW_S = 10;
/** What the clock reads when such a chai should be reached, in this order. */
export const CHAI_AT: readonly number[] = [10, 6, 2];
/** Seconds that it adds. */
export const BONUS_S = 4;
