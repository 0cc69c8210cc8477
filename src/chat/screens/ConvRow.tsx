/*
 * Draws one conversation of the inbox: who it is with, how long ago something was said, what it
 * was and how much is unread. The conversation comes in as a prop, while typing, unsent messages
 * and the colours are read through hooks inside. `ConvRow` lays out the row and decides between
 * the "Not sent yet" notice and `Preview`, which in turn chooses between typing, a call line and
 * plain text. A tap opens the thread, a tap on the avatar opens the profile, and a long press is
 * handed to the owner.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CallIcon } from '@/art/CallIcon';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { prefetchThread } from '@/core/chat/threadCache';
import type { Conversation } from '@/core/records/conversation';
import { openProfile } from '@/profile/openProfile';
import { Avatar } from '@/ui/Avatar';
import { dense } from '@/ui/fitText';
import { badgeText } from '@/ui/format';
import { makeStyles, useColors } from '@/ui/theme';
import { F, postType, radius } from '@/ui/tokens';
import { useTimeAgo } from '@/ui/useTimeAgo';
import { callHeadline, callOfPreview, callTone } from '../messages/callLines';
import { useChatPalette } from '../kit/chatPalettes';
import { usePeerTyping } from '../inbox/inboxStore';
import { openThread } from '../openThread';
import { dmOutbox } from './outbox';
import { spokenConversation } from './spokenConversation';

/**
 * Shorter than React Native's own 500 ms, so the long press answers sooner; a tap held beyond this
 * no longer opens the chat.
 */
const LONG_PRESS_MS = 350;

interface ConvRowProps {
  c: Conversation;
  /**
   * Gets the conversation back, so the owner can pass one stable function to its rows. A new
   * function on each render would defeat the `memo` below.
   */
  onLongPress: (c: Conversation) => void;
}

/** A friend, and what was said last. */
export const ConvRow = memo(function ConvRow({ c, onLongPress }: ConvRowProps) {
  // `memo` compares `c` by identity, so a changed conversation must arrive as a new object; one
  // mutated in place would not redraw the row.
  const styles = useStyles();
  const { sendBg, sendInk } = useChatPalette();
  const { peer, last, unread } = c;
  // A conversation without messages passes an empty time, and an empty `age` leaves its label out
  // below.
  const age = useTimeAgo(last?.at ?? '');
  const waiting = unread > 0;
  // While this is true the notice is drawn instead of `Preview`, so it also outranks "typing…".
  const stuck = dmOutbox.useStuck(peer.id);
  // The row-wide Pressable comes first and fills the row; the avatar is its sibling, drawn over
  // it, and so keeps its own tap. The words let touches through with `pointerEvents: 'none'`, or
  // they would block the Pressable beneath them. Prefetching starts when the finger goes down,
  // which gives the thread a head start on `openThread`.
  return (
    <View style={[styles.row, waiting && styles.waiting]}>
      <Pressable
        role="button"
        aria-label={spokenConversation(c, age, stuck)}
        accessibilityHint={`Opens the chat. Long press to mark as ${waiting ? 'read' : 'unread'}.`}
        delayLongPress={LONG_PRESS_MS}
        onPressIn={() => prefetchThread(peer.id)}
        onPress={() => openThread(peer)}
        onLongPress={() => onLongPress(c)}
        style={({ pressed }) => [StyleSheet.absoluteFill, pressed && styles.pressed]}
      />
      <Pressable role="link" aria-label={`Open @${peer.username}'s profile`} hitSlop={4} onPress={() => openProfile(peer.username)}>
        <Avatar seed={peer.username} url={peer.avatarUrl} size={50} />
        {waiting && <View style={styles.dot} />}
      </Pressable>
      <View {...HIDDEN_ART} style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[styles.name, waiting && styles.nameWaiting]}>
            @{peer.username}
          </Text>
          {peer.verified && <VerifiedBadge size={15} />}
          <View style={styles.gap} />
          {age !== '' && (
            <Text {...dense} style={[styles.age, waiting && styles.ageWaiting]}>
              {age}
            </Text>
          )}
        </View>
        <View style={styles.line}>
          {stuck ? <Text style={[styles.preview, styles.missed]}>Not sent yet</Text> : <Preview c={c} />}
          {waiting && (
            <View style={[styles.pill, { backgroundColor: sendBg }]}>
              <Text {...dense} style={[styles.count, { color: sendInk }]}>
                {badgeText(unread)}
              </Text>
            </View>
          )}
        </View>
      </View>
    </View>
  );
});

function Preview({ c: { peer, last, unread } }: { c: Conversation }) {
  const styles = useStyles();
  const { danger, textMuted } = useColors();
  const typing = usePeerTyping(peer.id);
  const style = [styles.preview, unread > 0 && styles.previewWaiting];
  // Typing wins over whatever was said last. This return must stay below the hooks above, which
  // have to run on each render.
  if (typing) return <Text style={[styles.preview, styles.typing]}>typing…</Text>;

  const call = callOfPreview(last?.preview);
  // Plain text and the empty chat share this branch. Past it `last` is known to exist, which the
  // call line needs for `last.mine`.
  if (!last || !call) {
    // `??` replaces just a missing preview with the invitation; an empty string would be shown as
    // it is.
    return (
      <Text numberOfLines={1} style={style}>
        {last?.preview ?? 'Say something nice (or a meme)'}
      </Text>
    );
  }
  // A bad call turns the icon red for both sides, but the words turn red just when the other
  // person called. With `last.mine` true, the icon is red and the text keeps its usual colour.
  const bad = callTone(call) === 'bad';
  return (
    <>
      <CallIcon name={call.video ? 'video' : 'phone'} size={15} color={bad ? danger : textMuted} />
      <Text numberOfLines={1} style={[style, bad && !last.mine && styles.missed]}>
        {callHeadline(call, last.mine)}
      </Text>
    </>
  );
}

/**
 * The row carries its 1.5 border even when transparent, so turning `waiting` on changes colours
 * without moving the content. The dot's border has the same `surface` colour as a waiting row,
 * which makes it look cut out of the avatar.
 */
const useStyles = makeStyles((c) => ({
  row: {
    minHeight: 74,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 12,
    marginVertical: 3,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderWidth: 1.5,
    borderColor: 'transparent',
    borderRadius: radius.lg,
    overflow: 'hidden',
  },
  waiting: { borderColor: c.border, backgroundColor: c.surface },
  pressed: { backgroundColor: c.pressed },
  dot: { position: 'absolute', top: 0, right: 0, width: 14, height: 14, borderRadius: 7, borderWidth: 2.5, borderColor: c.surface, backgroundColor: c.accent },
  words: { flex: 1, minWidth: 0, gap: 2, pointerEvents: 'none' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  name: { ...postType.name, flexShrink: 1, color: c.text },
  nameWaiting: { fontFamily: F.black },
  gap: { flex: 1, minWidth: 4 },
  age: { ...postType.meta, color: c.textMuted },
  ageWaiting: { fontFamily: F.heavy, color: c.success },
  preview: { flex: 1, fontFamily: F.medium, fontSize: 14.5, lineHeight: 20, color: c.textMuted },
  previewWaiting: { fontFamily: F.bold, color: c.text },
  typing: { fontFamily: F.bold, color: c.success },
  missed: { color: c.danger },
  pill: { minWidth: 22, height: 22, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6, borderRadius: 11 },
  count: { fontFamily: F.black, fontSize: 12, lineHeight: 16 },
}));
