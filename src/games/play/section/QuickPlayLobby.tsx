/*
 * Shows the 'brain' games in two groups, split by whether the id begins with 'xox-'.
 */
import { useState } from 'react';
import { FocusScreen } from '@/ui/activity';
import type { CatalogueGame } from '../../catalogue/CatalogueGame';
import { GameGridList } from '../grid/GameGridList';
import { GridEmpty } from '../grid/GridEmpty';
import { GridTop } from '../grid/GridTop';
import type { GridGroup } from '../grid/gridRows';
import { readyGames } from './readyGames';

const isXox = ({ id }: CatalogueGame) => id.startsWith('xox-');

/**
 * Each game lands in exactly one group, in the order given. The line under the first title counts
 * the solo games alone: 10 games with 4 XOX ones read "6 solo games", while the page header says
 * 10. Either group may be empty and is still returned.
 */
export function quickGroups(games: readonly CatalogueGame[]): GridGroup[] {
  const solo = games.filter((game) => !isXox(game));
  return [
    { key: 'solo', title: 'One-minute wins', sub: `${solo.length} solo ${solo.length === 1 ? 'game' : 'games'}. Chase your best score.`, games: solo },
    { key: 'xox', title: 'XOX, remixed', sub: 'Play a bot, pass the phone, or go live with a friend.', games: games.filter(isXox) },
  ];
}

/** The quick ones: scores to chase, and noughts and crosses. */
export function QuickPlayLobby() {
  const [games] = useState(() => readyGames('brain'));
  const [groups] = useState(() => quickGroups(games));
  return (
    <FocusScreen>
      <GameGridList
        groups={groups}
        header={<GridTop kicker="QUICK PLAY" title="Quick Play" desc="Solo score chases and XOX battles. Tap a game and you are in." count={games.length} />}
        empty={<GridEmpty text="No Quick Play games right now." />}
      />
    </FocusScreen>
  );
}
