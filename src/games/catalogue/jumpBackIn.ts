/*
 * Builds the list of games to return to, from favourite ids and recent plays matched against the
 * catalogue. Favourites take their places first, so the cut at max drops recent plays before them.
 */
import { type CatalogueEntry, catalogGame, catalogGameForHref } from './catalogueIndex';
import type { RecentPlay } from './recentPlays';

export const SUGGESTED_FAVOURITES = ['ludo', 'snake-showdown', 'shabd-daily'] as const;

export interface JumpEntry {
  key: string;
  /** Missing for what was played outside the catalogue. */
  id?: string;
  title: string;
  emoji: string;
  color: string;
  href: string;
  fav: boolean;
}

/**
 * A key the catalogue doesn't know is left out instead of leaving a gap.
 */
export const favouriteGames = (keys: readonly string[]): CatalogueEntry[] => keys.flatMap((key) => catalogGame(key) ?? []);

export const suggestedGames = (): CatalogueEntry[] => favouriteGames(SUGGESTED_FAVOURITES);

/** Favourites first, then what was played of late; no game twice. */
export function jumpBackIn(favouriteKeys: readonly string[], recent: readonly RecentPlay[], max = 12): JumpEntry[] {
  const entries = favouriteGames(favouriteKeys).map(
    ({ id, name, emoji, color, href }): JumpEntry => ({ key: `fav:${id}`, id, title: name, emoji, color, href, fav: true }),
  );
  const seen = new Set(entries.map(({ href }) => href));
  for (const { href, title, emoji, color } of recent) {
    const game = catalogGameForHref(href);
    // A favourite may have been played under another href, so the game's id is compared too.
    if (seen.has(href) || (game && favouriteKeys.includes(game.id))) continue;
    seen.add(href);
    const known = game && { id: game.id, title: game.name, emoji: game.emoji, color: game.color };
    // Catalogue values override those of the recent play; without a catalogue game the spread adds
    // nothing.
    entries.push({ key: `recent:${href}`, title, emoji, color, ...known, href, fav: false });
  }
  return entries.slice(0, max);
}
