import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import type { ChatMessage } from '@/chat/messages/chatMessage';
import { useChatPalette } from '@/chat/kit/chatPalettes';
import { ChatPollBubble } from '@/chat/kit/ChatPollBubble';
import { MediaBubble } from '@/chat/kit/MediaBubble';
import { MessageCards } from '@/chat/kit/MessageCards';
import { messageParts } from '@/chat/kit/messageParts';
import { ReactionChips } from '@/chat/kit/ReactionChips';
import { shownSender } from '@/chat/kit/replyText';
import { SwipeToReply } from '@/chat/kit/SwipeToReply';
import { TextBubble } from '@/chat/kit/TextBubble';
import { reactionOf } from '@/chat/messages/useReactions';
import type { PollTally } from '@/core/records/post';
import { openProfile } from '@/profile/openProfile';
import { Avatar } from '@/ui/Avatar';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { MessageFoot } from './MessageFoot';

const HOLD_MS = 320;
const AVATAR = 30;
const HEART = '❤️';
/** One to three, each with its skin tone and what is joined to it. */
const BIG_EMOJI = /^(?:\p{Extended_Pictographic}[\p{Emoji_Modifier}\uFE0F]*(?:\u200D\p{Extended_Pictographic}[\p{Emoji_Modifier}\uFE0F]*)*){1,3}$/u;

const rising = FadeInDown.duration(200);
const fading = FadeIn.duration(200);

export interface BubbleProps {
  m: ChatMessage;
  mine: boolean;
  /** The first of a run of one sender says who it is. */
  showName: boolean;
  /** The last of a run points at them. */
  last: boolean;
  /** It has just been said. */
  animate: boolean;
  /** Lit up: the screen has jumped to it. */
  flash: boolean;
  myId: string;
  channelId: string;
  joined: boolean;
  /** Its members can read it, and no more. */
  archived: boolean;
  onReply: (m: ChatMessage) => void;
  /** Opens what can be done with it. */
  onLongPress: (m: ChatMessage) => void;
  /** Null takes the user's reaction back. */
  onReact: (m: ChatMessage, emoji: string | null) => void;
  onShowReactions: (m: ChatMessage) => void;
  onPoll: (messageId: string, tally: PollTally) => void;
  /** What can be done with a message that didn't go out. */
  onRetry: (m: ChatMessage) => void;
  onDiscard: (m: ChatMessage) => void;
}

/** One message in a group. */
export const Bubble = memo(function Bubble(props: BubbleProps) {
  const styles = useStyles();
  const { m, mine, showName, last, animate, flash, myId, joined, archived, onReply, onLongPress, onReact, onShowReactions } = props;
  const name = shownSender(m.username);
  const settled = !m.delivery;
  const answerable = joined && !archived && settled;
  const react = answerable ? (emoji: string | null) => onReact(m, emoji) : undefined;
  const hold = settled
    ? () => {
        haptic.tap();
        onLongPress(m);
      }
    : undefined;

  const row = (
    <Animated.View
      entering={animate ? (mine ? rising : fading) : undefined}
      style={[styles.row, mine && styles.mineRow, last && styles.last, flash && styles.flash]}
    >
      {!mine && (
        <View style={styles.side}>
          {showName && (
            <Pressable role="link" aria-label={`Open @${name}'s profile`} hitSlop={8} onPress={() => openProfile(m.username)}>
              <Avatar seed={m.username ?? m.sender_id} url={m.avatar_url} size={AVATAR} />
            </Pressable>
          )}
        </View>
      )}
      <View style={[styles.column, mine && styles.trailing]}>
        {showName && !mine && (
          <Pressable aria-hidden tabIndex={-1} hitSlop={6} onPress={() => openProfile(m.username)}>
            <Text numberOfLines={1} style={styles.name}>
              @{name}
            </Text>
          </Pressable>
        )}
        <Pressable
          role="group"
          accessibilityHint={hold && 'Long press to react, reply or copy'}
          delayLongPress={HOLD_MS}
          onLongPress={hold}
          style={[styles.content, mine && styles.trailing, m.delivery === 'failed' && styles.failed]}
        >
          <Content {...props} hold={hold} react={react} />
        </Pressable>
        <ReactionChips
          reactions={m.reactions}
          me={myId}
          mine={mine}
          onToggle={(emoji) => react?.(emoji)}
          onShowAll={() => onShowReactions(m)}
        />
        <MessageFoot {...props} />
      </View>
    </Animated.View>
  );
  return answerable ? <SwipeToReply onReply={() => onReply(m)}>{row}</SwipeToReply> : row;
});

interface ContentProps extends BubbleProps {
  hold?: () => void;
  react?: (emoji: string | null) => void;
}

function Content({ m, mine, last, myId, channelId, joined, archived, onPoll, hold, react }: ContentProps) {
  const styles = useStyles();
  const { mineBg } = useChatPalette();
  const { quote, text, link } = messageParts(m);
  const { poll, channelInvite, product } = m.media_meta ?? {};
  const love = react && (() => {
    if (reactionOf(m, myId) !== HEART) react(HEART);
  });
  const cards = <MessageCards m={m} mine={mine} link={link} chat="ch" onLongPress={hold} />;

  if (poll) {
    return (
      <ChatPollBubble
        channelId={channelId}
        messageId={m.id}
        meta={poll}
        poll={m.poll}
        canVote={joined}
        archived={archived}
        mine={mine}
        pending={m.delivery !== undefined}
        onPoll={onPoll}
      />
    );
  }
  const big = !m.media_url && !quote && !product && BIG_EMOJI.test(text.trim());
  return (
    <>
      <MediaBubble m={m} mine={mine} tint={mineBg} onDoubleTap={love} onLongPress={hold} />
      {channelInvite && cards}
      {big && <Text style={styles.big}>{text.trim()}</Text>}
      {!big && (text !== '' || quote) && <TextBubble tags text={text} quote={quote} mine={mine} last={last} />}
      {!channelInvite && cards}
    </>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingVertical: 2 },
  mineRow: { justifyContent: 'flex-end' },
  last: { paddingBottom: 8 },
  flash: { borderRadius: 14, backgroundColor: 'rgba(255, 200, 0, 0.22)' },
  side: { width: 32, paddingTop: 2 },
  column: { maxWidth: '78%', alignItems: 'flex-start' },
  content: { maxWidth: '100%', alignItems: 'flex-start', gap: 4 },
  trailing: { alignItems: 'flex-end' },
  failed: { opacity: 0.6 },
  name: { marginBottom: 3, marginLeft: 4, fontFamily: F.heavy, fontSize: 13, lineHeight: 17, color: c.textMuted },
  big: { fontSize: 48, lineHeight: 58 },
}));
