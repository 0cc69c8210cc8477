import { ActivityIndicator, Text, View } from 'react-native';
import { useLoad } from '@/core/cache/useLoad';
import { filterByName } from '@/core/sharePicks';
import { pushOnce } from '@/nav/pushOnce';
import { Empty } from '@/ui/Empty';
import { RecyclingList } from '@/ui/RecyclingList';
import { makeStyles, useColors } from '@/ui/theme';
import { typo } from '@/ui/tokens';
import { PostShareApi } from './PostShareApi';
import { Cell } from './SendSheetPieces';

interface SendTargetsProps {
  query: string;
  chosen: readonly string[];
  onToggle: (id: string) => void;
  onLeave: () => void;
}

/** The friends to whom a post can go. */
export function SendTargets({ query, chosen, onToggle, onLeave }: SendTargetsProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { data, error, reload } = useLoad('send-targets', PostShareApi.targets);
  // Leaves first and then opens the search, so the caller can put its own view away before the new
  // screen comes.
  const findFriends = () => {
    onLeave();
    pushOnce('/search');
  };

  // The order of the checks matters. Without data it is either still loading or failed; with data,
  // a non-empty list means that the name filter removed everybody, and only an empty one means
  // that there are no friends to show.
  const empty = () => {
    if (!data && !error) return <ActivityIndicator color={textMuted} style={styles.spinner} />;
    if (!data) return <Empty title="Couldn't load your friends" action={{ label: 'Try again', onPress: () => void reload() }} />;
    if (data.length > 0) return <Text style={styles.nobody}>No friend by that name.</Text>;
    return (
      <Empty
        title="No friends here yet"
        body="Posts travel from friend to friend. Find yours first."
        action={{ label: 'Search by name', onPress: findFriends }}
      />
    );
  };
  // `extraData` carries the choice, since ticking a friend changes `chosen` but not the loaded
  // friends. "handled" lets a cell take a tap while the keyboard is up.
  return (
    <View style={styles.fill}>
      <RecyclingList
        data={filterByName(data ?? [], query, ({ username }) => username)}
        extraData={chosen}
        numColumns={4}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Cell f={item} on={chosen.includes(item.id)} onToggle={onToggle} />}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={empty()}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  fill: { flex: 1 },
  spinner: { paddingVertical: 32 },
  nobody: { ...typo.caption, paddingVertical: 32, textAlign: 'center', color: c.textMuted },
}));
