/*
 * Draws the upper part of a thread from top to bottom: the peer, the roast it started from, the
 * messages, a private question and a note on cooling down. It holds no state; what shows follows
 * from the thread passed in, and an answer to the question goes straight to the caller. The card
 * of the first roast and the bubbles are memoised, so a new message need not draw the older ones
 * again.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { quoted } from '@/core/quoted';
import { openRoom } from '@/games/rooms/openRoom';
import { Avatar } from '@/ui/Avatar';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, minTouch, radius, typo } from '@/ui/tokens';
import { MysteryAvatar } from '../radar/MysteryAvatar';
import { canPlayXox } from '../quickGame';
import { peerName, revealHint, type ThreadDetail, type ThreadMessage, type ThreadOrigin, VIBE_OPTIONS } from '../threadRecords';
import { StreakChip } from './StreakChip';

/**
 * A null entry means that no line is drawn at all.
 */
const COOLING_LINES = {
  warm: null,
  cooling: 'This thread cools down tomorrow. No pressure, it just goes quiet.',
  cooled: 'Cooled down. Send a roast to warm it up again.',
};

/** Who the two are to each other, the roast that began it, and what they said. */
export function ThreadTalk({ thread, onVibe }: { thread: ThreadDetail; onVibe: (value: string) => void }) {
  // A thread without a cooling value counts as warm.
  const cooling = COOLING_LINES[thread.cooling ?? 'warm'];
  return (
    <>
      <PeerHead thread={thread} />
      {thread.origin && <Origin origin={thread.origin} />}
      {thread.messages.map((message) => (
        <Bubble key={message.id} message={message} />
      ))}
      {thread.feedback?.ask && <VibeAsk onVibe={onVibe} />}
      {cooling && <Text style={[styles.quiet, styles.centred]}>{cooling}</Text>}
    </>
  );
}

function PeerHead({ thread }: { thread: ThreadDetail }) {
  // The thread's id stands in as the avatar's seed when a revealed peer has no username. A hidden
  // peer is drawn from peer.seed instead, so the username plays no part in that picture.
  const { id, peer, streak } = thread;
  // The streak is passed on as it is: the chip draws nothing below 2, and a missing one counts as
  // 0.
  return (
    <View style={styles.peer}>
      {peer.revealed ? <Avatar seed={peer.username ?? id} url={peer.avatarUrl} size={56} /> : <MysteryAvatar seed={String(peer.seed)} size={56} />}
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {peerName(peer)}
        </Text>
        <Text accessibilityLiveRegion="polite" style={styles.hint}>
          {revealHint(thread)}
        </Text>
        <StreakChip days={streak} />
      </View>
    </View>
  );
}

/**
 * Memoised by the identity of origin, so a patch to the thread that keeps this object does not
 * draw the card again.
 */
const Origin = memo(function Origin({ origin: { kind, prompt, quote, comment, mine } }: { origin: ThreadOrigin }) {
  // Only 'roast' reads as roasted; any other kind reads as laughed at. With kind 'roast' and mine
  // set, the kicker becomes "YOU ROASTED" and the spoken label starts with "You roasted:".
  const did = kind === 'roast' ? 'roasted' : 'laughed at';
  // Grouped as one element, so a screen reader speaks the label instead of stopping at each text.
  return (
    <View accessible accessibilityLabel={`${mine ? 'You' : 'They'} ${did}: ${quote ?? ''}`} style={styles.card}>
      <Text style={styles.kicker}>{`${mine ? 'YOU' : 'THEY'} ${did.toUpperCase()}`}</Text>
      {prompt && <Text style={styles.quiet}>{prompt}</Text>}
      {quote && <Text style={styles.quote}>{quoted(quote)}</Text>}
      {comment && <Text style={styles.comment}>{comment}</Text>}
    </View>
  );
});

/**
 * Memoised by the message object. ThreadDock adds a sent message by spreading the old list, which
 * keeps the earlier objects and spares their bubbles. A message changed in place would therefore
 * not show; it needs a new object.
 */
const Bubble = memo(function Bubble({ message: { mine, body, game } }: { message: ThreadMessage }) {
  // A message with a game becomes a button and its body is not shown. Messages that ThreadDock
  // adds after sending carry game: null and take the plain branch below.
  if (game) {
    // Where XOX cannot be played the challenge still shows but cannot be pressed. A tap opens the
    // room with the code the message carries.
    return (
      <PressScale disabled={!canPlayXox()} accessibilityRole="button" accessibilityLabel="Join the quick game" onPress={() => openRoom('xox', game.code)} style={[styles.bubble, mine && styles.mine]}>
        <Text style={[styles.challenge, mine && styles.onMine]}>XOX challenge</Text>
        <Text style={[styles.join, mine && styles.onMine]}>TAP TO JOIN</Text>
      </PressScale>
    );
  }
  return (
    <View style={[styles.bubble, mine && styles.mine]}>
      <Text style={[styles.said, mine && styles.onMine]}>{body}</Text>
    </View>
  );
});

/**
 * Remembers no answer itself: the card stays until the thread's feedback no longer asks.
 */
function VibeAsk({ onVibe }: { onVibe: (value: string) => void }) {
  return (
    <View style={styles.card}>
      <Text style={styles.kicker}>PRIVATE · THEY NEVER SEE THIS</Text>
      <Text style={styles.quote}>Did you two vibe?</Text>
      <View style={styles.row}>
        {VIBE_OPTIONS.map(({ value, label }) => (
          <PressScale key={value} feedback="tick" accessibilityRole="button" onPress={() => onVibe(value)} style={styles.option}>
            <Text style={styles.optionText}>{label}</Text>
          </PressScale>
        ))}
      </View>
    </View>
  );
}

/**
 * Order matters where styles are combined, since the later one wins. The bubble flattens its lower
 * left corner to 4; mine, applied after it, rounds that corner again and flattens the lower right
 * one. In the same way onMine has to follow the text style whose colour it replaces.
 */
const styles = StyleSheet.create({
  peer: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  words: { flex: 1, minWidth: 0, alignItems: 'flex-start', gap: 2 },
  name: { ...typo.headline, color: C.white },
  hint: { ...typo.captionStrong, color: C.yellow },
  card: { gap: 6, padding: 14, borderRadius: radius.lg, backgroundColor: C.ink2 },
  kicker: { ...typo.overline, color: 'rgba(255,255,255,0.72)' },
  quiet: { ...typo.caption, color: 'rgba(255,255,255,0.72)' },
  centred: { textAlign: 'center' },
  quote: { fontFamily: F.bold, fontSize: 16, lineHeight: 22, color: C.white },
  comment: { ...typo.captionStrong, fontSize: 14, color: C.yellow },
  bubble: { alignSelf: 'flex-start', maxWidth: '82%', paddingHorizontal: 14, paddingVertical: 10, borderRadius: radius.lg, borderBottomLeftRadius: 4, backgroundColor: C.ink3 },
  mine: { alignSelf: 'flex-end', borderBottomLeftRadius: radius.lg, borderBottomRightRadius: 4, backgroundColor: C.green },
  onMine: { color: C.ink },
  said: { fontFamily: F.medium, fontSize: 16, lineHeight: 22, color: C.white },
  challenge: { ...typo.headline, color: C.white },
  join: { ...typo.overline, color: C.white },
  row: { flexDirection: 'row', gap: 8 },
  option: { flex: 1, minHeight: minTouch, paddingHorizontal: 4, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md, backgroundColor: C.ink3 },
  optionText: { ...typo.captionStrong, textAlign: 'center', color: C.white },
});
