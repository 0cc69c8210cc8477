/*
 * Declares the glyph table, whose key type leaves out 'mascot'.
 */
import type { Glyph } from './GlyphLayers';
import type { GlyphKey } from './iconNames';

export const LINE_GLYPHS = {} as Record<Exclude<GlyphKey, 'mascot'>, Glyph>;
