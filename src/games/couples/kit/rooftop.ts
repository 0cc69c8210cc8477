/** Two heads together over the town. */
export const ROOFTOP: number = require('../../../../assets/games/couples/rooftop.webp');

/** In a low frame their heads stay whole, and the parapet gives way. */
export const ON_THE_ROOF = { top: '85%', left: '50%' } as const;
