/** Two heads together over the town. */
export const ROOFTOP: number = require('../../../../assets/games/couples/rooftop.webp');
