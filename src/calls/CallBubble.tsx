/*
 * Draws a finished call as a chat bubble, on the right if the user called and on the left if not.
 * The words and the tone come from the rules for call lines; the bubble adds icons and layout.
 * With `onCall`, its body and the round button beside it both call back; without it, the body is
 * announced as text and the button is left out.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { type CallLine, callHeadline, callSubtitle, callTone, unbrokenTime } from '@/chat/messages/callLines';
import { fitOne } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { postType, radius, slopFor, typo } from '@/ui/tokens';
import { useTones } from './tones';

interface CallBubbleProps {
  line: CallLine;
  /** The user called. */
  mine: boolean;
  /** When the message was written. */
  at: string;
  /**
   * Not drawn in the bubble: it is only spoken, in the hint and in the label of the round button.
   */
  peerName: string;
  /** Calls the other person back; missing while that can't be done. */
  onCall?: (video: boolean) => void;
}

/** A finished call, in the chat of the two. */
export function CallBubble({ line, mine, at, peerName, onCall }: CallBubbleProps) {
  const styles = useStyles();
  const tone = useTones()[callTone(line)];
  const icon = line.video ? 'video' : 'phone';
  const headline = callHeadline(line, mine);
  const subtitle = callSubtitle(line, mine, at);
  const back = `@${peerName} back (${line.video ? 'video' : 'voice'})`;
  // Stays undefined without `onCall`, and this one value then settles the role, the hint, the
  // disabled state and whether the button is there. The new call is of the old one's kind: video
  // is answered with video.
  const call = onCall && (() => {
    haptic.tap();
    onCall(line.video);
  });
  return (
    <View style={[styles.row, mine && styles.trailing]}>
      <View style={styles.card}>
        <Pressable
          accessibilityRole={call ? 'button' : 'text'}
          aria-label={`${headline}, ${subtitle}`}
          accessibilityHint={call && `Calls ${back}`}
          disabled={!call}
          onPress={call}
          style={({ pressed }) => [styles.body, pressed && styles.pressed]}
        >
          <View style={[styles.badge, { backgroundColor: tone.soft }]}>
            <Icon name={icon} size={16} color={tone.fg} />
          </View>
          <View style={styles.words}>
            <Text {...fitOne()} style={styles.headline}>
              {headline}
            </Text>
            <View style={styles.line}>
              <Icon name="arrow-up" size={12} color={tone.fg} style={mine ? turned.out : turned.in} />
              <Text style={styles.subtitle}>{unbrokenTime(subtitle)}</Text>
            </View>
          </View>
        </Pressable>
        {call && (
          <Pressable
            role="button"
            aria-label={`Call ${back}`}
            hitSlop={slopFor(36)}
            onPress={call}
            style={({ pressed }) => [styles.back, { backgroundColor: tone.soft }, pressed && styles.pressed]}
          >
            <Icon name={icon} size={15} color={tone.fg} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

/**
 * One upward arrow serves both ways: turned by 45° it points up and to the right, for a call made;
 * by 225° down and to the left, for one received.
 */
const turned = StyleSheet.create({
  out: { transform: [{ rotate: '45deg' }] },
  in: { transform: [{ rotate: '225deg' }] },
});

/**
 * The body and its words may shrink, so a long headline gives way within the card's 78% and the
 * round button keeps its 36.
 */
const useStyles = makeStyles((c) => ({
  row: { alignItems: 'flex-start', paddingHorizontal: 12, paddingVertical: 5 },
  trailing: { alignItems: 'flex-end' },
  card: {
    maxWidth: '78%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 10,
    borderRadius: radius.lg,
    borderWidth: 1.5,
    borderColor: c.border,
    backgroundColor: c.surface,
  },
  body: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  badge: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  words: { flexShrink: 1 },
  headline: { ...postType.name, fontSize: 15, color: c.text },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  subtitle: { ...typo.caption, flexShrink: 1, color: c.textMuted },
  back: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
}));
