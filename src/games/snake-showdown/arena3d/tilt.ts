/** The 3D camera leans back so far from the vertical. */
export const TILT = Math.PI / 6;
/** How much that shortens the ground from top to bottom; the glass above goes by it. */
export const TILT_TY = Math.cos(TILT);
