export interface BadgeMetal {
  /** The metal from light to dark. */
  hi: string;
  mid: string;
  lo: string;
  rim: string;
  /** The inner plate from top to bottom. */
  plate: readonly [string, string];
  glyph: string;
  glyphRim: string;
}

/** What the badge of each league is made of. */
export const BADGE_METAL = {
  bronze: { hi: '#FFD3A6', mid: '#D98A4B', lo: '#8E4A1C', rim: '#5E2E0C', plate: ['#B8682E', '#7A3F14'], glyph: '#FFE2C4', glyphRim: '#5E2E0C' },
  silver: { hi: '#FFFFFF', mid: '#C6D4DE', lo: '#7F94A3', rim: '#4C5E6B', plate: ['#9FB3C2', '#5F7483'], glyph: '#FFFFFF', glyphRim: '#4C5E6B' },
  gold: { hi: '#FFF6B8', mid: '#FFC800', lo: '#C77E00', rim: '#7A4A00', plate: ['#F5A400', '#A86400'], glyph: '#FFF6C9', glyphRim: '#7A4A00' },
  diamond: { hi: '#D8F6FF', mid: '#4FC3F7', lo: '#1565C0', rim: '#0B3D7A', plate: ['#1C8FE6', '#0C4F96'], glyph: '#E8FBFF', glyphRim: '#0B3D7A' },
  legend: { hi: '#F6DDFF', mid: '#B66DFF', lo: '#5B1FA8', rim: '#33106A', plate: ['#8A3FE0', '#4A148C'], glyph: '#FFE36E', glyphRim: '#7A4A00' },
} satisfies Record<string, BadgeMetal>;

export type BadgeTier = keyof typeof BADGE_METAL;
