/** Two hands and the phone between them. */
export const HANDOVER: number = require('../../../assets/games/handover.webp');
/** Somebody who may not speak. */
export const MIME: number = require('../../../assets/brand/profile/other-posts.webp');
