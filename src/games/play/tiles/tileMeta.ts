/*
 * Words a game's facts for its tile: players '2-4', no time and level 'Easy' give "2-4 players ·
 * Easy".
 */
import type { CatalogueGame } from '../../catalogue/CatalogueGame';

export const playersText = (players: string): string => (players === 'Solo' ? players : `${players} players`);

export const tileMeta = ({ players, time, level }: CatalogueGame): string => [playersText(players), time, level].filter(Boolean).join(' · ');
