/*
 * Flattens groups of games into headings and rows of tiles for a single list, and holds the column
 * rule and side margin the grid shares.
 */
import type { CatalogueGame } from '../../catalogue/CatalogueGame';

export interface GridGroup {
  /**
   * Must differ between groups, since the keys of headings and rows are built from it.
   */
  key: string;
  title?: string;
  sub?: string;
  games: readonly CatalogueGame[];
  live?: boolean;
}

export type GridRow =
  | { type: 'head'; key: string; title: string; sub?: string }
  | { type: 'row'; key: string; games: readonly CatalogueGame[]; live?: boolean };

export const GRID_SIDE = 18;

export const gridColumns = (width: number): number => (width >= 600 ? 3 : 2);

/** Groups without games leave no trace, not even their heading. */
export function gridRows(groups: readonly GridGroup[], cols: number): GridRow[] {
  return groups.flatMap(({ key, title, sub, games, live }): GridRow[] => {
    if (games.length === 0) return [];
    const rows = Array.from({ length: Math.ceil(games.length / cols) }, (_, i): GridRow => {
      const cells = games.slice(i * cols, (i + 1) * cols);
      // Three games in two columns give rows "a:1" and "a:3" for group "a". The row count is
      // rounded up from the games, so no slice is empty and the first cell exists.
      return { type: 'row', key: `${key}:${cells[0]!.id}`, games: cells, live };
    });
    return title ? [{ type: 'head', key: `h:${key}`, title, sub }, ...rows] : rows;
  });
}
