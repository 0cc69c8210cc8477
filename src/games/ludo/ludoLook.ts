/*
 * Holds the colours of the ludo board as plain data, one paint for each board theme. Both paints
 * start from the same four-entry lists, which are indexed by colour number. Classic uses those
 * accents as they are, while neon passes them through `shade` with negative amounts and takes most
 * of its surfaces from the shared neon theme.
 */
import { alpha, shade } from '../rooms/lobby/gameLook';
import { BOARD_THEMES, type BoardThemeId } from '../tabletop/boardThemes';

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

/**
 * In classic an own cell has the accent as its face; in neon the accent is the line around a
 * darkened face.
 */
interface Tile {
  face: string;
  edge: string;
  line: string;
}

/** The colours in which a board is drawn. */
export interface LudoPaint {
  glow: boolean;
  surface: string;
  deep: string;
  rim: string;
  texture: string;
  track: Tile;
  pad: string;
  star: string;
  hub: string;
  tint: readonly string[];
  /**
   * Read by colour number like `tint` and `corner`, so the order must stay red, green, yellow,
   * blue.
   */
  own: readonly Tile[];
  /** The triangles in the middle. */
  corner: readonly string[];
}

const { neon } = BOARD_THEMES;

/**
 * The `Record` type makes a theme id without a paint fail to compile.
 */
export const LUDO_PAINT: Record<BoardThemeId, LudoPaint> = {
  classic: {
    glow: false,
    surface: LUDO_BOARD.surface,
    deep: LUDO_BOARD.surfaceDeep,
    rim: alpha(LUDO_BOARD.rim, 0.35),
    texture: alpha(LUDO_BOARD.texture, 0.12),
    track: { face: LUDO_BOARD.track, edge: LUDO_BOARD.trackShade, line: alpha(LUDO_BOARD.trackLine, 0.3) },
    pad: LUDO_BOARD.pad,
    star: '#FBBF24',
    hub: '#FFFFFF',
    tint: LUDO_HOME.tint,
    own: LUDO_HOME.accent.map((face, s) => ({ face, edge: LUDO_HOME.dark[s]!, line: alpha(LUDO_BOARD.trackLine, 0.3) })),
    corner: LUDO_HOME.accent,
  },
  neon: {
    glow: true,
    surface: neon.board,
    deep: '#061318',
    rim: alpha(neon.star, 0.22),
    texture: alpha(neon.star, 0.05),
    track: { face: neon.cell, edge: '#0C222B', line: neon.line },
    pad: neon.cellAlt,
    star: neon.star,
    hub: neon.board,
    tint: ['#3A1A24', '#0B3B34', '#37300F', '#14294F'],
    own: LUDO_HOME.accent.map((line, s) => ({ face: shade(line, -0.45), edge: shade(LUDO_HOME.dark[s]!, -0.35), line })),
    corner: LUDO_HOME.accent.map((accent) => shade(accent, -0.35)),
  },
};
