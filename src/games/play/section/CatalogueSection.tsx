import { useMemo } from 'react';
import { FocusScreen } from '@/ui/activity';
import type { CatalogueGame, GameSection } from '../../catalogue/CatalogueGame';
import { GameGridList } from '../grid/GameGridList';
import { GridEmpty } from '../grid/GridEmpty';
import { GridTop } from '../grid/GridTop';

const KICKERS = new Map([
  ['together', 'TEAM GAMES · ONE PHONE'],
  ['party', 'PASS THE PHONE'],
  ['daily', 'SOLO · NEW EVERY DAY'],
]);

/** A section that is a list of games and no more. */
export function CatalogueSection({ section: { id, name, desc }, games }: { section: GameSection; games: readonly CatalogueGame[] }) {
  const ready = useMemo(() => games.filter(({ soon }) => !soon), [games]);
  const groups = useMemo(() => [{ key: id, games: ready }], [id, ready]);
  return (
    <FocusScreen>
      <GameGridList
        groups={groups}
        header={<GridTop kicker={KICKERS.get(id)} title={name} desc={desc} count={ready.length} />}
        empty={<GridEmpty text="No games in this section yet." />}
      />
    </FocusScreen>
  );
}
