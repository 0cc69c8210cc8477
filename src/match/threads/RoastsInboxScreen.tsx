import { type Href, router } from 'expo-router';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { useSafetyPoll } from '@/chat/messages/useSafetyPoll';
import { invalidate } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { route } from '@/core/rest/route';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { Empty } from '@/ui/Empty';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { KeyboardScreen } from '@/ui/keyboard';
import { sheet } from '@/ui/layers/sheet';
import { toast } from '@/ui/layers/toast';
import { useScreenFocused } from '@/ui/screenHooks';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, typo } from '@/ui/tokens';
import { useTimeAgo } from '@/ui/useTimeAgo';
import { MysteryAvatar } from '../radar/MysteryAvatar';
import { RoastApi } from '../RoastApi';
import { type InboxItem, inboxHeadline, peerName, THREAD_LIMITS, type ThreadSummary } from '../threadRecords';
import { askReportReason } from './reportReasons';

const threadScreen = route`/roast-thread/${'id'}`;
const open = (id: string) => router.push(threadScreen(id) as Href);
const PACE = { liveMs: 10_000, offlineMs: 10_000, maxOfflineMs: 30_000 };

/** The roasts about the user's card, and the threads that grew out of roasts. */
export function RoastsInboxScreen() {
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const focused = useScreenFocused();
  const inbox = useLoad('roast-inbox', RoastApi.inbox);
  const threads = useLoad('roast-threads', RoastApi.threads);
  const refresh = async () => {
    await Promise.all([inbox.silent(), threads.silent()]);
  };
  useSafetyPoll(refresh, { ...PACE, connected: true, enabled: focused, refetchOnForeground: true });

  const hasNew = inbox.data?.items.some(({ seen }) => !seen);
  useEffect(() => {
    // The dots are for the next visit to forget; a lost line only keeps them longer.
    if (hasNew) RoastApi.seen().catch(() => {});
  }, [hasNew]);

  const items = inbox.data?.items ?? [];
  const chats = threads.data?.threads ?? [];
  const error = inbox.error ?? threads.error;
  const isEmpty = !items.length && !chats.length;
  return (
    <View style={styles.screen}>
      <KeyboardScreen contentContainerStyle={{ paddingTop: top, paddingHorizontal: 16, paddingBottom: bottom + 24, gap: 10 }}>
        {isEmpty && error ? (
          <Empty tone="dark" emoji="🔥" title="No signal" body={error} action={{ label: 'TRY AGAIN', onPress: () => void Promise.all([inbox.reload(), threads.reload()]) }} />
        ) : isEmpty && inbox.data && threads.data ? (
          <Empty tone="dark" emoji="🔥" title="Nobody has roasted you yet" body="Roast somebody's card first. They usually answer." action={{ label: 'OPEN THE RADAR', onPress: () => router.replace('/radar' as Href) }} />
        ) : isEmpty ? (
          <ActivityIndicator color={C.yellow} />
        ) : null}
        {chats.length > 0 && <Text style={styles.title}>Your threads</Text>}
        {chats.map((thread) => (
          <ThreadRow key={thread.id} thread={thread} />
        ))}
        {items.length > 0 && <Text style={styles.title}>About your card</Text>}
        {items.map((item) => (
          <RoastRow key={item.id} item={item} reload={refresh} />
        ))}
      </KeyboardScreen>
      <GlassHeader tone="dark" fav={false} title="Roasts" />
    </View>
  );
}

function ThreadRow({ thread }: { thread: ThreadSummary }) {
  const { id, peer, last, mineLast, lastAt } = thread;
  const ago = useTimeAgo(lastAt ?? '');
  return (
    <PressScale accessibilityRole="button" accessibilityLabel={`${peerName(peer)}. ${last ?? 'Say something'}`} onPress={() => open(id)} style={[styles.card, styles.row]}>
      {peer.revealed ? <Avatar seed={peer.username ?? ''} url={peer.avatarUrl} size={46} /> : <MysteryAvatar seed={String(peer.seed)} size={46} />}
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {peerName(peer)}
        </Text>
        <Text numberOfLines={1} style={styles.quiet}>
          {last ? `${mineLast ? 'You: ' : ''}${last}` : 'You roasted each other. Say something.'}
        </Text>
      </View>
      <Text style={styles.quiet}>{ago}</Text>
    </PressScale>
  );
}

function RoastRow({ item, reload }: { item: InboxItem; reload: () => Promise<void> }) {
  const { id, from, prompt, quote, comment, replied, threadId } = item;
  const [draft, setDraft] = useState('');
  const [busy, setBusy] = useState(false);

  async function reply(): Promise<void> {
    setBusy(true);
    try {
      const { thread } = await RoastApi.reply(id, draft.trim());
      setDraft('');
      invalidate('suggestions:');
      void reload();
      if (typeof thread === 'string') open(thread);
    } catch (error) {
      toast.err(failureText(error, 'Could not send the reply'));
    }
    setBusy(false);
  }
  async function act(action: 'dismiss' | 'report' | 'block', reason?: string): Promise<void> {
    try {
      await RoastApi.reactionAction(id, action, reason);
      await reload();
    } catch (error) {
      toast.err(failureText(error, 'That did not work'));
    }
  }
  const openMenu = () =>
    sheet.actions({
      title: from.alias,
      options: [
        { label: 'Dismiss', icon: 'close', onPress: () => act('dismiss') },
        { label: 'Report', icon: 'flag', onPress: () => askReportReason(from.alias, (reason) => act('report', reason)) },
        { label: 'Block', icon: 'block', destructive: true, onPress: () => act('block') },
      ],
    });

  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <MysteryAvatar seed={String(from.seed)} size={40} />
        <Text style={[styles.name, styles.words]}>{inboxHeadline(item)}</Text>
        <PressScale hitSlop={8} accessibilityRole="button" accessibilityLabel={`Options for ${from.alias}`} onPress={openMenu} style={styles.menu}>
          <Icon name="more" size={20} color={C.white} />
        </PressScale>
      </View>
      <Text style={styles.quiet}>{prompt}</Text>
      <Text style={styles.quote}>{`“${quote ?? ''}”`}</Text>
      {comment && <Text style={styles.comment}>{comment}</Text>}
      {replied && threadId ? (
        <Button3D label="OPEN THREAD" size="sm" tone="dark" onPress={() => open(threadId)} />
      ) : (
        <View style={styles.row}>
          <TextInput multiline value={draft} onChangeText={setDraft} maxLength={THREAD_LIMITS.msgMax} placeholder="Reply…" placeholderTextColor="rgba(255,255,255,0.6)" accessibilityLabel={`Reply to ${from.alias}`} style={styles.input} />
          <Button3D label="REPLY" size="sm" tone="yellow" disabled={busy || !draft.trim()} onPress={() => void reply()} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: C.ink },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 26, marginTop: 8, color: C.white },
  card: { gap: 8, padding: 14, borderRadius: radius.lg, backgroundColor: C.ink2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0 },
  name: { ...typo.headline, fontSize: 16, color: C.white },
  quiet: { ...typo.caption, color: 'rgba(255,255,255,0.72)' },
  quote: { fontFamily: F.bold, fontSize: 16, lineHeight: 22, color: C.white },
  comment: { ...typo.captionStrong, fontSize: 14, color: C.yellow },
  menu: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  input: { flex: 1, minHeight: 44, maxHeight: 110, paddingHorizontal: 14, paddingVertical: 10, borderRadius: 22, fontFamily: F.medium, fontSize: 16, lineHeight: 22, color: C.white, backgroundColor: C.ink },
});
