/*
 * Maps outline names to line glyphs, mostly by pointing at a shared glyph that may carry another
 * name, such as `alert` for `warning`.
 */
import type { BuzzOutlineName } from '../buzzNames';
import type { Glyph } from './GlyphLayers';
import { LINE_GLYPHS } from './lineGlyphs';

/**
 * Shared entries are references, so editing one in LINE_GLYPHS changes it here too. `offline`,
 * `live` and `merge` are defined in place. The Record type demands an entry for each name.
 */
export const BUZZ_OUTLINE_GLYPHS: Record<BuzzOutlineName, Glyph> = {
  flame: LINE_GLYPHS.flame,
  sparkle: LINE_GLYPHS.sparkles,
  crown: LINE_GLYPHS.crown,
  clock: LINE_GLYPHS.clock,
  chat: LINE_GLYPHS.chat,
  camera: LINE_GLYPHS.camera,
  alert: LINE_GLYPHS.warning,
  'arrow-down': LINE_GLYPHS['arrow-down'],
  'arrow-up': LINE_GLYPHS['arrow-up'],
  offline: { d: ['M2.8 10a14 14 0 0 1 2.2-1.7M10.6 5.6A14 14 0 0 1 21.2 10M6.3 13.8a9 9 0 0 1 3-1.9M15.8 12.4a9 9 0 0 1 1.9 1.4M9.5 17.2a4.2 4.2 0 0 1 3.6-.9M4 4l16 16'], c: [[12, 20.3, 1.3]] },
  friends: LINE_GLYPHS.people,
  gamepad: LINE_GLYPHS.gamepad,
  star: LINE_GLYPHS.star,
  live: { d: ['M7.5 7.5a6.4 6.4 0 0 0 0 9M16.5 7.5a6.4 6.4 0 0 1 0 9M4.7 4.7a10.3 10.3 0 0 0 0 14.6M19.3 4.7a10.3 10.3 0 0 1 0 14.6'], c: [[12, 12, 2.6]] },
  pending: LINE_GLYPHS.hourglass,
  blocked: LINE_GLYPHS.block,
  merge: { d: ['M12 4v6.5c0 4.5-6 4-6 9.5M12 10.5c0 4.5 6 4 6 9.5M7.5 8.5 12 4l4.5 4.5'] },
  hidden: LINE_GLYPHS['eye-off'],
  bulb: LINE_GLYPHS.bulb,
};
