/*
 * Gives every numbered face two bundled pictures, a still one and an animated one, under the same
 * id. It also passes on the id helpers, so a caller can go from a text or an unchecked value to an
 * id and on to a picture with one import. The ids live in a module of their own that loads no
 * pictures, which suits code that only has to check or choose a face.
 */
import type { MascotId } from './mascotIds';

export { MASCOT_IDS, MASCOT_MOOD, isMascotId, mascotFor } from './mascotIds';
export type { MascotId } from './mascotIds';

/**
 * The values are asset numbers from the bundler, to be handed to an image as its source. Each path
 * has to be a literal string, so the table can't be built in a loop over the ids. The Record type
 * asks for exactly one entry per id: a new face does not compile until it is listed here too.
 */
export const MASCOT_STILL: Record<MascotId, number> = {
  '01-cheeky': require('../../../assets/brand/avatars/01-cheeky.webp'),
  '02-starstruck': require('../../../assets/brand/avatars/02-starstruck.webp'),
  '03-grinning': require('../../../assets/brand/avatars/03-grinning.webp'),
  '04-affectionate': require('../../../assets/brand/avatars/04-affectionate.webp'),
  '05-winking': require('../../../assets/brand/avatars/05-winking.webp'),
  '06-cool': require('../../../assets/brand/avatars/06-cool.webp'),
  '07-laughing': require('../../../assets/brand/avatars/07-laughing.webp'),
  '08-sad': require('../../../assets/brand/avatars/08-sad.webp'),
  '09-angry': require('../../../assets/brand/avatars/09-angry.webp'),
  '10-silly': require('../../../assets/brand/avatars/10-silly.webp'),
  '11-sleepy': require('../../../assets/brand/avatars/11-sleepy.webp'),
  '12-surprised': require('../../../assets/brand/avatars/12-surprised.webp'),
  '13-sarcastic': require('../../../assets/brand/avatars/13-sarcastic.webp'),
  '14-confident': require('../../../assets/brand/avatars/14-confident.webp'),
  '15-shy': require('../../../assets/brand/avatars/15-shy.webp'),
  '16-nervous': require('../../../assets/brand/avatars/16-nervous.webp'),
  '17-unimpressed': require('../../../assets/brand/avatars/17-unimpressed.webp'),
  '18-bow-happy': require('../../../assets/brand/avatars/18-bow-happy.webp'),
  '19-bold-happy': require('../../../assets/brand/avatars/19-bold-happy.webp'),
  '20-peaceful': require('../../../assets/brand/avatars/20-peaceful.webp'),
};

/**
 * Has the same keys as the still table, so an id that works in one works in the other and a view
 * can swap the two without a check. The files differ from the stills only by the ending
 * '-animated' in their names.
 */
export const MASCOT_ANIMATED: Record<MascotId, number> = {
  '01-cheeky': require('../../../assets/brand/avatars/01-cheeky-animated.webp'),
  '02-starstruck': require('../../../assets/brand/avatars/02-starstruck-animated.webp'),
  '03-grinning': require('../../../assets/brand/avatars/03-grinning-animated.webp'),
  '04-affectionate': require('../../../assets/brand/avatars/04-affectionate-animated.webp'),
  '05-winking': require('../../../assets/brand/avatars/05-winking-animated.webp'),
  '06-cool': require('../../../assets/brand/avatars/06-cool-animated.webp'),
  '07-laughing': require('../../../assets/brand/avatars/07-laughing-animated.webp'),
  '08-sad': require('../../../assets/brand/avatars/08-sad-animated.webp'),
  '09-angry': require('../../../assets/brand/avatars/09-angry-animated.webp'),
  '10-silly': require('../../../assets/brand/avatars/10-silly-animated.webp'),
  '11-sleepy': require('../../../assets/brand/avatars/11-sleepy-animated.webp'),
  '12-surprised': require('../../../assets/brand/avatars/12-surprised-animated.webp'),
  '13-sarcastic': require('../../../assets/brand/avatars/13-sarcastic-animated.webp'),
  '14-confident': require('../../../assets/brand/avatars/14-confident-animated.webp'),
  '15-shy': require('../../../assets/brand/avatars/15-shy-animated.webp'),
  '16-nervous': require('../../../assets/brand/avatars/16-nervous-animated.webp'),
  '17-unimpressed': require('../../../assets/brand/avatars/17-unimpressed-animated.webp'),
  '18-bow-happy': require('../../../assets/brand/avatars/18-bow-happy-animated.webp'),
  '19-bold-happy': require('../../../assets/brand/avatars/19-bold-happy-animated.webp'),
  '20-peaceful': require('../../../assets/brand/avatars/20-peaceful-animated.webp'),
};
