/*
 * Draws one reply: avatar, name line, text, media, and the buttons to answer and like it. It holds
 * no reply state of its own; presses hand the whole reply to the parent's callbacks, and a new
 * like count or status arrives through a new `c`. A long press on the row and the "more" button
 * both end in `onMore`, so the options can be reached without the gesture.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import type { Comment } from '@/core/records/comment';
import { openProfile } from '@/profile/openProfile';
import { Avatar } from '@/ui/Avatar';
import { compact } from '@/ui/format';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { postType, slopFor, typo } from '@/ui/tokens';
import { useTimeAgo } from '@/ui/useTimeAgo';
import { RichText } from '../RichText';
import { ReplyMedia } from './ReplyMedia';

const REPLY_LIKE = '#F91880';
const LONG_PRESS_MS = 350;
/**
 * Used for both the touch slop and the minimum height of the action buttons, so the two cannot
 * drift apart.
 */
const ACTION_HEIGHT = 36;
/** Beside a longer name the handle would be cut to nothing. */
const NAME_WITH_HANDLE = 20;

/**
 * The callbacks take the reply as an argument, so a parent can share one function among its rows
 * instead of making a closure for each.
 */
export interface CommentRowProps {
  c: Comment;
  onLike: (reply: Comment) => void;
  onReply: (reply: Comment) => void;
  onMore: (reply: Comment) => void;
  /** A reply to a reply. */
  small?: boolean;
}

/**
 * memo compares props shallowly. A reply changed in place would not be drawn again, and callbacks
 * created anew on each render of the parent would undo the saving.
 */
export const CommentRow = memo(function CommentRow({ c, onLike, onReply, onMore, small = false }: CommentRowProps) {
  const styles = useStyles();
  const { textMuted, textSubtle } = useColors();
  const { username, display_name, like_count, liked } = c;
  // An empty display name falls back to the username too, which `??` would not do. The handle is
  // shown for a name of up to 20 characters and left out from 21 on.
  const name = display_name || username;
  const age = useTimeAgo(c.created_at);
  // Shared by the avatar and the name, so both lead to the same profile.
  const visit = () => openProfile(username);
  // The outer Pressable is kept out of the tab order because the controls inside it take focus
  // themselves. A reply may consist of media alone, so empty content draws no text. A like count
  // of 0 is not drawn either, but the button's label still reads it out as "Like, 0".
  return (
    <Pressable
      tabIndex={-1}
      delayLongPress={LONG_PRESS_MS}
      accessibilityHint="Long press for options"
      onLongPress={() => {
        haptic.thud();
        onMore(c);
      }}
      style={styles.row}
    >
      <Pressable role="link" aria-label={`Open @${username} profile`} hitSlop={slopFor(small ? 28 : 36)} onPress={visit} style={styles.avatar}>
        <Avatar seed={username} url={c.avatar_url} size={small ? 28 : 36} />
      </Pressable>
      <View style={styles.body}>
        <View style={styles.head}>
          <Text numberOfLines={1} onPress={visit} style={styles.name}>
            {name}
          </Text>
          {c.verified && <VerifiedBadge size={14} />}
          {name.length <= NAME_WITH_HANDLE && (
            <Text numberOfLines={1} style={styles.handle}>
              @{username}
            </Text>
          )}
          <Text numberOfLines={1} style={styles.time}>
            · {age}
          </Text>
          <Pressable
            role="button"
            aria-label={c.mine ? 'Reply options' : 'Report reply'}
            hitSlop={slopFor(18)}
            onPress={() => onMore(c)}
            style={styles.more}
          >
            <Icon name="more" size={18} color={textSubtle} />
          </Pressable>
        </View>
        {c.status === 'held' && <Text style={styles.held}>🛡️ Under review, only you can see this</Text>}
        {c.content !== '' && <RichText text={c.content} entities={c.entities} style={styles.words} />}
        <ReplyMedia media={c.media} />
        <View style={styles.actions}>
          <Pressable
            role="button"
            aria-label={`Reply to @${username}`}
            hitSlop={slopFor(ACTION_HEIGHT)}
            onPress={() => onReply(c)}
            style={styles.action}
          >
            <Icon name="comment" size={17} color={textMuted} />
            <Text style={styles.actionText}>Reply</Text>
          </Pressable>
          <Pressable
            role="button"
            aria-label={`Like, ${like_count}`}
            aria-pressed={liked}
            aria-selected={liked}
            hitSlop={slopFor(ACTION_HEIGHT)}
            onPress={() => onLike(c)}
            style={styles.action}
          >
            <Icon name="heart" size={17} color={liked ? REPLY_LIKE : textMuted} active={liked} />
            {like_count > 0 && <Text style={[styles.actionText, liked && styles.liked]}>{compact(like_count)}</Text>}
          </Pressable>
        </View>
      </View>
    </Pressable>
  );
});

/**
 * When the name line is too narrow, the handle gives way long before the name, and the time does
 * not shrink at all. Shrinking is weighted by width: with name and handle both 100 wide and 18 too
 * many, the handle loses 16 and the name 2. The automatic left margin pushes the "more" button to
 * the far edge.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', gap: 10, paddingTop: 10 },
  avatar: { alignSelf: 'flex-start' },
  body: { flex: 1, minWidth: 0 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 22 },
  name: { ...postType.name, flexShrink: 1, color: c.text },
  handle: { ...postType.meta, flexShrink: 8, color: c.textMuted },
  time: { ...postType.meta, flexShrink: 0, color: c.textMuted },
  more: { marginLeft: 'auto', paddingLeft: 8 },
  held: { ...typo.captionStrong, marginTop: 2, color: c.textMuted },
  words: { ...postType.body, marginTop: 1, color: c.textBody },
  actions: { flexDirection: 'row', gap: 20, marginTop: 2 },
  action: { minHeight: ACTION_HEIGHT, minWidth: 32, flexDirection: 'row', alignItems: 'center', gap: 6 },
  actionText: { ...typo.captionStrong, color: c.textMuted },
  liked: { color: c.accent },
}));
