import { baseGameId } from './gameIds';

/** What games are called, everywhere. Ids that read as their title need no line here. */
const TITLES = new Map([
  ['catch-the-food', 'Catch the Food'],
  ['reel-or-real', 'Reel or Real?'],
  ['swiggy-or-cook', 'Swiggy or Cook?'],
  ['jodi-jodo', 'Jodi'],
  ['kitna', 'How Well Do You Know Me?'],
]);

/** The name of a game, made from its id where nobody gave it another. */
export function gameTitle(id: string): string {
  const base = baseGameId(id);
  return TITLES.get(id) ?? TITLES.get(base) ?? base.replace(/[-_]/g, ' ').replace(/\b\w/g, (c) => c.toUpperCase());
}
