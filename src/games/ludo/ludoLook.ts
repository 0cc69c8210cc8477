/** By colour: red, green, yellow, blue. */
export const LUDO_HOME = {
  tint: ['#FECACA', '#C6F6D5', '#FEF08A', '#BFDBFE'],
  accent: ['#EF4444', '#10B981', '#EAB308', '#3B82F6'],
  dark: ['#B91C1C', '#047857', '#A16207', '#1D4ED8'],
} as const;

export const LUDO_BOARD = {
  surface: '#F3DDBA',
  surfaceDeep: '#E2C08F',
  rim: '#C99A5E',
  texture: '#B98546',
  track: '#FFF6E6',
  trackShade: '#E6CDA6',
  trackLine: '#7C5A33',
  pad: '#FFF8EC',
} as const;
