/*
 * Lays two game tiles in a row of equal halves, with an empty view in place of a missing second
 * game.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CatalogueGame } from '../../catalogue/CatalogueGame';
import { PremiumGameTile } from '../tiles/PremiumGameTile';
import { SIDE } from './side';

/** Two games side by side; one without a neighbour keeps to its half. */
export const TilePair = memo(function TilePair({ games: [first, second] }: { games: readonly [CatalogueGame, CatalogueGame | null] }) {
  // The empty view carries the same flex as a tile. Without it, a lone first tile would stretch
  // across the whole row.
  return (
    <View style={styles.row}>
      <PremiumGameTile g={first} style={styles.half} />
      {second ? <PremiumGameTile g={second} style={styles.half} /> : <View style={styles.half} />}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginHorizontal: SIDE, marginBottom: 12 },
  half: { flex: 1, minWidth: 0 },
});
