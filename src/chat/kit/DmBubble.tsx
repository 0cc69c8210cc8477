/*
 * Draws one message of a two-person chat. A system message becomes a bare line; any other goes to
 * `Bubble`, which stacks the content, the reaction chips and a last line with either the retry
 * button or the time, ticks and countdown. `Bubble` decides what may be done with the message and
 * passes that on as `hold` and `react`; `Content` hands them to the photo, text and card parts. A
 * missing callback switches its gesture off.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F, slopFor } from '@/ui/tokens';
import type { ChatMessage } from '../messages/chatMessage';
import { callClock } from '../messages/callLines';
import { DM_DELETED_TEXT, DM_STATUS_LABEL, type DmStatus, sameId } from '../messages/dmRules';
import { DisappearingBadge } from './DisappearingBadge';
import { MediaBubble } from './MediaBubble';
import { MessageCards } from './MessageCards';
import { messageParts } from './messageParts';
import { ReactionChips } from './ReactionChips';
import { SwipeToReply } from './SwipeToReply';
import { SystemLine } from './SystemLine';
import { TextBubble } from './TextBubble';
import { Ticks } from './Ticks';

/**
 * How long a finger has to rest on the bubble before `hold` runs.
 */
const HOLD_MS = 320;
const HEART = '❤️';

interface DmBubbleProps {
  m: ChatMessage;
  mine: boolean;
  /** The user's id. */
  me: string;
  status: DmStatus;
  /** The last of a run of one sender. */
  bottom?: boolean;
  /** What is being searched for. */
  q?: string;
  /** Lit up: the screen has jumped to it. */
  flash?: boolean;
  /** Opens what can be done with it. */
  onLongPress?: (m: ChatMessage) => void;
  /** These two are missing where nothing can be sent. */
  onReply?: (m: ChatMessage) => void;
  onReact?: (m: ChatMessage, emoji: string | null) => void;
  /** Sends a failed message again. */
  onRetry?: (m: ChatMessage) => void;
}

/** One message between two people. */
export const DmBubble = memo(function DmBubble(props: DmBubbleProps) {
  // Just the text is passed on, so a system message has no gestures, chips or status even if it
  // carries reactions.
  return props.m.media_meta?.system ? <SystemLine text={props.m.content} /> : <Bubble {...props} />;
});

function Bubble({ m, mine, me, status, bottom = true, q, flash = false, onLongPress, onReply, onReact, onRetry }: DmBubbleProps) {
  const styles = useStyles();
  // Any `delivery` value, such as `failed`, and any deletion date make a message unsettled: it
  // takes no reaction and no swipe to reply. `hold` doesn't depend on this, so a long press still
  // works there.
  const settled = !m.delivery && !m.deleted_at;
  // Undefined and not an empty function, because `Content` leaves the double tap off when it is
  // missing.
  const react = settled && onReact ? (emoji: string | null) => onReact(m, emoji) : undefined;
  // Set on the bubble and also handed down to the media and cards: a pressable inside another one
  // takes the touch for itself, and the outer long press would not fire.
  const hold = onLongPress && (() => {
    haptic.tap();
    onLongPress(m);
  });

  // The time line shows for the last message of a run, or for one with an expiry or a `delivery`.
  // Of three settled messages in a run without expiry, just the third has it. A failed status puts
  // the retry button there instead, whatever the other conditions say.
  const row = (
    <View style={[styles.row, mine && styles.trailing, bottom && styles.last, flash && styles.flash]}>
      <Pressable
        role="group"
        accessibilityHint={hold && 'Long press to react, reply or copy'}
        delayLongPress={HOLD_MS}
        onLongPress={hold}
        style={[styles.column, mine && styles.trailing, status === 'failed' && styles.failedBubble]}
      >
        {m.deleted_at ? (
          <Text style={styles.deleted}>{DM_DELETED_TEXT}</Text>
        ) : (
          <Content m={m} mine={mine} me={me} last={bottom} q={q} hold={hold} react={react} />
        )}
      </Pressable>
      {!!m.reactions?.length && <ReactionChips reactions={m.reactions} me={me} mine={mine} onToggle={react ?? nothing} />}
      {status === 'failed' ? (
        <Pressable role="button" hitSlop={slopFor(18)} disabled={!onRetry} onPress={() => onRetry?.(m)}>
          <Text style={styles.failed}>{DM_STATUS_LABEL.failed}. Tap to try again</Text>
        </Pressable>
      ) : (
        (bottom || m.expires_at || m.delivery) && (
          <View style={styles.meta}>
            <Text aria-label={mine ? `${callClock(m.created_at)}, ${DM_STATUS_LABEL[status]}` : undefined} style={styles.time}>
              {callClock(m.created_at)}
            </Text>
            {mine && <Ticks status={status} />}
            {m.expires_at && <DisappearingBadge expiresAt={m.expires_at} mode={m.disappear_mode} />}
          </View>
        )
      )}
    </View>
  );
  // The whole row slides, chips and time included. Without `onReply`, or while unsettled, the row
  // is returned bare.
  return settled && onReply ? <SwipeToReply onReply={() => onReply(m)}>{row}</SwipeToReply> : row;
}

interface ContentProps extends Pick<DmBubbleProps, 'm' | 'mine' | 'me' | 'q'> {
  last: boolean;
  hold?: () => void;
  /**
   * Missing where the message can't be reacted to.
   */
  react?: (emoji: string | null) => void;
}

function Content({ m, mine, me, last, q, hold, react }: ContentProps) {
  const { quote, text, link } = messageParts(m);
  // Undefined when the message has no reactions, which below counts as not loved.
  const loved = m.reactions?.some(({ userId, emoji }) => sameId(userId, me) && emoji === HEART);
  // Adds a heart and never removes one. With the user's ❤️ in the list a double tap sends nothing;
  // with their 🔥 there it sends ❤️.
  const love = react && (() => {
    if (!loved) react(HEART);
  });
  return (
    <>
      <MediaBubble m={m} mine={mine} onDoubleTap={love} onLongPress={hold} />
      {(text !== '' || quote) && <TextBubble text={text} quote={quote} mine={mine} q={q} last={last} />}
      <MessageCards m={m} mine={mine} link={link} onLongPress={hold} />
    </>
  );
}

/**
 * Goes to the chips when `react` is missing: reactions already given stay visible, but pressing
 * them changes nothing.
 */
const nothing = () => {};

/**
 * `trailing` is used twice for own messages, on the row and on the column in it, so that both the
 * bubble and its parts line up at the end side.
 */
const useStyles = makeStyles((c) => ({
  row: { alignItems: 'flex-start', paddingHorizontal: 12, paddingVertical: 2 },
  trailing: { alignItems: 'flex-end' },
  last: { paddingBottom: 9 },
  flash: { borderRadius: 14, backgroundColor: 'rgba(255, 200, 0, 0.22)' },
  column: { maxWidth: '78%', alignItems: 'flex-start', gap: 4 },
  deleted: {
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: 20,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: c.border,
    fontFamily: F.semi,
    fontSize: 14.5,
    fontStyle: 'italic',
    color: c.textMuted,
  },
  meta: { flexDirection: 'row', alignItems: 'center', gap: 3, marginTop: 2, paddingHorizontal: 4 },
  time: { fontFamily: F.bold, fontSize: 10.5, lineHeight: 15, color: c.textMuted },
  failedBubble: { opacity: 0.6 },
  failed: { marginTop: 3, paddingHorizontal: 4, fontFamily: F.heavy, fontSize: 11.5, lineHeight: 16, color: c.danger },
}));
