/** A cursor sorts before every time and id when it is missing, so that the first page needs no query of its own. */
export const LAST = '~';

/** Answers the page and where the next one begins; ask for one row more than a page holds. */
export function page<Row>(rows: Row[], size: number, cursor: (row: Row) => string): { rows: Row[]; next: string | null } {
  const shown = rows.slice(0, size);
  return { rows: shown, next: rows.length > size ? cursor(shown.at(-1)!) : null };
}

/** How many rows a list begins after, as a phone asks for it. */
export const offsetOf = (asked: string | undefined): number => Math.min(1e6, Math.max(0, Math.floor(Number(asked)) || 0));
