/** The side margin of the Play tab. */
export const SIDE = 18;
