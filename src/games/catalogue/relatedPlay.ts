import { isMinor } from '@/core/people/ageGate';
import type { CatalogueGame } from './CatalogueGame';
import { catalogGame } from './catalogueIndex';
import { COUPLES_HUB_ID, type GameTopic, relatedGamesFor } from './relatedGames';

/** The tile of a game as a Buzz page shows it. */
export function playTileById(id: string): CatalogueGame | null {
  const game = catalogGame(id);
  return game && id === COUPLES_HUB_ID ? { ...game, name: 'Couples games', color: '#FFE4F1' } : game;
}

/** The games that fit a page and can be played, under their title. The couples' corner is closed to minors. */
export function relatedPlay(topic: GameTopic, limit = 8): { title: string; tiles: CatalogueGame[] } {
  const { title, ids } = relatedGamesFor(topic);
  const open = isMinor() ? ids.filter((id) => id !== COUPLES_HUB_ID) : ids;
  return { title, tiles: open.flatMap((id) => playTileById(id) ?? []).slice(0, limit) };
}
