import { type Href, router, useLocalSearchParams } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { useSafetyPoll } from '@/chat/messages/useSafetyPoll';
import { invalidate } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { noteRelationship } from '@/core/people/relationships';
import { route } from '@/core/rest/route';
import { celebrate } from '@/motion/Confetti';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { Empty } from '@/ui/Empty';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { KeyboardScreen } from '@/ui/keyboard';
import { sheet } from '@/ui/layers/sheet';
import { toast } from '@/ui/layers/toast';
import { useScreenFocused } from '@/ui/screenHooks';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, typo } from '@/ui/tokens';
import { mutualCelebration } from '../matchRules';
import { MysteryAvatar } from '../radar/MysteryAvatar';
import { RoastApi } from '../RoastApi';
import { peerName, revealHint, type ThreadDetail, threadMode, VIBE_OPTIONS } from '../threadRecords';
import { askReportReason } from './reportReasons';

const PACE = { liveMs: 3000, offlineMs: 3000, maxOfflineMs: 12_000 };
const chatScreen = route`/dm/${'id'}`;

const leave = () => (router.canGoBack() ? router.back() : router.replace('/radar' as Href));

/** Two people who roasted each other; one message each, and both see who it is. */
export function RoastThreadScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const focused = useScreenFocused();
  const { data: thread, error, reload, silent } = useLoad(`roast-thread:${id}`, () => RoastApi.thread(id));
  useSafetyPoll(silent, { ...PACE, connected: true, enabled: focused, refetchOnForeground: true });

  // The reveal lands on both phones: here with the next answer, whoever wrote last.
  const wasRevealed = useRef<boolean>(undefined);
  const revealed = thread?.revealed;
  useEffect(() => {
    if (revealed && wasRevealed.current === false) {
      haptic.party();
      sfx.play('reveal');
      celebrate({ shapes: 'mascot', count: 40 });
      invalidate('suggestions:');
    }
    wasRevealed.current = revealed;
  }, [revealed]);

  if (!thread) {
    return (
      <View style={[styles.screen, styles.middle]}>
        {error ? <Empty tone="dark" emoji="🔥" title="This thread isn't here" body={error} action={{ label: 'TRY AGAIN', onPress: () => void reload() }} /> : <ActivityIndicator color={C.yellow} />}
        <GlassHeader tone="dark" fav={false} title="Roast thread" />
      </View>
    );
  }

  const name = peerName(thread.peer);
  async function end(action: 'report' | 'block' | 'leave', reason?: string): Promise<void> {
    try {
      await RoastApi.threadAction(id, action, reason);
      invalidate('roast-threads');
      leave();
    } catch (failure) {
      toast.err(failureText(failure, 'That did not work'));
    }
  }
  const openMenu = () =>
    sheet.actions({
      title: name,
      options: [
        { label: 'Leave thread', icon: 'log-out', onPress: () => end('leave') },
        { label: 'Report', icon: 'flag', onPress: () => askReportReason(name, (reason) => end('report', reason)) },
        { label: 'Block', icon: 'block', destructive: true, onPress: () => end('block') },
      ],
    });

  return (
    <View style={styles.screen}>
      <KeyboardScreen
        footer={<Foot thread={thread} reload={silent} />}
        footerRestInset={bottom}
        contentContainerStyle={{ paddingTop: top, paddingHorizontal: 16, paddingBottom: 16, gap: 8 }}
      >
        <View style={styles.peer}>
          {thread.peer.revealed ? <Avatar seed={thread.peer.username ?? ''} url={thread.peer.avatarUrl} size={72} /> : <MysteryAvatar seed={String(thread.peer.seed)} size={72} />}
          <Text accessibilityLiveRegion="polite" style={styles.hint}>
            {revealHint(thread)}
          </Text>
        </View>
        {thread.origin && (
          <View style={styles.origin}>
            <Text style={styles.quiet}>
              {thread.origin.mine ? 'You' : 'They'} {thread.origin.kind === 'roast' ? 'roasted' : 'laughed at'} this · {thread.origin.prompt}
            </Text>
            <Text style={styles.quote}>{`“${thread.origin.quote}”`}</Text>
            {thread.origin.comment && <Text style={styles.quiet}>{thread.origin.comment}</Text>}
          </View>
        )}
        {thread.messages.map(({ id: key, mine, body }) => (
          <View key={key} accessible accessibilityLabel={`${mine ? 'You' : name}: ${body}`} style={[styles.bubble, mine && styles.mine]}>
            <Text style={[styles.said, mine && { color: C.ink }]}>{body}</Text>
          </View>
        ))}
        {thread.feedback?.ask && <Vibe id={id} reload={silent} />}
      </KeyboardScreen>
      <GlassHeader
        tone="dark"
        fav={false}
        title={name}
        right={
          <PressScale hitSlop={8} accessibilityRole="button" accessibilityLabel="Thread options" onPress={openMenu} style={styles.menu}>
            <Icon name="more" size={22} color={C.white} />
          </PressScale>
        }
      />
    </View>
  );
}

interface PartProps {
  thread: ThreadDetail;
  reload: () => Promise<void>;
}

function Foot({ thread, reload }: PartProps) {
  const [draft, setDraft] = useState('');
  const [busy, setBusy] = useState(false);
  const { id, peer, revealed, hiSent } = thread;
  const mode = threadMode(thread);

  async function send(): Promise<void> {
    const text = draft.trim();
    if (!text || busy) return;
    setBusy(true);
    try {
      const { stripped } = await RoastApi.send(id, text);
      // What was typed meanwhile stays.
      setDraft((current) => (current.startsWith(draft) ? current.slice(draft.length) : current));
      sfx.play('whoosh');
      if (stripped) toast.info('We removed contact details.');
      await reload();
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not send'));
    }
    setBusy(false);
  }

  async function sayHi(): Promise<void> {
    setBusy(true);
    try {
      const { other, status } = await RoastApi.sayHi(id);
      const isMutual = status === 'accepted';
      if (typeof other === 'string') noteRelationship(other, isMutual ? 'friends' : 'outgoing');
      if (isMutual) celebrate({ shapes: 'mascot', count: 40 });
      toast.win(isMutual ? mutualCelebration(peer.username ?? '').toast : `Said hi to ${peerName(peer)}`);
      await reload();
    } catch (error) {
      toast.err(failureText(error, 'Could not say hi'));
    }
    setBusy(false);
  }

  const chatWith = thread.dmUserId ?? peer.otherId;
  if (mode === 'dm' && chatWith) {
    return (
      <View style={styles.foot}>
        <Button3D label="OPEN YOUR CHAT" onPress={() => router.push(`${chatScreen(chatWith)}?name=${encodeURIComponent(peer.username ?? '')}` as Href)} />
      </View>
    );
  }
  if (mode !== 'compose') {
    return (
      <View style={styles.foot}>
        <Text style={styles.quiet}>{mode === 'closed' ? 'This roast thread is closed.' : 'Your lines are in. One reply from them reveals you both.'}</Text>
      </View>
    );
  }
  return (
    <View style={styles.foot}>
      {revealed && !hiSent && <Button3D label={thread.hiReceived ? 'SAY HI BACK' : 'SAY HI'} disabled={busy} onPress={() => void sayHi()} />}
      {!thread.messages.some(({ mine }) => mine) &&
        thread.openers.map((opener) => (
          <PressScale key={opener} accessibilityRole="button" accessibilityLabel={`Use: ${opener}`} onPress={() => setDraft(opener)} style={styles.opener}>
            <Text style={styles.openerText}>{opener}</Text>
          </PressScale>
        ))}
      <View style={styles.compose}>
        <TextInput
          multiline
          value={draft}
          onChangeText={setDraft}
          maxLength={thread.msgMax}
          placeholder="Roast back…"
          placeholderTextColor="rgba(255,255,255,0.6)"
          accessibilityLabel="Message"
          style={styles.input}
        />
        <PressScale accessibilityRole="button" accessibilityLabel="Send" accessibilityState={{ disabled: busy || !draft.trim() }} disabled={busy || !draft.trim()} onPress={() => void send()} style={[styles.send, (busy || !draft.trim()) && { opacity: 0.5 }]}>
          <Icon name="send" size={22} color={C.ink} />
        </PressScale>
      </View>
    </View>
  );
}

function Vibe({ id, reload }: { id: string; reload: () => Promise<void> }) {
  const answer = async (value: string) => {
    try {
      await RoastApi.vibe(id, value);
      await reload();
    } catch (error) {
      toast.err(failureText(error, 'Could not save that'));
    }
  };
  return (
    <View style={styles.origin}>
      <Text style={styles.quote}>Did you two vibe?</Text>
      <View style={styles.compose}>
        {VIBE_OPTIONS.map(({ value, label }) => (
          <PressScale key={value} accessibilityRole="button" onPress={() => void answer(value)} style={styles.option}>
            <Text style={styles.openerText}>{label}</Text>
          </PressScale>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: C.ink },
  middle: { justifyContent: 'center' },
  menu: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  peer: { alignItems: 'center', gap: 10, paddingVertical: 8 },
  hint: { ...typo.captionStrong, fontSize: 14, textAlign: 'center', color: C.yellow },
  origin: { gap: 6, padding: 14, borderRadius: radius.lg, backgroundColor: C.ink2 },
  quiet: { ...typo.caption, color: 'rgba(255,255,255,0.72)' },
  quote: { fontFamily: F.bold, fontSize: 16, lineHeight: 22, color: C.white },
  bubble: { alignSelf: 'flex-start', maxWidth: '84%', paddingHorizontal: 14, paddingVertical: 10, borderRadius: radius.lg, borderBottomLeftRadius: 4, backgroundColor: C.ink3 },
  mine: { alignSelf: 'flex-end', borderBottomLeftRadius: radius.lg, borderBottomRightRadius: 4, backgroundColor: C.yellow },
  said: { fontFamily: F.medium, fontSize: 16, lineHeight: 22, color: C.white },
  foot: { gap: 8, paddingHorizontal: 12, paddingVertical: 8, backgroundColor: C.ink },
  opener: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12, paddingVertical: 6, borderRadius: radius.md, backgroundColor: C.ink2 },
  openerText: { ...typo.caption, fontSize: 14, color: C.white },
  compose: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  input: { flex: 1, minHeight: 48, maxHeight: 120, paddingHorizontal: 14, paddingVertical: 12, borderRadius: 24, fontFamily: F.medium, fontSize: 16, lineHeight: 22, color: C.white, backgroundColor: C.ink3 },
  send: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center', backgroundColor: C.yellow },
  option: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md, backgroundColor: C.ink3 },
});
