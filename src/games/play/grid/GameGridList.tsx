/*
 * Turns groups of games into one flat, scrolling list of headings and rows. The window's width
 * sets the number of columns, `gridRows` cuts the groups into rows of that many, and each item is
 * drawn as a heading or as a row of cells. Header, footer and empty state are passed through to
 * the list.
 */
import { type ReactElement, useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RecyclingList } from '@/ui/RecyclingList';
import type { CatalogueGame } from '../../catalogue/CatalogueGame';
import { PremiumGameTile } from '../tiles/PremiumGameTile';
import { GridHead } from './GridHead';
import { GRID_SIDE, gridColumns, type GridGroup, gridRows } from './gridRows';

interface GameGridListProps {
  groups: readonly GridGroup[];
  header?: ReactElement;
  /** In place of the rows when there are none. */
  empty?: ReactElement;
  footer?: ReactElement;
  /**
   * Leave this on when the list reaches the top of the screen: it adds the safe area and 12 more,
   * so an inset of 47 gives 59. Turned off, there is no top padding at all.
   */
  padTop?: boolean;
  onOpen?: (game: CatalogueGame) => void;
}

/** Games in titled groups, two or three in a row. */
export function GameGridList({ groups, header, empty, footer, padTop = true, onOpen }: GameGridListProps) {
  const { top, bottom } = useSafeAreaInsets();
  const cols = gridColumns(useWindowDimensions().width);
  // Worked out again when the groups or the column count change. The groups are compared by
  // identity, so a caller that builds a new array on each render loses the benefit.
  const rows = useMemo(() => gridRows(groups, cols), [groups, cols]);
  return (
    <RecyclingList
      data={rows}
      keyExtractor={({ key }) => key}
      getItemType={({ type }) => type}
      renderItem={({ item }) =>
        item.type === 'head' ? (
          <GridHead title={item.title} sub={item.sub} />
        ) : (
          <View style={styles.row}>
            {Array.from({ length: cols }, (_, i) => {
              // Undefined past the end of a short last row. Four games in three columns leave two
              // blank cells there, which keep the last tile as wide as those above.
              const game = item.games[i];
              return (
                <View key={game?.id ?? i} style={styles.cell}>
                  {game && <PremiumGameTile g={game} desc live={item.live} onOpen={onOpen} style={styles.tile} />}
                </View>
              );
            })}
          </View>
        )
      }
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      ListFooterComponent={footer}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={{ paddingTop: padTop ? top + 12 : 0, paddingBottom: bottom + 32 }}
    />
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', maxWidth: 900, alignSelf: 'center', flexDirection: 'row', gap: 12, paddingHorizontal: GRID_SIDE, marginBottom: 12 },
  cell: { flex: 1, minWidth: 0 },
  tile: { flexGrow: 1 },
});
