/*
 * Draws one past call as a card with three touch targets: the card itself opens the chat, and two
 * buttons call back by voice or video. The call's title, subtitle and tone are worked out by
 * shared helpers from the log entry, then shown twice, as visible text and as one spoken label for
 * the card. The card's touch area lies beneath the content, and the content lets touches through,
 * so the order of the elements matters.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Icon } from '@/art/Icon';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { callSubtitle, callTitle, callTone, unbrokenTime } from '@/chat/messages/callLines';
import { openThread } from '@/chat/openThread';
import { capital } from '@/core/capital';
import type { CallLogEntry } from '@/core/records/conversation';
import { Avatar } from '@/ui/Avatar';
import { fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { useTimeAgo } from '@/ui/useTimeAgo';
import { haptic } from '@/ui/touch/haptic';
import { startCall } from '../startCall';
import { useTones } from '../tones';
import { callPeerName } from './callHistory';

/** A past call; either button calls back. */
export function CallRow({ e }: { e: CallLogEntry }) {
  const styles = useStyles();
  const tones = useTones();
  // Colours the arrow; the name has its own rule below.
  const tone = tones[callTone(e)];
  const name = callPeerName(e);
  const age = useTimeAgo(e.at);
  // "now" can't take "ago" after it, so it gets its own wording.
  const when = age === 'now' ? 'just now' : `${age} ago`;
  // The spoken label uses the whole title. On screen a leading "Outgoing " or "Incoming " is cut
  // off, as the arrow already tells the direction: "Outgoing voice call" would become "Voice
  // call".
  const title = callTitle(e, e.outgoing);
  const subtitle = callSubtitle(e, false, e.at);
  // Turns the name red for incoming calls that didn't come about; one's own calls that nobody took
  // keep the normal colour.
  const unanswered = !e.outgoing && e.outcome !== 'completed';
  // The tap is felt at once, and starting the call is not waited for.
  const call = (video: boolean) => {
    haptic.tap();
    void startCall(e.peer, video);
  };
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        aria-label={[`${name}. ${title}`, subtitle, when].filter(Boolean).join(', ')}
        accessibilityHint="Opens the chat"
        onPress={() => openThread(e.peer)}
        style={StyleSheet.absoluteFill}
      />
      <View {...HIDDEN_ART} style={styles.about}>
        <Avatar seed={e.peer.username} url={e.peer.avatarUrl} size={48} />
        <View style={styles.words}>
          <View style={styles.line}>
            <Text {...fitOne()} style={[styles.name, unanswered && { color: tones.bad.fg }]}>
              {name}
            </Text>
            {e.peer.verified && <VerifiedBadge size={14} />}
          </View>
          <View style={styles.line}>
            <Icon name="arrow-up" size={13} color={tone.fg} style={e.outgoing ? turned.out : turned.in} />
            <Text numberOfLines={2} style={styles.detail}>
              {[capital(title.replace(/^(Outgoing|Incoming) /, '')), unbrokenTime(subtitle)].filter(Boolean).join('\u00A0· ')}
            </Text>
          </View>
          <Text style={styles.detail}>{when}</Text>
        </View>
      </View>
      {[false, true].map((video) => (
        <Pressable
          key={String(video)}
          role="button"
          aria-label={`${video ? 'Video' : 'Voice'} call ${name}`}
          onPress={() => call(video)}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Icon name={video ? 'video' : 'phone'} size={video ? 21 : 20} color={styles.icon.color} />
        </Pressable>
      ))}
    </View>
  );
}

/**
 * The icon points straight up. Turned by 45 degrees it points up and to the right, away from this
 * phone; by 225 degrees down and to the left, towards it.
 */
const turned = StyleSheet.create({
  out: { transform: [{ rotate: '45deg' }] },
  in: { transform: [{ rotate: '225deg' }] },
});

/**
 * `pointerEvents: 'none'` on `about` lets a touch on the avatar or the words reach the area
 * beneath. `minWidth: 0` there and on `words` allows long text to shrink instead of pushing the
 * buttons out. `icon` serves just to hand its colour to the button icons.
 */
const useStyles = makeStyles((c) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: radius.lg,
    borderWidth: 1.5,
    borderColor: c.border,
    backgroundColor: c.surface,
  },
  about: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 12, pointerEvents: 'none' },
  words: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  name: { flexShrink: 1, fontFamily: F.bold, fontSize: 16, color: c.text },
  detail: { ...typo.caption, flexShrink: 1, color: c.textMuted },
  button: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center', backgroundColor: c.surface2 },
  pressed: { opacity: 0.7, transform: [{ scale: 0.95 }] },
  icon: { color: c.text },
}));
