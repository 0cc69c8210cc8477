/**
 * Defines the colours of the two board themes, looked up by id; the `Record` type makes a new id
 * fail to compile until it has a theme.
 */
export interface BoardTheme {
  name: string;
  board: string;
  cell: string;
  cellAlt: string;
  line: string;
  star: string;
  glow: 0 | 1;
}

export type BoardThemeId = 'classic' | 'neon';

export const BOARD_THEMES: Record<BoardThemeId, BoardTheme> = {
  classic: { name: 'Quipzy Classic', board: '#ECF5F2', cell: '#FFFFFF', cellAlt: '#DFEBE7', line: 'rgba(20,16,28,0.10)', star: '#14101C', glow: 0 },
  neon: { name: 'Neon Night', board: '#091B22', cell: '#1B3540', cellAlt: '#122A33', line: 'rgba(34,211,238,0.35)', star: '#22D3EE', glow: 1 },
};
