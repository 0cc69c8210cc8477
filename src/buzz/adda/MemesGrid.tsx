import { StyleSheet, View } from 'react-native';
import type { Meme } from './addaRecords';
import { type MemeActions, MemeTile } from './MemeTile';
import { twoColumns } from './takeVotes';

/** Of three tiles in a column, the tall one: the first on the left, the last on the right. */
const TALL = [0, 2];

/** A page's memes in two columns. */
export function MemesGrid({ items, ...actions }: MemeActions & { items: readonly Meme[] }) {
  return (
    <View style={styles.grid}>
      {twoColumns(items).map((column, side) => (
        <View key={TALL[side]} style={styles.column}>
          {column.map((m, i) => (
            <MemeTile key={m.id} m={m} tall={i % 3 === TALL[side]} {...actions} />
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  column: { flex: 1, gap: 8 },
});
