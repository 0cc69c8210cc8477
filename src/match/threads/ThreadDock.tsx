/*
 * Draws the bottom of a roast thread and carries out what is tapped there. The mode worked out
 * from the thread decides between the input with its offers and a single closing line. Sending,
 * saying hi and starting a game run through one shared guard, which turns a failure into a toast.
 * Once the server has answered, a small result is patched into the thread through the caller's
 * updater, while a result that alters more than the dock can work out makes it fetch the thread
 * again.
 */
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { failureText } from '@/core/failureText';
import { noteRelationship } from '@/core/people/relationships';
import { openRoom } from '@/games/rooms/openRoom';
import { celebrate } from '@/motion/Confetti';
import { sameScreen } from '@/nav/sameScreen';
import { Button3D } from '@/ui/Button3D';
import { HRail } from '@/ui/HRail';
import { toast } from '@/ui/layers/toast';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, typo } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { canPlayXox, openXox } from '../quickGame';
import { RoastApi } from '../RoastApi';
import { type ThreadDetail, threadMode } from '../threadRecords';

interface ThreadDockProps {
  thread: ThreadDetail;
  /**
   * Takes a function instead of a finished thread: patches are made after an await, when the
   * thread from the render of the tap may be out of date.
   */
  change: (update: (thread: ThreadDetail) => ThreadDetail) => void;
  reload: () => Promise<unknown>;
}

/** Openers show until the two have found their own words. */
const WARMED_UP = 4;

/**
 * Looked up by mode whenever the mode is not 'compose', so a further mode from threadMode needs
 * its line here too.
 */
const CLOSED_LINES = {
  closed: 'This roast thread is closed.',
  full: 'This thread is full. Reveal and say hi to keep talking.',
  dm: 'Moving to your DMs…',
};

/** What one can do in a thread: write, say hi, play. One thing at a time. */
export function ThreadDock({ thread, change, reload }: ThreadDockProps) {
  const [draft, setDraft] = useState('');
  const { busy, alone: once } = useAlone();
  const { id, revealed, hiSent, hiReceived, messages, openers } = thread;
  const mode = threadMode(thread);
  // Spaces and line breaks alone count as nothing, which keeps SEND disabled.
  const blank = !draft.trim();

  // Wraps the work so that a rejection ends here in a toast. That is why the buttons can drop the
  // promise with void. The words in failed are handed to failureText along with the error.
  const alone = (work: () => Promise<void>, failed: string) =>
    once(async () => {
      try {
        await work();
      } catch (error) {
        // The words double as a mark: a game that could not start shows its toast without the
        // error haptic.
        if (failed !== NO_GAME) haptic.error();
        toast.err(failureText(error, failed));
      }
    });

  const send = () =>
    alone(async () => {
      // The trimmed text goes out, but the untrimmed draft is what gets cut from the field later,
      // so both are needed.
      const text = draft.trim();
      haptic.tick();
      sfx.play('pop');
      // The field is emptied only after this resolves, so a failed send leaves the words there for
      // another try. If the draft was "hey" and the field reads "hey you" by then, " you" remains.
      const answer = await RoastApi.send(id, text);
      // What was typed meanwhile stays.
      setDraft((current) => (current.startsWith(draft) ? current.slice(draft.length) : current));
      // The bubble is built here, with the server's id and the phone's own clock. The id is made a
      // string so that the comparison with the messages already listed holds.
      const sent = { id: String(answer.id), mine: true, body: text, kind: 'text', game: null, createdAt: new Date().toISOString() } as const;
      // The thread may have come from the server with it already.
      change((old) =>
        old.messages.some((message) => message.id === sent.id)
          ? old
          : { ...old, messages: [...old.messages, sent], revealed: old.revealed || answer.revealed === true, total: old.total + 1, mineLast: true },
      );
      // Who they are, or the words without what was taken out.
      if (answer.newly_revealed || answer.stripped) await reload();
      if (answer.stripped) toast.info('We removed contact details from that message.', '');
    }, 'Could not send');

  const sayHi = () =>
    alone(async () => {
      haptic.thud();
      sfx.play('pop');
      const { other, status } = await RoastApi.sayHi(id);
      // Only 'accepted' makes the two friends; whatever else comes back is handled as a hi that
      // waits for an answer.
      const isMutual = status === 'accepted';
      if (typeof other === 'string') noteRelationship(other, isMutual ? 'friends' : 'outgoing');
      if (isMutual) {
        haptic.party();
        celebrate({ shapes: 'mascot', count: 40 });
        toast.win('New roast buddy! Moving you to DMs');
        // Becoming friends is not patched in by hand: the thread is fetched again and its mode
        // follows from that.
        await reload();
      } else {
        haptic.success();
        sfx.play('whoosh');
        toast.win('Said hi. Once they accept, this moves to your DMs.');
        // Turns the button to HI SENT and disables it without another request.
        change((old) => ({ ...old, hiSent: true }));
      }
    }, 'Could not say hi');

  const play = () =>
    alone(async () => {
      haptic.tap();
      // Has to be taken before the wait for the room code, since it remembers the screen the tap
      // came from.
      const stillHere = sameScreen();
      const code = await openXox();
      // Whoever has left by now gets no room opened over the new screen, and no challenge is
      // posted in the thread.
      if (!stillHere()) return;
      // Posted before the room opens: if this fails, the player stays in the thread and reads the
      // toast.
      await RoastApi.game(id, 'xox', code);
      openRoom('xox', code);
    }, NO_GAME);

  // Openers show with 0 to 3 messages and go with the fourth. Tapping one replaces the draft but
  // does not send it.
  return (
    <View style={styles.dock}>
      {mode === 'compose' && messages.length < WARMED_UP && openers.length > 0 && (
        <HRail style={styles.row}>
          {openers.map((opener) => (
            <PressScale key={opener} accessibilityRole="button" accessibilityLabel={`Use opener: ${opener}`} onPress={() => setDraft(opener)} style={styles.opener}>
              <Text numberOfLines={1} style={styles.openerText}>
                {opener}
              </Text>
            </PressScale>
          ))}
        </HRail>
      )}
      {revealed && mode === 'compose' && (
        <View style={styles.row}>
          <Button3D
            label={hiSent ? 'HI SENT' : hiReceived ? 'ADD BACK' : 'SAY HI'}
            accessibilityLabel={hiReceived ? 'Add back' : 'Say hi'}
            size="sm"
            disabled={busy || hiSent}
            onPress={() => void sayHi()}
            style={styles.half}
          />
          {canPlayXox() && <Button3D label="QUICK GAME" accessibilityLabel="Challenge to a quick game" size="sm" tone="ghost" disabled={busy} onPress={() => void play()} style={styles.half} />}
        </View>
      )}
      {mode === 'compose' ? (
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
          <Button3D label="SEND" accessibilityLabel="Send" tone="yellow" size="sm" disabled={busy || blank} onPress={() => void send()} />
        </View>
      ) : (
        <Text style={styles.quiet}>{CLOSED_LINES[mode]}</Text>
      )}
    </View>
  );
}

/**
 * May stand below the component because it is first read when the component renders, after the
 * module has loaded.
 */
const NO_GAME = 'Could not start a game';

/**
 * The input grows with its text up to 120: less 24 of padding, that is room for four full lines of
 * 22.
 */
const styles = StyleSheet.create({
  dock: { gap: 8, paddingHorizontal: 12, paddingTop: 8, backgroundColor: C.ink },
  row: { flexDirection: 'row', gap: 8 },
  half: { flex: 1 },
  opener: { maxWidth: 280, minHeight: 44, justifyContent: 'center', paddingHorizontal: 14, borderRadius: radius.pill, backgroundColor: C.ink3 },
  openerText: { ...typo.caption, fontSize: 14, color: C.white },
  compose: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  input: { flex: 1, minHeight: 48, maxHeight: 120, paddingHorizontal: 14, paddingVertical: 12, borderRadius: 24, fontFamily: F.medium, fontSize: 16, lineHeight: 22, color: C.white, backgroundColor: C.ink3 },
  quiet: { ...typo.caption, paddingVertical: 12, textAlign: 'center', color: 'rgba(255,255,255,0.72)' },
});
