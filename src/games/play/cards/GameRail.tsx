/*
 * Shows a list of games as a sideways rail of tiles 160 wide, or as one wide tile between the side
 * margins when the list holds a single game.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { HRail } from '@/ui/HRail';
import type { CatalogueGame } from '../../catalogue/CatalogueGame';
import { PremiumGameTile } from '../tiles/PremiumGameTile';
import { SIDE } from './side';

export const GameRail = memo(function GameRail({ games, live }: { games: readonly CatalogueGame[]; live: boolean }) {
  // An empty list leaves `only` undefined, so it goes on to the rail below and draws no tiles
  // there.
  const [only, ...more] = games;
  if (only && more.length === 0) return <PremiumGameTile g={only} live={live} wide style={styles.only} />;
  return (
    <HRail style={styles.rail} outerStyle={styles.outer}>
      {games.map((game) => (
        <PremiumGameTile key={game.id} g={game} live={live} style={styles.tile} />
      ))}
    </HRail>
  );
});

const styles = StyleSheet.create({
  outer: { marginBottom: 12 },
  rail: { gap: 12, paddingHorizontal: SIDE },
  tile: { width: 160 },
  only: { marginHorizontal: SIDE, marginBottom: 12 },
});
