/*
 * Draws a plain section as a grid with a single group, taking the games from readyGames and the
 * heading from the section itself.
 */
import { useMemo } from 'react';
import { FocusScreen } from '@/ui/activity';
import type { GameSection } from '../../catalogue/CatalogueGame';
import { GameGridList } from '../grid/GameGridList';
import { GridEmpty } from '../grid/GridEmpty';
import { GridTop } from '../grid/GridTop';
import { readyGames } from './readyGames';

const KICKERS = new Map([
  ['together', 'TEAM GAMES · ONE PHONE'],
  ['party', 'PASS THE PHONE'],
  ['daily', 'SOLO · NEW EVERY DAY'],
]);

/** A section that is a list of games and no more. */
export function CatalogueSection({ section: { id, name, desc } }: { section: GameSection }) {
  // There is exactly one group even when it has no games, which is what lets the header read
  // groups[0] without a check.
  const groups = useMemo(() => [{ key: id, games: readyGames(id) }], [id]);
  return (
    <FocusScreen>
      <GameGridList
        groups={groups}
        header={<GridTop kicker={KICKERS.get(id)} title={name} desc={desc} count={groups[0]!.games.length} />}
        empty={<GridEmpty text="No games in this section yet." />}
      />
    </FocusScreen>
  );
}
