import type { CatalogueGame } from './CatalogueGame';
import { isPlayable } from './playable';
import { SECTIONS, sectionGames } from './sections';

export interface CatalogueEntry extends CatalogueGame {
  section: string;
}

interface CatalogueIndex {
  byId: Map<string, CatalogueEntry>;
  byHref: Map<string, CatalogueEntry>;
}

let index: CatalogueIndex | null = null;

/** Built at the first look-up. The first section that lists a game owns it. */
function catalogue(): CatalogueIndex {
  if (index) return index;
  const built: CatalogueIndex = { byId: new Map(), byHref: new Map() };
  const add = (entry: CatalogueEntry) => {
    if (built.byId.has(entry.id)) return;
    built.byId.set(entry.id, entry);
    if (!built.byHref.has(entry.href)) built.byHref.set(entry.href, entry);
  };
  for (const section of SECTIONS) {
    for (const game of sectionGames(section)) if (!game.soon) add({ ...game, section: section.id });
  }
  for (const { id, emoji, name, desc, colors, games, href } of SECTIONS) {
    if (games || !href || !isPlayable(id)) continue;
    add({ id, emoji, name, desc, players: '2', time: '5 min', color: colors.at(-1) ?? '#FFE4F1', href, section: id });
  }
  index = built;
  return index;
}

/** The tile of a game that can be played. */
export const catalogGame = (id: string | null | undefined): CatalogueEntry | null => (id && catalogue().byId.get(id)) || null;

/** The tile behind a link, whatever parameters the link adds. */
export function catalogGameForHref(href: string | null | undefined): CatalogueEntry | null {
  const { byHref } = catalogue();
  const [link = ''] = (href ?? '').split('#', 1);
  const [path = ''] = link.split('?', 1);
  return byHref.get(link) ?? byHref.get(path) ?? null;
}
