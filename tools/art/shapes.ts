/** Small shapes that faces and things share, each round its own origin. */
export const HEART = 'M 0,14 C -22,-2 -16,-16 -7,-15 C -3,-15 0,-12 0,-8 C 0,-12 3,-15 7,-15 C 16,-16 22,-2 0,14 Z';
export const STAR = 'M 0,-16 Q 3,-3 16,0 Q 3,3 0,16 Q -3,3 -16,0 Q -3,-3 0,-16 Z';
export const DROP = 'M 0,-15 C 5,-6 10,-1 10,6 A 10,10 0 0 1 -10,6 C -10,-1 -5,-6 0,-15 Z';
