/*
 * Shows one roast thread, keeps it fresh by polling, and reacts to two turns in it: the reveal,
 * which is cheered, and the move to direct messages, which replaces this screen. Polls and the
 * dock's own changes meet in one cached record. Effects watch that record, so a turn is noticed
 * whichever of them brought it. Report, block and leave share one path that sends the action,
 * marks the thread list as outdated and goes back if the user is still here.
 */
import { type Href, router, useLocalSearchParams } from 'expo-router';
import { type ComponentRef, useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { invalidate } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { route } from '@/core/rest/route';
import { blockBy } from '@/feed/controls/blocking';
import { celebrate } from '@/motion/Confetti';
import { sameScreen } from '@/nav/sameScreen';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { goBack } from '@/ui/goBack';
import { KeyboardScreen } from '@/ui/keyboard';
import { sheet } from '@/ui/layers/sheet';
import { toast } from '@/ui/layers/toast';
import { useScreenFocused } from '@/ui/screenHooks';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { C, typo } from '@/ui/tokens';
import { usePoll } from '@/ui/usePoll';
import { RoastApi } from '../RoastApi';
import { peerName, revealHint } from '../threadRecords';
import { askReportReason } from './reportReasons';
import { ThreadDock } from './ThreadDock';
import { ThreadTalk } from './ThreadTalk';

const POLL_MS = 3000;
/**
 * The least space under the dock: a bottom inset of 0 gives 10, one of 34 stays 34.
 */
const REST = 10;
const chatScreen = route`/dm/${'id'}`;

/** Two people who roasted each other; one message each, and both see who it is. */
export function RoastThreadScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const focused = useScreenFocused();
  const scroller = useRef<ComponentRef<typeof KeyboardScreen>>(null);
  const { data: thread, error, loading, refresh, silent, mutate } = useLoad(`roast:thread:${id}`, () => RoastApi.thread(id));
  usePoll(silent, POLL_MS);

  // The reveal lands on both phones: here with the next answer, whoever wrote last.
  const wasRevealed = useRef<boolean>(undefined);
  const revealed = thread?.revealed;
  // The ref is undefined before a thread has loaded, false after an unrevealed look and true from
  // the first revealed one. Only the step from false to true is cheered, so opening a thread that
  // was revealed long ago stays quiet. Once true it remains true; a stale look followed by a fresh
  // one would otherwise set off a second party.
  useEffect(() => {
    if (revealed && wasRevealed.current === false) {
      haptic.party();
      sfx.play('reveal');
      celebrate({ shapes: 'mascot', count: 36 });
      toast.win('Revealed! You roasted each other.');
      invalidate('suggestions:');
    }
    // An older answer may still say otherwise.
    wasRevealed.current ||= revealed;
  }, [revealed]);

  // A ref, because the effect runs again when the focus or the username changes, and the move must
  // happen once.
  const hasMoved = useRef(false);
  const { dmUserId, peer } = thread ?? {};
  useEffect(() => {
    // While another screen has the focus, replacing would hit that one. The focus is a dependency,
    // so the move is made up for on return.
    if (!dmUserId || !focused || hasMoved.current) return;
    hasMoved.current = true;
    toast.info('Your roast thread moved to DMs', '');
    // The name is encoded because it goes into a query; without a username the query is left out.
    router.replace(`${chatScreen(dmUserId)}${peer?.username ? `?name=${encodeURIComponent(peer.username)}` : ''}` as Href);
  }, [dmUserId, focused, peer?.username]);

  // With done as null it succeeds without a toast, as for leaving. On failure the user stays on
  // the thread and gets an error toast.
  async function end(action: 'report' | 'block' | 'leave', done: string | null, failed: string, reason?: string): Promise<void> {
    // Taken before the wait, so that it can tell afterwards whether the user has moved on. Going
    // back regardless would close whatever screen they are on by then.
    const stillHere = sameScreen();
    const send = () => RoastApi.threadAction(id, action, reason);
    try {
      // Before the reveal there is no id of the other person, so blockBy gets null and the thread
      // id in send has to identify whom to block.
      await (action === 'block' ? blockBy(send, peer?.otherId ?? null) : send());
      if (done) toast.info(done, '');
      invalidate('roast:threads');
      if (stillHere()) goBack('/radar');
    } catch (failure) {
      toast.err(failureText(failure, failed));
    }
  }

  function openMenu(): void {
    // The menu button is drawn before the thread has loaded, and does nothing until then.
    if (!peer) return;
    const name = peerName(peer);
    const block = async () => {
      const isSure = await sheet.confirm({ title: `Block ${name}?`, message: 'The thread closes and you will not see each other in Roast Match again.', confirmLabel: 'Block', destructive: true });
      if (isSure) await end('block', 'Blocked', 'Could not block');
    };
    sheet.actions({
      title: name,
      message: 'They never learn that you reported or blocked them.',
      options: [
        { label: 'Report', icon: 'flag', onPress: () => askReportReason(name, (reason) => end('report', 'Thanks. We will take a look.', 'Could not report', reason)) },
        { label: 'Block', icon: 'block', destructive: true, onPress: block },
        { label: 'Leave thread', icon: 'log-out', onPress: () => end('leave', null, 'Could not leave') },
      ],
    });
  }

  async function answerVibe(value: string): Promise<void> {
    // The question disappears before the request is sent and is not put back if that fails.
    mutate((old) => ({ ...old, feedback: { ask: false } }));
    try {
      await RoastApi.vibe(id, value);
      toast.info(value === 'no' ? 'Got it. We will match you on other things.' : 'Thanks! This stays private.', '');
    } catch {
      // It is asked again another day.
    }
  }

  // The dock waits for a thread, since it cannot work without one. Its bottom padding and
  // footerRestInset are the same figure and must change together. The failure text needs both an
  // error and no thread to show, so a failed poll does not wipe a thread that is still held.
  return (
    <View style={styles.screen}>
      <KeyboardScreen
        ref={scroller}
        footer={
          thread && (
            <View style={{ paddingBottom: Math.max(bottom, REST) }}>
              <ThreadDock thread={thread} change={mutate} reload={refresh} />
            </View>
          )
        }
        footerRestInset={Math.max(bottom, REST)}
        onContentSizeChange={() => scroller.current?.scrollToEnd({ animated: false })}
        contentContainerStyle={{ paddingTop: top, paddingHorizontal: 16, paddingBottom: 16, gap: 8 }}
      >
        {thread ? <ThreadTalk thread={thread} onVibe={(value) => void answerVibe(value)} /> : <Text style={styles.quiet}>{error && !loading ? 'Could not load this thread.' : 'Loading…'}</Text>}
      </KeyboardScreen>
      <GlassHeader
        tone="dark"
        fav={false}
        title={thread ? peerName(thread.peer) : 'Roast thread'}
        subtitle={thread && revealHint(thread)}
        right={
          <PressScale hitSlop={12} accessibilityRole="button" accessibilityLabel="Thread options: report, block, leave" onPress={openMenu} style={styles.menu}>
            <Icon name="more" size={22} color={C.white} />
          </PressScale>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: C.ink },
  menu: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  quiet: { ...typo.caption, textAlign: 'center', color: 'rgba(255,255,255,0.72)' },
});
