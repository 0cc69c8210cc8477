/*
 * Draws the inbox from the shared store, with search, groups and sent requests above the chats.
 * `loadInbox` writes the server's answer into the store and returns a second form of it for
 * `useLoad` to keep; that stored copy fills the store only while the store has no list. Since the
 * rows are read from the store and then filtered, live changes show without a reload. A list of
 * null means not known yet, which is not the same as an empty one.
 */
import { useDeferredValue, useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { rasaForError } from '@/art/mascot/Mascot';
import { SheetSearch } from '@/compose/SheetSearch';
import { useLoad } from '@/core/cache/useLoad';
import { useDmInbox } from '@/core/chat/dmInbox';
import { warmThreads } from '@/core/chat/threadCache';
import { Leaderboard } from '@/core/play/leaderboard';
import type { Conversation } from '@/core/records/conversation';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { useMeLite } from '@/core/session/SessionProvider';
import { afterSettle } from '@/nav/afterSettle';
import { pushOnce } from '@/nav/pushOnce';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { DISMISS_ON_DRAG } from '@/ui/dismissOnDrag';
import { Empty } from '@/ui/Empty';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { haptic } from '@/ui/touch/haptic';
import { RefreshControl } from '@/ui/RefreshControl';
import { safeRows } from '@/ui/safeRows';
import { Skeleton } from '@/ui/Skeleton';
import { useScreenFocused } from '@/ui/screenHooks';
import { makeStyles } from '@/ui/theme';
import { radius, typo } from '@/ui/tokens';
import { GROUPS_IN_INBOX, setInbox, withLatest } from '../inbox/inboxStore';
import { toStoredInbox } from '../inbox/vanishingPreviews';
import { useCatchUp } from '../messages/useCatchUp';
import { AnonSentRow } from './AnonSentRow';
import { ConvRow } from './ConvRow';
import { findConversations } from './findConversations';
import { InboxActions } from './InboxActions';
import { InboxGroups } from './InboxGroups';
import { toggleRead } from './toggleRead';
import { useVanishingPreviews } from './useVanishingPreviews';

/**
 * Made once, like the two below, so that the list gets the same objects on each render and need
 * not redraw its rows for new ones.
 */
const moving = LinearTransition.duration(220);
const keyOf = ({ peer }: Conversation) => peer.id;
const row = safeRows(({ item }: { item: Conversation }) => <ConvRow c={item} onLongPress={toggleRead} />);

async function loadInbox() {
  // Has to be taken before the request. Asked after the wait, it tells whether the session is
  // still the one that began the load, so that one account's chats don't land in another's inbox.
  const stillSigned = sameSession();
  const inbox = await withLatest(Api.dmInbox);
  if (stillSigned()) setInbox(inbox.conversations);
  // The store got the list as it came; what goes back for keeping has passed through
  // `toStoredInbox` and can differ. Draw from the store, not from this.
  return { conversations: toStoredInbox(inbox.conversations) };
}

/** Everybody the user talks to. */
export function Messages() {
  const styles = useStyles();
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const owner = useMeLite()?.id;

  const inbox = useLoad('dm:inbox', loadInbox);
  const convs = useDmInbox((state) => state.convs);
  const connected = useDmInbox((state) => state.connected);
  const stored = inbox.data?.conversations;
  useEffect(() => {
    // What came live since then is newer than the stored copy.
    if (stored && !convs) setInbox(stored);
  }, [stored, convs]);
  // Messages that disappear do so without a word to the list.
  useCatchUp(inbox.silent, connected, useScreenFocused());
  useVanishingPreviews(convs, inbox.silent);
  const sent = useLoad('lb:sent', Leaderboard.sent);
  // An empty inbox counts as content too; only an unknown one does not.
  useNavContent('inbox', convs !== null);

  // A boolean, so that the effect below runs when the list first becomes known or the owner
  // changes, and not again with each message that arrives.
  const known = convs !== null;
  useEffect(() => {
    if (!known) return;
    // The list is read from the store when the work starts, because the one from this render may
    // be out of date by then. Leaving the screen before that cancels the work.
    const warming = afterSettle(() => warmThreads(owner, (useDmInbox.getState().convs ?? []).map(keyOf)));
    return () => warming.cancel();
  }, [known, owner]);

  const [query, setQuery] = useState('');
  // The field follows each key at once, while the filtering may lag behind, so that a long list
  // does not slow down typing.
  const wanted = useDeferredValue(query);
  const found = findConversations(convs ?? [], wanted);
  // A search hides the requests, but blanks alone are no search. Before they have loaded they
  // count as none.
  const requests = wanted.trim() ? [] : (sent.data ?? []);

  // Both lists are asked for at the same time, but the spinner follows the inbox alone.
  const refresh = () => {
    haptic.tick();
    void Promise.all([inbox.refresh(), sent.refresh()]);
  };

  // What stands in place of the rows, and the order of the checks matters: no list and no error
  // means still loading, no list with an error offers another try. After that the list is known,
  // so nothing to show means either a search without a match or no chats at all. Once there are
  // chats, a failed refresh does not replace them with the error.
  const rest = () => {
    if (convs === null && inbox.error === null) return <Placeholders />;
    if (convs === null) {
      return (
        <Empty
          rasa={rasaForError(inbox.error)}
          title="Couldn't load your messages"
          body={inbox.error ?? undefined}
          action={{ label: 'Try again', onPress: () => void inbox.reload() }}
        />
      );
    }
    if (wanted.trim()) return <Text style={styles.note}>Nobody called “{wanted.trim()}” in your chats.</Text>;
    return (
      <Empty
        rasa="shringara"
        title="No chats yet"
        body="Make a friend, then send them something they'll pretend not to laugh at."
        action={{ label: 'Search by name', onPress: () => pushOnce('/search') }}
      />
    );
  };

  // A request that is cancelled leaves the list by its handle. If that fails it is put back at the
  // front, not in its old place, and the same handle is filtered out first so that no key appears
  // twice.
  return (
    <FocusScreen style={styles.screen}>
      <GlassHeader title="Messages" fav={false} right={<InboxActions />} />
      <Animated.FlatList
        data={found}
        keyExtractor={keyOf}
        renderItem={row}
        itemLayoutAnimation={moving}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={DISMISS_ON_DRAG}
        contentContainerStyle={{ paddingTop: top, paddingBottom: bottom + 24 }}
        refreshControl={<RefreshControl refreshing={inbox.refreshing} onRefresh={refresh} progressViewOffset={top} />}
        ListHeaderComponent={
          <>
            {known && convs.length > 0 && (
              <SheetSearch value={query} onChangeText={setQuery} placeholder="Search your chats" aria-label="Search your chats" />
            )}
            {GROUPS_IN_INBOX && <InboxGroups />}
            {requests.length > 0 && (
              <View>
                <Text role="heading" style={styles.title}>
                  Waiting for a yes
                </Text>
                {requests.map((request) => (
                  <AnonSentRow
                    key={request.handle}
                    x={request}
                    onCancelled={(handle) => sent.mutate((list) => list.filter((other) => other.handle !== handle))}
                    onFailed={() => sent.mutate((list) => [request, ...list.filter((other) => other.handle !== request.handle)])}
                  />
                ))}
                {found.length > 0 && (
                  <Text role="heading" style={styles.title}>
                    Chats
                  </Text>
                )}
              </View>
            )}
          </>
        }
        ListEmptyComponent={rest()}
      />
    </FocusScreen>
  );
}

const Placeholders = () => (
  <View style={{ gap: 12, paddingHorizontal: 16, paddingTop: 8 }}>
    {[0, 1, 2, 3].map((i) => (
      <Skeleton key={i} h={74} r={radius.lg} />
    ))}
  </View>
);

const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.bg },
  title: { ...typo.captionStrong, paddingHorizontal: 24, paddingTop: 14, paddingBottom: 2, color: c.textMuted },
  note: { ...typo.caption, fontSize: 15, lineHeight: 21, padding: 32, textAlign: 'center', color: c.textMuted },
}));
