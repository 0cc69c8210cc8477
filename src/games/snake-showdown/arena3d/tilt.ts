/** The 3D camera leans back so far from the vertical. */
export const TILT = Math.PI / 6;
/** How much that shortens the ground from top to bottom; the glass above goes by it. */
export const TILT_TY = Math.cos(TILT);
/** Faces would vanish at their true size. */
export const HEAD = 1.65;
/** From the top of the view to its bottom, in degrees. */
export const FOV = 50;
/** Half of the view is so high, a unit away. */
export const HALF_VIEW = Math.tan((FOV / 2) * (Math.PI / 180));
