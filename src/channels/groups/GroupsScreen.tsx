/*
 * Loads the channels, narrows them by segment and search text, and lists them in sections under a
 * search field, chips and a rail of active groups. One load object is shared: its data fills the
 * unread store, polling renews it silently, and joining a group edits it in place of a separate
 * copy. Rows and live tiles open a group through the same function, which records what was seen
 * before it navigates. The unread total in the header is read back from the store, not from the
 * loaded list.
 */
import { useDeferredValue, useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { rasaForError } from '@/art/mascot/Mascot';
import { SheetSearch } from '@/compose/SheetSearch';
import { useChannels } from '@/core/chat/useChannels';
import type { Channel } from '@/core/records/channel';
import { serverNow } from '@/core/serverClock';
import { useMeLite } from '@/core/session/SessionProvider';
import { pushOnce } from '@/nav/pushOnce';
import { AnimatedRecyclingList } from '@/ui/AnimatedRecyclingList';
import { useTabBarScroll } from '@/nav/tabChrome';
import { useNavContent } from '@/nav/useNavContent';
import { useTabBarSpace } from '@/nav/useTabBarSpace';
import { usePoll } from '@/ui/usePoll';
import { useReturn } from '@/ui/useReturn';
import { FocusScreen } from '@/ui/activity';
import { Empty } from '@/ui/Empty';
import { badgeText } from '@/ui/format';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { haptic } from '@/ui/touch/haptic';
import { RefreshControl } from '@/ui/RefreshControl';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { radius, typo } from '@/ui/tokens';
import { type GroupListItem, groupChannels, itemKey, rowCount, type Segment } from './channelList';
import { ChannelRow } from './ChannelRow';
import { isVoiceChannel } from '../channelRules';
import { setChannelUnread, useChannelUnread } from '../channelUnread';
import { GroupActions } from './GroupActions';
import { joinGroup } from './joinGroup';
import { LiveNow } from './LiveNow';
import { canOpen, openGroup } from './openGroup';
import { readSeen, writeSeen } from './seenMarks';
import { Segments } from './Segments';
import { StartOne } from './StartOne';

/**
 * Fifteen minutes: a group whose last message is 10 minutes old (600,000 ms) is live, one at 20
 * minutes is not.
 */
const LIVE_MS = 900_000;
/** No live connection tells what is said in the groups. */
const ASK_MS = 8000;
/**
 * Keyed like the sections in channelList; null leaves the line under the heading out.
 */
const HINT = { mine: 'Yours to run', joined: null, discover: 'One tap and you are in, or you ask' } as const;

/**
 * Lets the recycling list keep headings and rows apart, so the view of one isn't reused for the
 * other.
 */
const typeOf = ({ kind }: GroupListItem) => kind;

/** All groups: the user's own and those to find. Stacked above the tabs, or one of them. */
export function GroupsScreen({ stack = false }: { stack?: boolean }) {
  const styles = useStyles();
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const tabSpace = useTabBarSpace();
  const me = useMeLite()?.username ?? null;
  const list = useRef(null);
  // The hook has to run in both forms, so the stacked screen passes no tab name and leaves the
  // scroll handler off the list as well.
  const { onScroll } = useTabBarScroll(stack ? undefined : 'channels', list);

  const load = useChannels();
  const { data, error } = load;
  const [now, setNow] = useState(serverNow);
  // Writing to the store belongs in an effect because other components read it. Until the first
  // answer arrives there is nothing to pass on.
  useEffect(() => {
    if (data) setChannelUnread(data);
  }, [data]);
  useReturn(() => setNow(serverNow()));
  usePoll(load.silent, ASK_MS);
  useNavContent('groups', data !== undefined);

  const [seg, setSeg] = useState<Segment>('all');
  const [query, setQuery] = useState('');
  // Filtering follows the deferred text, so typing stays smooth in a long list. Texts about the
  // results use `q` too, since `query` may already be ahead of the rows shown.
  const q = useDeferredValue(query);
  const [seen, setSeen] = useState(readSeen);
  const unread = useChannelUnread(({ total }) => total);

  // Voice groups that can't be opened here are dropped before anything is counted or offered as a
  // segment.
  const channels = data?.channels.filter((c) => !isVoiceChannel(c) || canOpen(c)) ?? [];
  // Archived groups join the list here and nowhere else, so they count neither as joined nor as
  // live and don't bring up a segment.
  const items = groupChannels([...channels, ...(data?.archived ?? [])], { seg, q });
  const joined = channels.filter((c) => c.joined);
  // Without a `last_at` the parse gives NaN, and the comparison is false. `now` stands still
  // between returns to the screen, so a message polled in later gives a negative difference, which
  // still counts as live.
  const live = joined.filter(({ last_at }) => now - Date.parse(last_at ?? '') < LIVE_MS);
  // Spaces alone are no search, so the rail and the starter card stay.
  const looks = q.trim() !== '';
  const found = rowCount(items);

  // The mark is the time of the last message, not of the visit, so a later message makes the group
  // unread again. A new object is built because changing the old one would not redraw the rows.
  const open = (c: Channel) => {
    const marks = { ...seen, [c.id]: c.last_at ?? '' };
    setSeen(marks);
    writeSeen(marks);
    openGroup(c);
  };

  // The times are compared as text, which needs one common format from the server. A group never
  // opened compares with an empty string, so any message makes it unread. `live.includes` goes by
  // identity and works because the list items carry the very objects from `channels`.
  const row = ({ item }: { item: GroupListItem }) =>
    item.kind === 'section' ? (
      <View style={styles.section}>
        <Text role="heading" style={styles.title}>
          {item.title} <Text style={styles.count}>{item.count}</Text>
        </Text>
        {HINT[item.key] && <Text style={styles.hint}>{HINT[item.key]}</Text>}
      </View>
    ) : (
      <ChannelRow
        c={item.c}
        unread={item.c.joined && (item.c.last_at ?? '') > (seen[item.c.id] ?? '')}
        live={live.includes(item.c)}
        me={me}
        onOpen={open}
        onJoin={(c) => joinGroup(c, load)}
      />
    );

  // The order matters: without data it is either still loading or failed, and just after that can
  // an empty list be blamed on the search or on there being no groups. Data already loaded keeps a
  // later error from showing here.
  const nothing = () => {
    if (!data && error === null) return <Placeholders />;
    if (!data) {
      return (
        <Empty
          rasa={rasaForError(error)}
          title="Couldn't load the groups"
          body={error ?? undefined}
          action={{ label: 'Try again', onPress: () => void load.reload() }}
        />
      );
    }
    if (looks) return <Text style={styles.note}>No group called “{q.trim()}”. Yet.</Text>;
    return (
      <Empty
        rasa="shringara"
        title="Nothing here yet"
        body="Somebody has to go first."
        action={{ label: 'Start a group', onPress: () => pushOnce('/channel-create') }}
      />
    );
  };

  // Stays undefined until data is there, so the header doesn't claim "0 joined" while loading.
  const stats = data && `${joined.length} joined${unread > 0 ? ` · ${badgeText(unread)} unread` : ''}`;
  // `extraData` names what the rows read besides their item; without it a changed mark could leave
  // old rows on screen. The list header waits for data, so placeholders stand alone at first.
  return (
    <FocusScreen style={styles.screen}>
      <GlassHeader title="Groups" subtitle={stats} fav={false} right={<GroupActions />} />
      <AnimatedRecyclingList
        ref={list}
        data={items}
        extraData={[seen, live, me]}
        keyExtractor={itemKey}
        getItemType={typeOf}
        renderItem={row}
        onScroll={stack ? undefined : onScroll}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        refreshControl={
          <RefreshControl
            refreshing={load.refreshing}
            onRefresh={() => {
              haptic.tick();
              void load.refresh();
            }}
            progressViewOffset={top}
          />
        }
        ListHeaderComponent={
          data && (
            <>
              <SheetSearch value={query} onChangeText={setQuery} placeholder="Search groups" aria-label="Search groups" />
              <Segments channels={channels} value={seg} onChange={setSeg} />
              {looks && found > 0 && (
                <Text role="status" style={styles.results}>
                  {found} group{found === 1 ? '' : 's'} for “{q.trim()}”
                </Text>
              )}
              {!looks && seg === 'all' && <LiveNow items={live} onOpen={open} />}
              {!looks && joined.length === 0 && <StartOne />}
            </>
          )
        }
        ListEmptyComponent={nothing()}
        contentContainerStyle={{ paddingTop: top, paddingBottom: stack ? bottom + 24 : tabSpace }}
      />
    </FocusScreen>
  );
}

/** As a tab, and above the tabs as the drawer and the inbox open it. */
export const Channels = () => <GroupsScreen />;
/**
 * Stacked, the list ends 24 above the safe area, so an inset of 34 gives 58; as a tab it leaves
 * room for the tab bar instead.
 */
export const Groups = () => <GroupsScreen stack />;

const Placeholders = () => (
  <View style={{ gap: 12, paddingHorizontal: 16, paddingTop: 8 }}>
    {[0, 1, 2, 3, 4].map((i) => (
      <Skeleton key={i} h={84} r={radius.lg} />
    ))}
  </View>
);

const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.bg },
  section: { paddingHorizontal: 24, paddingTop: 18, paddingBottom: 6 },
  title: { ...typo.headline, color: c.text },
  count: { color: c.textMuted },
  hint: { ...typo.caption, color: c.textMuted },
  results: { ...typo.captionStrong, paddingHorizontal: 24, paddingTop: 12, color: c.textMuted },
  note: { ...typo.caption, fontSize: 15, lineHeight: 21, padding: 32, textAlign: 'center', color: c.textMuted },
}));
