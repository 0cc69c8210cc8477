import type { CatalogueGame } from '../../catalogue/CatalogueGame';
import { sectionById, sectionGames } from '../../catalogue/sections';

/** What can be played of a section. */
export function readyGames(id: string): CatalogueGame[] {
  const section = sectionById(id);
  return section ? sectionGames(section).filter(({ soon }) => !soon) : [];
}
