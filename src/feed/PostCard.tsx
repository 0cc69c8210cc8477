/*
 * Draws a post as a card, both in lists and on its own screen. A gate decides first whether the
 * post is shown, left out or replaced by a control row. A shown post follows the live copy for its
 * id, and the header, words, attachments and footer all draw from that copy, so they change
 * together. The object the list loaded is still needed for the reroast line and for handing an
 * edit back.
 */
import type { Href } from 'expo-router';
import { lazy, memo, Suspense, use } from 'react';
import { Text, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { canEditPost, inRowOf } from '@/compose/edit/editRules';
import { openPostEdit } from '@/compose/edit/postEdits';
import { firstLink } from '@/core/posts/links';
import { useLivePost } from '@/core/posts/livePosts';
import { cardTapTarget, postBadgeRow } from '@/core/posts/postCardRules';
import { reactionTotal } from '@/core/posts/reactionRules';
import { topicFor } from '@/core/posts/roastTopics';
import { type Post, sameUser } from '@/core/records/post';
import { useMeLite } from '@/core/session/SessionProvider';
import { stampLine } from '@/media/mediaLabels';
import { preparePost } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { SafePart } from '@/ui/SafePart';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles, useColors } from '@/ui/theme';
import { feedTokens, typo } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { BuzzLine } from './BuzzLine';
import { FeedControlRow } from './controls/FeedControlRow';
import type { ControlKind } from './controls/feedControlRules';
import { PostAttachments } from './PostAttachments';
import { PostFooter } from './PostFooter';
import { openPostMenu } from './postMenu';
import { PostHeader } from './PostHeader';
import { PostWords } from './PostWords';
import { ReactionSummary } from './reactions/ReactionSummary';
import { textWithoutCardLink } from './textWithoutCardLink';
import { TopicTags } from './topics/TopicTags';
import { topicText } from './topics/topicText';
import { PostSurfaceContext, usePostGate } from './controls/usePostGate';
import { usePostTap } from './usePostTap';

/**
 * The sheet's code is loaded when it is first drawn. `lazy` wants a default export, so the named
 * one is wrapped.
 */
const ReactorsSheet = lazy(async () => ({ default: (await import('./reactions/ReactorsSheet')).ReactorsSheet }));

export { communityLabel } from './communityLabel';
export { sharePost } from './share/sharePost';

interface PostCardProps {
  /** As its list loaded it; what is shown is the live copy. */
  post: Post;
  /** The card itself changed the post: lists put the copy in its place. */
  onChange?: (post: Post) => void;
  /** The main post of the post screen. */
  detail?: boolean;
  /** Where its replies are written, when that is on the same screen. */
  onReply?: () => void;
}

/** A post in every list of the app, and on its own screen. */
export const PostCard = memo(function PostCard(props: PostCardProps) {
  // Gives 'gone', 'show' or 'placeholder:' followed by the kind of control row.
  const gate = usePostGate(props.post);
  if (gate === 'gone') return null;
  if (gate === 'show') {
    // On its own screen there is nothing else to save.
    if (props.detail) return <ShownPost {...props} />;
    return (
      <SafePart source="post-card" of={props.post}>
        <ShownPost {...props} />
      </SafePart>
    );
  }
  // Only the placeholder form is left here, and cutting its prefix leaves the kind. The cast hides
  // any mismatch from the type checker, so a new gate value needs its own branch above.
  return <FeedControlRow kind={gate.slice('placeholder:'.length) as ControlKind} post={props.post} />;
});

/**
 * A component of its own, so that its hooks, the live post among them, run only while the gate
 * shows the post.
 */
function ShownPost({ post: loaded, onChange, detail = false, onReply }: PostCardProps) {
  const styles = useStyles();
  const me = useMeLite();
  // Use `live` for what is drawn. `loaded` can be older, but it is the list's own entry.
  const live = useLivePost(loaded.id, loaded);
  // Tied to the post's id, as is all that the sheet shows.
  const [reactorsOpen, setReactorsOpen] = useKeyedState(loaded.id, false);

  // May be empty, and then neither the touch nor the tap does anything.
  const target = cardTapTarget(live, 'body', detail);
  // Preparing begins when the finger lands, ahead of the tap that opens the screen. It can
  // therefore run for a touch that turns into a scroll and opens nothing.
  const { gesture, dimmed, touches } = usePostTap({
    onDown: () => {
      if (target) preparePost(live.id);
    },
    onTap: () => {
      if (target) pushOnce(target as Href);
    },
    dims: !detail,
  });

  const surface = use(PostSurfaceContext);
  // Built anew at each render, so the menu gets the live post and the rights of the user as they
  // are at that moment.
  const openMenu = () =>
    openPostMenu({
      post: live,
      detail,
      surface,
      mine: sameUser(live.user_id, me?.id),
      canEdit: canEditPost(live, me?.id),
      // The list's own entry goes in with the edit, so that what `onChange` receives fits the row
      // it came from. Without an `onChange` the edit isn't reported to anyone here.
      onEdit: () => openPostEdit({ post: live, onChange: (edited) => onChange?.(inRowOf(loaded, edited)) }),
    });

  // For the card, a link in the words comes before the preview's own address. Without a preview
  // `link` is empty and no card is drawn.
  const { id, content, link_preview, tags, reactions } = live;
  // Its author can take the preview away, and then nobody sees a card.
  const link = link_preview && (firstLink(content) ?? link_preview.url);
  const text = textWithoutCardLink(content ?? '', link);
  // May be missing. The comparison below is then with undefined, which no topic equals, so all
  // tags stay.
  const buzz = postBadgeRow(live)?.buzz;
  // Its page says the same in the next line.
  const topics = tags.filter((slug) => topicText(topicFor(slug)?.label ?? '').toLowerCase() !== buzz?.name.toLowerCase());
  // The separator and the sheet lie outside the gesture area, so touching them is no tap on the
  // card. The sheet is mounted only while open, and until its code has loaded nothing is shown in
  // its place. It starts with the counts known here, with their total added as `all`.
  return (
    <View style={styles.card}>
      <GestureDetector gesture={gesture}>
        <Animated.View style={[styles.inner, dimmed]} {...touches}>
          {loaded.reroast_by && <ReroastLine username={loaded.reroast_by.username} />}
          <PostHeader post={live} onMenu={openMenu} />
          {text !== '' && <PostWords post={live} text={text} whole={detail} />}
          {topics.length > 0 && <TopicTags tags={topics} />}
          {buzz && <BuzzLine badge={buzz} />}
          <PostAttachments post={live} link={link} />
          {detail && <Text style={styles.stamp}>{stampLine(live.created_at)}</Text>}
          <View style={styles.foot}>
            <ReactionSummary post={live} meName={me?.username} onPress={() => setReactorsOpen(true)} />
            <PostFooter post={live} detail={detail} onReply={onReply} />
          </View>
        </Animated.View>
      </GestureDetector>
      {!detail && <View style={styles.separator} />}
      {reactorsOpen && (
        <Suspense fallback={null}>
          <ReactorsSheet
            postId={id}
            fallbackCounts={{ ...reactions, all: reactionTotal(reactions) }}
            onClose={() => setReactorsOpen(false)}
          />
        </Suspense>
      )}
    </View>
  );
}

/**
 * Gets its name from the list's entry and not from the live post: the same post can stand in one
 * list because of a reroast and in another without one.
 */
function ReroastLine({ username }: { username: string }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  return (
    <View style={styles.reroast}>
      <Icon name="reroast" size={15} color={textMuted} />
      <Text numberOfLines={1} style={styles.reroastText}>
        @{username} reroasted
      </Text>
    </View>
  );
}

/** Stands in for a post that is still loading. */
export function PostSkeleton() {
  // Uses the card's own paddings, separator and avatar size, so that little moves when the real
  // post takes its place. It is hidden from screen readers on both platforms, as it has nothing to
  // read.
  const styles = useStyles();
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.card}>
      <View style={styles.inner}>
        <View style={styles.row}>
          <Skeleton w={feedTokens.avatar} h={feedTokens.avatar} r={feedTokens.avatar / 2} />
          <Skeleton h={14} w="48%" r={7} />
        </View>
        <View>
          <Skeleton h={16} r={8} style={styles.firstLine} />
          <Skeleton h={16} w="72%" r={8} style={styles.secondLine} />
          <View style={styles.pills}>
            {[44, 44, 44, 28].map((width, i) => (
              <Skeleton key={i} h={24} w={width} r={12} />
            ))}
          </View>
        </View>
      </View>
      <View style={styles.separator} />
    </View>
  );
}

/**
 * The `gap` of `inner` sets the distance between the parts of a card. A part that isn't drawn
 * leaves no space, so the parts need no margins for it.
 */
const useStyles = makeStyles((c) => ({
  card: { backgroundColor: c.surface },
  inner: { paddingHorizontal: feedTokens.padX, paddingTop: feedTokens.padY, paddingBottom: 4, gap: feedTokens.gap },
  foot: { gap: 2 },
  stamp: { ...typo.caption, color: c.textMuted },
  separator: { height: feedTokens.sep, backgroundColor: c.separatorBand },
  reroast: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  reroastText: { ...typo.captionStrong, flexShrink: 1, color: c.textMuted },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  firstLine: { marginTop: 2 },
  secondLine: { marginTop: 6 },
  pills: { flexDirection: 'row', gap: 20, marginTop: 12, marginBottom: 6 },
}));
