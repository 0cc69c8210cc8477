/*
 * Lists the roasts about the user's card and the threads that came of them, and lets the user
 * answer, dismiss, report or block. Two cached loads, polled together, and a shared set of gone
 * ids are flattened into the rows of a single list. Tapping a roast opens its thread if it has one
 * and the reply sheet otherwise. A sent reply is written into the cached inbox first and then
 * leads to the new thread. Hiding goes through the gone set and not the inbox record, so a later
 * load that still holds the roast cannot bring it back.
 */
import type { Href } from 'expo-router';
import { memo, useEffect, useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { invalidate } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { quoted } from '@/core/quoted';
import { route } from '@/core/rest/route';
import { sessionEpoch } from '@/core/session/epoch';
import { setGone, useFeedControls } from '@/feed/controls/feedControls';
import { pushOnce } from '@/nav/pushOnce';
import { sameScreen } from '@/nav/sameScreen';
import { Avatar } from '@/ui/Avatar';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { sheet } from '@/ui/layers/sheet';
import { toast } from '@/ui/layers/toast';
import { RecyclingList } from '@/ui/RecyclingList';
import { RefreshControl } from '@/ui/RefreshControl';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, typo } from '@/ui/tokens';
import { usePoll } from '@/ui/usePoll';
import { quotaChip } from '../cardRules';
import { MysteryAvatar } from '../radar/MysteryAvatar';
import { RoastApi } from '../RoastApi';
import { type InboxItem, inboxHeadline, peerName, type RoastInbox, type ThreadList, type ThreadSummary } from '../threadRecords';
import { ReplySheet } from './ReplySheet';
import { askReportReason } from './reportReasons';
import { StreakChip } from './StreakChip';

const ORANGE = '#FF9600';
const POLL_MS = 10_000;
const threadScreen = route`/roast-thread/${'id'}`;

function openThread(id: string): void {
  haptic.tick();
  pushOnce(threadScreen(id) as Href);
}

/**
 * The type picks the component and also tells the list which cells may be recycled for each other.
 * Each variant carries its own key.
 */
type Row =
  | { type: 'head'; key: string; title: string; sub?: string }
  | { type: 'empty'; key: string; text: string }
  | { type: 'inbox'; key: string; item: InboxItem }
  | { type: 'thread'; key: string; thread: ThreadSummary };

/**
 * Keys have a prefix per kind, so a roast and a thread with the same id do not collide. Gone
 * roasts are filtered out before the emptiness check: with one roast, dismissed, and one thread,
 * the result is head, empty, head, thread. Until the inbox is there, its heading has no quota
 * line.
 */
function rowsOf(inbox: RoastInbox | undefined, gone: ReadonlySet<string>, inboxLoads: boolean, threads: ThreadList | undefined, threadsLoad: boolean): Row[] {
  const items = (inbox?.items ?? []).filter(({ id }) => !gone.has(id)).map((item): Row => ({ type: 'inbox', key: `i:${item.id}`, item }));
  const chats = (threads?.threads ?? []).map((thread): Row => ({ type: 'thread', key: `t:${thread.id}`, thread }));
  const empty = (key: string, loads: boolean, text: string): Row[] => [{ type: 'empty', key, text: loads ? 'Loading…' : text }];
  return [
    { type: 'head', key: 'h:in', title: 'Roasts for you', ...(inbox && { sub: quotaChip(inbox.quota) }) },
    ...(items.length ? items : empty('e:in', inboxLoads, 'No roasts yet. Add a Roast Card so your matches have something to roast.')),
    { type: 'head', key: 'h:th', title: 'Roast threads', sub: 'Text only. One message each reveals you both.' },
    ...(chats.length ? chats : empty('e:th', threadsLoad, 'Reply to a roast to start a thread.')),
  ];
}

/** The roasts about the user's card, and the threads that grew out of roasts. */
export function RoastsInboxScreen() {
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const inbox = useLoad('roast:inbox', RoastApi.inbox);
  const threads = useLoad('roast:threads', RoastApi.threads);
  // The roast that the reply sheet is open for, or null while it is closed.
  const [answered, answer] = useState<InboxItem | null>(null);
  const [sending, setSending] = useState(false);
  const gone = useFeedControls((state) => state.gone);
  const quietly = () => Promise.all([inbox.silent(), threads.silent()]);
  usePoll(quietly, POLL_MS);

  // Counts over the raw inbox, so a dismissed roast that was never marked as seen still counts.
  const hasNew = inbox.data?.items.some(({ seen }) => !seen);
  // The inbox itself is a dependency because hasNew can stay true across loads; a roast that
  // arrives meanwhile has to be reported as seen too.
  useEffect(() => {
    // The outlines go when the inbox is next loaded; a lost line only keeps them longer.
    if (hasNew) RoastApi.seen().catch(() => {});
  }, [hasNew, inbox.data]);

  async function reply(text: string): Promise<void> {
    // Drops a second press while the first is on its way; each reply that got through would be
    // another request.
    if (!answered || sending) return;
    // Epoch and screen are both noted before the wait, as they stood when the user pressed send.
    // Reading them afterwards would compare the present with itself.
    const epoch = sessionEpoch();
    const stillHere = sameScreen();
    setSending(true);
    haptic.thud();
    sfx.play('pop');
    try {
      const thread = String((await RoastApi.reply(answered.id, text)).thread);
      // The session has changed during the wait, so this answer must not be written into the inbox
      // that is cached now.
      if (epoch !== sessionEpoch()) return;
      // Shows the roast as answered at once, without waiting for a load. Setting threadId matters
      // most: openItem goes by it, and a second tap would otherwise open the reply sheet again.
      // The unanswered count goes from 3 to 2, but from 0 it stays 0.
      inbox.mutate((old) => ({
        ...old,
        items: old.items.map((item) => (item.id === answered.id ? { ...item, replied: true, threadId: thread } : item)),
        quota: { ...old.quota, unanswered: Math.max(0, old.quota.unanswered - 1) },
      }));
      // Closes the sheet only if it still shows the roast just answered. The user may have closed
      // it during the wait and opened another, whose draft would be lost.
      answer((open) => (open === answered ? null : open));
      haptic.success();
      invalidate('suggestions:');
      // The inbox could be patched by hand, but the new thread's summary is not known here, so the
      // list is loaded again. Nothing waits for it.
      void threads.silent();
      // Comes after all changes to the records, so a user who has left misses just the sound and
      // the move, not the result.
      if (!stillHere()) return;
      sfx.play('whoosh');
      pushOnce(threadScreen(thread) as Href);
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not send'));
    } finally {
      // Runs after the early returns as well; without it the send button would stay disabled.
      setSending(false);
    }
  }

  // Hides the roast before the request goes out and brings it back if that fails, with the error
  // as a toast. Used for report, which passes a reason, and for block, which does not.
  async function end({ id }: InboxItem, action: 'report' | 'block', done: string, failed: string, reason?: string): Promise<void> {
    setGone(id, true);
    try {
      await RoastApi.reactionAction(id, action, reason);
      toast.info(done, '');
    } catch (error) {
      setGone(id, false);
      toast.err(failureText(error, failed));
    }
  }
  // Dismissing differs from the other two: it sends without a toast, and a failure neither tells
  // the user nor brings the roast back during this run. Reporting asks for a reason first, and the
  // roast is hidden once one has been picked.
  const openMenu = (item: InboxItem) =>
    sheet.actions({
      title: item.from.alias,
      message: 'They never learn that you reported or blocked them.',
      options: [
        {
          label: 'Dismiss',
          icon: 'close',
          onPress: () => {
            setGone(item.id, true);
            // It comes back when the app starts again.
            RoastApi.reactionAction(item.id, 'dismiss').catch(() => {});
          },
        },
        { label: 'Report', icon: 'flag', onPress: () => askReportReason('this roast', (reason) => end(item, 'report', 'Thanks. We will take a look.', 'Could not report', reason)) },
        { label: 'Block', icon: 'block', destructive: true, onPress: () => end(item, 'block', 'Blocked', 'Could not block') },
      ],
    });
  // Goes by threadId, while the cell's wording goes by replied. reply sets the two together, and
  // they have to stay in step for the label to match what a tap does.
  function openItem(item: InboxItem): void {
    if (item.threadId) return openThread(item.threadId);
    haptic.tick();
    answer(item);
  }

  // Opening the sheet or starting a send renders the screen again, but neither changes the rows,
  // so the list keeps its array. Whatever rowsOf takes has to be among the dependencies; without
  // gone, a dismissed roast would stay visible until the next load.
  const rows = useMemo(
    () => rowsOf(inbox.data, gone, inbox.loading, threads.data, threads.loading),
    [inbox.data, gone, inbox.loading, threads.data, threads.loading],
  );
  return (
    <View style={styles.screen}>
      <RecyclingList
        data={rows}
        keyExtractor={({ key }) => key}
        getItemType={({ type }) => type}
        contentContainerStyle={{ paddingTop: top, paddingHorizontal: 16, paddingBottom: bottom + 24 }}
        refreshControl={
          <RefreshControl
            refreshing={inbox.refreshing || threads.refreshing}
            onRefresh={() => void Promise.all([inbox.refresh(), threads.refresh()])}
            color={C.yellow}
            progressViewOffset={top}
          />
        }
        renderItem={({ item: row }) => {
          switch (row.type) {
            case 'head':
              return <Head title={row.title} sub={row.sub} />;
            case 'empty':
              return <Text style={styles.quiet}>{row.text}</Text>;
            case 'inbox':
              return <InboxCell item={row.item} onPress={openItem} onMore={openMenu} />;
            case 'thread':
              return <ThreadCell t={row.thread} />;
          }
        }}
      />
      <GlassHeader tone="dark" fav={false} title="Roasts" subtitle="Roast the take, not the person" />
      <ReplySheet item={answered} sending={sending} onSend={(text) => void reply(text)} onClose={() => answer(null)} />
    </View>
  );
}

/**
 * Both props are strings and compare by value, so the heading is drawn again only when its words
 * change, for instance when the quota line does.
 */
const Head = memo(function Head({ title, sub }: { title: string; sub?: string }) {
  return (
    <View style={styles.head}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {sub && <Text style={styles.quiet}>{sub}</Text>}
    </View>
  );
});

interface InboxCellProps {
  item: InboxItem;
  onPress: (item: InboxItem) => void;
  onMore: (item: InboxItem) => void;
}

/**
 * The menu button lies next to the large press area, not inside it, and floats over the top right
 * corner. It takes up 8 + 32 = 40 from the right, and the headline keeps 14 + 32 = 46 free through
 * the card's padding and its own, so the two do not touch. Change these sizes together.
 */
function InboxCell({ item, onPress, onMore }: InboxCellProps) {
  const { from, prompt, quote, comment, replied, seen } = item;
  const headline = inboxHeadline(item);
  return (
    <View style={[styles.card, !seen && styles.unseen]}>
      <PressScale accessibilityRole="button" accessibilityLabel={`${headline}${comment ? `: ${comment}` : ''}. ${replied ? 'Open thread' : 'Reply'}`} onPress={() => onPress(item)} style={styles.row}>
        <MysteryAvatar seed={String(from.seed)} size={46} />
        <View style={styles.words}>
          <Text numberOfLines={2} style={[styles.name, styles.beside]}>
            {headline}
          </Text>
          {quote && (
            <Text numberOfLines={2} style={styles.quiet}>
              {prompt && `${prompt} `}
              {quoted(quote)}
            </Text>
          )}
          {comment && (
            <Text numberOfLines={3} style={styles.comment}>
              {comment}
            </Text>
          )}
          <Text style={styles.call}>{replied ? 'OPEN THREAD →' : 'REPLY TO ROAST BACK →'}</Text>
        </View>
      </PressScale>
      <PressScale hitSlop={12} accessibilityRole="button" accessibilityLabel="More: report, block or dismiss" onPress={() => onMore(item)} style={styles.more}>
        <Icon name="more" size={20} color={C.white} />
      </PressScale>
    </View>
  );
}

/**
 * The first match wins, and the first two checks agree with threadMode. Once revealed, a thread no
 * longer mentions cooling. Before that, cooling outranks the turn: a cooled thread asks for a
 * message even if the user wrote last. A warm thread, or one without a cooling word, says whose
 * turn it is.
 */
function stateLine({ converted, revealed, friends, closed, cooling, mineLast }: ThreadSummary): string {
  if (converted || (revealed && friends)) return 'Moved to DMs';
  if (closed) return 'Closed';
  if (revealed) return 'Revealed';
  if (cooling === 'cooling') return 'Cools down tomorrow';
  if (cooling === 'cooled') return 'Cooled down. Say something to warm it up';
  return mineLast ? 'Waiting for them' : 'Your turn';
}

/**
 * memo compares the summary by reference, and rowsOf passes on the objects from the loaded list,
 * so a dismissed roast does not redraw the threads. A revealed peer without a username gets an
 * avatar seeded by the thread id, which stays the same between loads.
 */
const ThreadCell = memo(function ThreadCell({ t }: { t: ThreadSummary }) {
  const { id, peer, last, mineLast, streak } = t;
  const state = stateLine(t);
  return (
    <PressScale accessibilityRole="button" accessibilityLabel={`Roast thread with ${peerName(peer)}. ${state}`} onPress={() => openThread(id)} style={[styles.card, styles.row]}>
      {peer.revealed ? <Avatar seed={peer.username ?? id} url={peer.avatarUrl} size={46} /> : <MysteryAvatar seed={String(peer.seed)} size={46} />}
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {peerName(peer)}
        </Text>
        <StreakChip days={streak} />
        {last && (
          <Text numberOfLines={1} style={styles.quiet}>
            {mineLast && 'You: '}
            {last}
          </Text>
        )}
        <Text style={styles.call}>{state}</Text>
      </View>
    </PressScale>
  );
});

/**
 * Every card has a transparent border as wide as the orange one, so a roast turning from unseen to
 * seen changes colour without shifting its content. The minWidth of 0 in words lets long text
 * shrink beside the avatar instead of pushing the row wider.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: C.ink },
  head: { gap: 2, marginTop: 12, marginBottom: 10 },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 26, color: C.white },
  card: { marginBottom: 10, padding: 14, borderRadius: radius.lg, borderWidth: 1.5, borderColor: 'transparent', backgroundColor: C.ink2 },
  unseen: { borderColor: ORANGE },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  words: { flex: 1, minWidth: 0, alignItems: 'flex-start', gap: 4 },
  name: { ...typo.headline, fontSize: 16, color: C.white },
  beside: { paddingRight: 32 },
  quiet: { ...typo.caption, color: 'rgba(255,255,255,0.72)' },
  comment: { fontFamily: F.bold, fontSize: 16, lineHeight: 22, color: C.yellow },
  call: { ...typo.captionStrong, color: ORANGE },
  more: { position: 'absolute', top: 10, right: 8, width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
});
