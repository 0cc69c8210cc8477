import type { CatalogueGame } from '../../catalogue/CatalogueGame';
import { sectionById } from '../../catalogue/sections';

/** What can be played of a section. */
export const readyGames = (id: string): CatalogueGame[] => (sectionById(id)?.games ?? []).filter(({ soon }) => !soon);
