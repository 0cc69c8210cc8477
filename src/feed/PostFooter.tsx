/*
 * Draws the row of actions under a post: like, reply, reroast, send and save. The states and
 * counts come from the post passed in, and nothing is kept here, so a press shows once the caller
 * passes a changed post. Liking, sending and saving go by the post's id, while the reroast sheet
 * gets the whole post.
 */
import type { Href } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { cardTapTarget, whosePost } from '@/core/posts/postCardRules';
import type { Post } from '@/core/records/post';
import { useMeLite } from '@/core/session/SessionProvider';
import { pushOnce } from '@/nav/pushOnce';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { CountFlip } from './CountFlip';
import { LikeButton } from './reactions/LikeButton';
import { togglePrivate } from './reactions/reactionActions';
import { openReroastSheet } from './reroast';
import { ownTouches } from './usePostTap';

/**
 * Only 1 takes the singular, so none reads "0 replies".
 */
const replies = (count: number) => `${count} ${count === 1 ? 'reply' : 'replies'}`;

interface PostFooterProps {
  post: Post;
  detail: boolean;
  /** On the post's own screen, where the others open it. */
  onReply?: () => void;
}

/** What one can do with a post. */
export function PostFooter({ post, detail, onReply }: PostFooterProps) {
  const styles = useStyles();
  const { accent, primarySoft, onPrimarySoft, textMuted } = useColors();
  const me = useMeLite();
  // Here `mine` is the list of the user's own marks on the post, such as 'save'. It doesn't say
  // whether the post is theirs.
  const { id, comment_count, reroast_count, reroasted, mine } = post;
  const saved = mine.includes('save');
  const whose = whosePost(post);
  // The same rule as for a tap on the card. With a target the comment button opens the post;
  // without one it calls `onReply`, and if that is missing too the button is disabled. Its label
  // changes with it.
  const target = cardTapTarget(post, 'body', detail);
  // The row lies inside the card's tap area, so it takes `ownTouches` from the module of that tap.
  return (
    <View {...ownTouches} style={[styles.row, detail && styles.framed]}>
      <View style={styles.column}>
        <LikeButton postId={id} fallback={post} />
      </View>
      <Action
        icon="comment"
        label={target ? `${replies(comment_count)} to ${whose}. Opens the post` : `Reply to ${whose}. ${comment_count} so far`}
        onPress={target ? () => pushOnce(target as Href) : onReply}
      >
        <CountFlip n={comment_count} zeroBlank resetKey={id} />
      </Action>
      <Action
        icon="reroast"
        color={reroasted ? onPrimarySoft : textMuted}
        fill={reroasted ? primarySoft : undefined}
        label={`${reroasted ? 'Reroasted' : 'Reroast'} ${whose}. ${reroast_count} so far`}
        onPress={() => openReroastSheet(post, me?.id)}
      >
        <CountFlip n={reroast_count} color={reroasted ? onPrimarySoft : undefined} zeroBlank resetKey={id} />
      </Action>
      <Action icon="send" label={`Send ${whose} to friends`} feedback="tap" onPress={() => void togglePrivate(id, 'share', true, true)} />
      <Action
        icon="bookmark"
        active={saved}
        color={saved ? accent : textMuted}
        last
        label={`${saved ? 'Saved' : 'Save'} ${whose}`}
        onPress={() => void togglePrivate(id, 'save')}
      />
    </View>
  );
}

/**
 * What differs from one button to the next; sizes and touch area are the same for all of them.
 */
interface ActionProps {
  icon: IconName;
  label: string;
  color?: string;
  /**
   * Colour of the disc behind the icon; without it there is no disc to see.
   */
  fill?: string;
  active?: boolean;
  feedback?: 'none' | 'tap';
  /**
   * Keeps its own width instead of sharing the row, which puts it at the right end.
   */
  last?: boolean;
  /**
   * Leaving it out disables the button.
   */
  onPress?: () => void;
  children?: ReactNode;
}

/**
 * An icon with an optional count beside it. The label replaces the count for a screen reader, so
 * callers put the number into the label. The touch area reaches past the drawn one: 40 high with 4
 * above and below makes 48.
 */
function Action({ icon, label, color, fill, active = false, feedback = 'none', last = false, onPress, children }: ActionProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  return (
    <PressScale
      scaleTo={0.9}
      feedback={feedback}
      disabled={!onPress}
      aria-label={label}
      aria-selected={active}
      hitSlop={{ top: 4, bottom: 4, left: 6, right: 6 }}
      onPress={onPress}
      style={[styles.action, !last && styles.column]}
    >
      <View style={[styles.disc, fill !== undefined && { backgroundColor: fill }]}>
        <Icon name={icon} size={21} color={color ?? textMuted} active={active} />
      </View>
      {children}
    </PressScale>
  );
}

/**
 * Four columns share the width equally and the last button keeps its 40. There the icon ends 10.5
 * before the right edge (4 of padding, 30 of disc with 4.5 around the icon, 2 left over), and the
 * margin of -10 brings it almost in line with the content above. `framed` sets the side margins
 * back to 0, so its lines are as wide as that content.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginLeft: -6, marginRight: -10 },
  framed: { marginTop: 8, marginLeft: 0, marginRight: 0, borderTopWidth: 1, borderBottomWidth: 1, borderColor: c.divider },
  // Icons stand under each other from post to post, whatever the counts.
  column: { flex: 1, flexDirection: 'row' },
  action: { minWidth: 40, minHeight: 40, paddingHorizontal: 4, flexDirection: 'row', alignItems: 'center', gap: 4 },
  disc: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
}));
