/*
 * Lets the user pick friends who aren't in the group yet and then invite them or, with the right
 * to, add them directly. The friend list is narrowed in steps: accepted friends, then those
 * outside the group, then those matching the search. Picks, search and note belong to the actions
 * passed in, so this component only derives what to show from them. Rows, messages, search field
 * and footer each depend on a different step.
 */
import { ActivityIndicator, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { rasaForError } from '@/art/mascot/Mascot';
import { SheetSearch } from '@/compose/SheetSearch';
import { useFriendList } from '@/core/people/friendList';
import { BarFade } from '@/ui/BarFade';
import { Button3D } from '@/ui/Button3D';
import { Empty } from '@/ui/Empty';
import { KeyboardDock } from '@/ui/keyboard';
import { RecyclingList } from '@/ui/RecyclingList';
import { makeStyles, useColors } from '@/ui/theme';
import { typo } from '@/ui/tokens';
import type { ChannelMember } from '../channelRecords';
import { FriendRow } from './FriendRow';
import { NoteInput } from './NoteInput';
import type { PeopleActions } from './usePeopleActions';

interface PickFriendsProps {
  /** Who is in the group already, once that is known. */
  members: readonly ChannelMember[] | null;
  actions: PeopleActions;
  /** Admins bring friends in at once; everybody else invites them. */
  mayAdd: boolean;
}

export function PickFriends({ members, actions, mayAdd }: PickFriendsProps) {
  const styles = useStyles();
  const { primary } = useColors();
  const { bottom } = useSafeAreaInsets();
  const { data, error, reload } = useFriendList();
  const { picked, togglePick, search, setSearch, note, setNote, running, add, invite } = actions;

  const wanted = search.trim().replace(/^@/, '').toLowerCase();
  const inside = new Set(members?.map(({ id }) => id));
  const accepted = data?.friends.filter(({ status }) => status === 'accepted') ?? [];
  // Nobody is offered until the members are known, otherwise people who are already in would
  // appear and then vanish.
  const friends = members ? accepted.filter(({ id }) => !inside.has(id.toLowerCase())) : [];
  const found = friends.filter(({ username }) => username.toLowerCase().includes(wanted));

  // The order matters. A failure counts only if there is no friend list to show, then comes
  // waiting for either list. After that, the emptiest step explains itself: friends remain but the
  // search hides them, all accepted friends are in, or there are none.
  const nothing = () => {
    if (!data && error !== null) {
      return <Empty rasa={rasaForError(error)} title="Can't load friends" body={error} action={{ label: 'Try again', onPress: () => void reload() }} />;
    }
    if (!data || !members) return <ActivityIndicator color={primary} style={{ padding: 40 }} />;
    if (friends.length > 0) return <Empty title="Nobody matches" />;
    if (accepted.length > 0) return <Empty title="Your friends are all in" body="Know somebody else? Share the link." />;
    return <Empty rasa="shringara" title="No friends yet" body="Share the link instead. It works for everybody." />;
  };

  // Counts all picks, including those that the search currently hides. Three picks give "INVITE
  // (3)".
  const count = picked.length > 0 ? ` (${picked.length})` : '';
  // Both buttons are off without a pick, and also while any action runs, even one started on the
  // other tab.
  const idle = picked.length === 0 || running !== null;
  // The search field and footer depend on the friends before the search. If they used the found
  // ones, a search without a match would remove the very field needed to correct it. The list gets
  // the picks as extra data because a row's tick changes while its item stays the same.
  return (
    <View style={styles.fill}>
      <View style={styles.fill}>
        <RecyclingList
          data={found}
          extraData={picked}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <FriendRow f={item} on={picked.includes(item.id)} onToggle={togglePick} />}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          ListHeaderComponent={
            friends.length > 0 ? <SheetSearch value={search} onChangeText={setSearch} placeholder="Search friends" aria-label="Search friends" /> : null
          }
          ListEmptyComponent={nothing()}
          contentContainerStyle={{ paddingBottom: 16 }}
        />
      </View>
      {friends.length > 0 && (
        <KeyboardDock>
          <View style={[styles.footer, { paddingBottom: Math.max(bottom, 12) }]}>
            <BarFade side="above" />
            {picked.length > 0 && <NoteInput value={note} onChange={setNote} />}
            <Text style={styles.hint}>
              {mayAdd ? 'Add puts them in right away. Invite lets them choose.' : 'They get a message with the invite.'}
            </Text>
            <View style={styles.buttons}>
              <Button3D
                label={`INVITE${count}`}
                tone={mayAdd ? 'white' : 'green'}
                loading={running === 'invite'}
                disabled={idle}
                onPress={() => void invite()}
                style={styles.fill}
              />
              {mayAdd && (
                <Button3D label={`ADD${count}`} loading={running === 'add'} disabled={idle} onPress={() => void add()} style={styles.fill} />
              )}
            </View>
          </View>
        </KeyboardDock>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  fill: { flex: 1 },
  footer: { gap: 8, paddingHorizontal: 16, paddingTop: 4, backgroundColor: c.bg },
  hint: { ...typo.caption, textAlign: 'center', color: c.textMuted },
  buttons: { flexDirection: 'row', gap: 10 },
}));
