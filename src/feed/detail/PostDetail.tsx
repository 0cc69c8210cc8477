/*
 * Shows one post with its replies, a few related posts and a dock for writing an answer, and keeps
 * them current while the screen is open. The post is loaded through the cache and then read from
 * the live post store, while the replies come from useReplies. Both are polled, and a gap between
 * the post's count and the replies in hand asks for the replies again. Sorted replies and related
 * posts become the rows of one recycling list. A reply that is sent or deleted changes the thread
 * first and the post's count right after, so the two agree.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { Mascot, rasaForError } from '@/art/mascot/Mascot';
import type { ReplyComposerHandle } from '@/compose/reply/ReplyComposer';
import { invalidate, prefetch } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { getPost, updatePost, useLivePost } from '@/core/posts/livePosts';
import type { Comment } from '@/core/records/comment';
import type { Post } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { postKey } from '@/core/session/warmUp';
import { sortReplies } from '@/media/postOrder';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { Empty } from '@/ui/Empty';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { KeyboardAvoid } from '@/ui/keyboard';
import { RecyclingList } from '@/ui/RecyclingList';
import { RefreshControl } from '@/ui/RefreshControl';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles, useColors } from '@/ui/theme';
import { feedTokens, postType, radius } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { usePoll } from '@/ui/usePoll';
import { setGone, useFeedControls } from '../controls/feedControls';
import { PostSkeleton } from '../PostCard';
import { type DetailRow, detailRows, rowKey } from './detailRows';
import { MainPost } from './MainPost';
import { MoreHeading } from './MoreHeading';
import { RelatedRow } from './RelatedRow';
import { RepliesHeading, type ReplyOrder } from './RepliesHeading';
import { ReplyDock } from './ReplyDock';
import { openReplyMenu } from './replyMenu';
import { publishedIn } from './replyRules';
import { ReplyThread } from './ReplyThread';
import { useRelatedPosts } from './useRelatedPosts';
import { useReplies } from './useReplies';
import { useReplyDraft } from './useReplyDraft';

/** How much of what lies above a new reply stays in view. */
const ABOVE_REPLY = 52;

/** Somebody who has just posted waits here for what their friends say. */
const POLL_MS = 5000;

/** The tap itself has just asked. A list that fetched the post ahead did so before the latest replies. */
const TAP_MS = 1000;

/** One that somebody reads may be deleted meanwhile. */
async function askFor(id: string): Promise<Post> {
  try {
    return await Api.postDetail(id);
  } catch (error) {
    // Only a post that the store already holds is marked as gone. A 404 for one that was never
    // held stays an ordinary load error, and the screen then offers another try.
    if (getPost(id) && error instanceof ApiError && error.status === 404) setGone(id, true);
    // The error goes on to the loader in either case, since marking the post doesn't replace the
    // failed result.
    throw error;
  }
}

/** A post on its own, with all that people answered. */
export function PostDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // The key mounts a new Detail for another id, so the sort order, the reply being answered and
  // the scroll target of one post never leak into the next.
  return <Detail key={id} id={id} />;
}

function Detail({ id }: { id: string }) {
  const styles = useStyles();
  const { surface, textMuted } = useColors();
  const top = useHeaderSpace();
  const loaded = useLoad(postKey(id), () => askFor(id));
  // Once loaded, the id in the answer takes over from the one in the route, and the store is read
  // and updated under that id.
  const post = useLivePost(loaded.data?.id ?? id, loaded.data);
  useEffect(() => prefetch(postKey(id), () => Api.postDetail(id), TAP_MS), [id]);
  // Polling starts once there is a post to show. Until then the first load and its error message
  // are in charge.
  usePoll(loaded.silent, POLL_MS, post !== undefined);
  const thread = useReplies(id);
  // A failed load of replies counts as still loading here, so related posts don't turn up below a
  // conversation that isn't there.
  const related = useRelatedPosts(post, { repliesLoading: thread.loading || thread.error !== null, repliesNext: thread.next });
  useNavContent('post', post !== undefined);

  const [order, setOrder] = useState<ReplyOrder>('relevant');
  // A like moves no reply away from under the reader's finger: only new order, new replies and lost ones do.
  const members = thread.replies.map((reply) => reply.id).join();
  // The key holds the order and the ids, and nothing else about the replies. With ids a,b the key
  // is "relevant a,b": a new like count leaves it alone, while a third reply or a switch to newest
  // sorts again.
  const [sorted] = useKeyedState(`${order} ${members}`, () => sortReplies(thread.replies, order).map((reply) => reply.id));
  // Only ids are kept sorted, so each render picks up the current reply objects with their latest
  // likes. The lookup can't miss as long as the ids are sorted anew in the same render in which
  // the set of replies changes.
  const byId = new Map(thread.replies.map((reply) => [reply.id, reply]));
  const replies = sorted.map((replyId) => byId.get(replyId)!);

  // The post counts replies that came or went after the list: it follows before anybody misses one, or answers one that is gone.
  const isWhole = !thread.loading && thread.error === null && thread.next === null;
  // With a count of 5 and two published threads, one of them with a published nested reply, 5 - (2
  // + 1) leaves 2 missing. The result is negative when the list holds replies that the post no
  // longer counts. While pages are outstanding it is 0, because a partial list proves nothing.
  const missing = isWhole ? (post?.comment_count ?? 0) - replies.reduce((sum, reply) => sum + publishedIn(reply), 0) : 0;
  const catchUp = useEffectEvent(thread.catchUp);
  // It runs when the gap changes, not on every render, so a gap that stays the same doesn't ask in
  // a loop. The effect event gives it the catchUp of the latest render without making that a
  // dependency.
  useEffect(() => {
    if (missing !== 0) catchUp().catch(() => {}); // The next look may succeed.
  }, [missing]);
  // A like, or a reply that was written anew, changes no count.
  usePoll(thread.catchUp, POLL_MS, isWhole && replies.length > 0);

  // A reply under review has a change of 0 and leaves the count alone, but the cached feed is
  // invalidated even then. The count is clamped at 0, as the live number may already have been
  // lowered by a poll.
  const recount = (change: number) => {
    if (post && change) updatePost(post.id, (live) => ({ ...live, comment_count: Math.max(0, live.comment_count + change) }));
    invalidate('feed');
  };
  // The dock is rendered only once there is a post, so this is null before that and each use of it
  // is optional.
  const field = useRef<ReplyComposerHandle>(null);
  const [sent, setSent] = useState<string | null>(null);
  const lost = useFeedControls(({ gone }) => gone.has(post?.id ?? id));
  /** Either the post was deleted while somebody wrote, or only the reply that they answer. */
  const lookAgain = async () => {
    // The post is asked first, and the replies are refreshed only if that succeeded. If the post
    // itself is gone, askFor marks it and the screen switches to its farewell.
    if (await loaded.refresh()) void thread.refresh();
  };
  const takeIn = (reply: Comment) => {
    thread.add(reply);
    recount(publishedIn(reply));
    // Only top-level replies are rows of the list, so a nested reply scrolls to the thread that it
    // belongs to.
    setSent(reply.parent_id ?? reply.id);
  };
  const draft = useReplyDraft(post?.id ?? id, takeIn, () => void lookAgain());
  const [leaving, setLeaving] = useState<string | null>(null);
  const openMenu = (reply: Comment) => {
    // This is set when the menu opens, not when the reply is deleted: the row must already carry
    // its exit animation in the render before it is removed.
    setLeaving(reply.id);
    openReplyMenu(reply, (deleted) => {
      thread.remove(deleted.id);
      // Whoever is answering the deleted reply, or one nested in it, falls back to answering the
      // post. Otherwise the draft would be sent with a parent that no longer exists.
      draft.setAnswering((now) => (now?.id === deleted.id || now?.parent_id === deleted.id ? null : now));
      // The whole thread leaves the count: a published reply with two published ones below it
      // takes off 3.
      recount(-publishedIn(deleted));
    });
  };

  const list = useRef<FlashListRef<DetailRow>>(null);
  const show = useEffectEvent((replyId: string) => {
    // An index among the replies is also an index among the rows, because detailRows puts the
    // replies first. Rows placed above them would make this scroll to the wrong one.
    const index = replies.findIndex((reply) => reply.id === replyId);
    if (index >= 0) void list.current?.scrollToIndex({ index, animated: true, viewPosition: 0, viewOffset: -top - ABOVE_REPLY });
  });
  useEffect(() => {
    // The scroll waits for an effect after the render that set the id, so show looks through a
    // list that has had the chance to take in the new reply.
    if (sent) show(sent);
  }, [sent]);
  const answer = (reply: Comment) => {
    draft.setAnswering(reply);
    field.current?.focus();
  };

  const answerPost = () => {
    // Without a reply to answer, the draft is sent with a null parent and goes to the post itself.
    draft.setAnswering(null);
    field.current?.focus();
  };

  const row = ({ item }: { item: DetailRow }) => {
    if (item.kind === 'post') return <RelatedRow id={item.id} />;
    if (item.kind === 'more') return <MoreHeading />;
    const { reply } = item;
    const moving = { fresh: thread.fresh, leaving };
    // The list reuses its cells for other rows. The key gives each reply its own instance, so that
    // entrances and exits belong to the right one.
    return <ReplyThread key={reply.id} reply={reply} {...moving} onLike={thread.like} onReply={answer} onMore={openMenu} />;
  };

  // Being gone comes before everything else, since the store may still hold the post and would
  // otherwise keep showing it.
  if (lost) {
    return (
      <FocusScreen style={styles.screen}>
        <GlassHeader title="Post" scrim={surface} />
        <View style={styles.failed}>
          <Empty rasa="karuna" title="This post is gone" body="It was taken down while you were here." />
        </View>
      </FocusScreen>
    );
  }
  // An error takes over the screen only when there is nothing to show. If a later refresh fails,
  // the post stays where it is.
  if (!post && loaded.error) {
    return (
      <FocusScreen style={styles.screen}>
        <GlassHeader title="Post" scrim={surface} />
        <View style={styles.failed}>
          <Empty
            rasa={rasaForError(loaded.error)}
            title="Couldn't open this post"
            body={loaded.error}
            action={{ label: 'Try again', onPress: () => void loaded.reload() }}
          />
        </View>
      </FocusScreen>
    );
  }
  // The words for an empty thread need a whole list and a gap of at most 0. A post that counts 3
  // replies while the list is empty shows nothing there until catchUp has answered.
  return (
    <FocusScreen style={styles.screen}>
      <GlassHeader title={post?.type === 'roast' ? 'Roast' : 'Post'} scrim={surface} />
      <KeyboardAvoid style={styles.screen}>
        <RecyclingList
          ref={list}
          testID="post-rows"
          data={detailRows(replies, related)}
          keyExtractor={rowKey}
          getItemType={({ kind }) => kind}
          renderItem={row}
          onEndReached={() => void thread.more()}
          onEndReachedThreshold={0.6}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={{ paddingTop: top, paddingBottom: 24 }}
          refreshControl={
            <RefreshControl
              refreshing={loaded.refreshing || thread.refreshing}
              onRefresh={() => void Promise.all([loaded.refresh(), thread.refresh()])}
              progressViewOffset={top}
            />
          }
          ListHeaderComponent={
            post ? (
              <>
                <MainPost post={post} onReply={answerPost} />
                <RepliesHeading count={post.comment_count} order={replies.length > 1 ? order : undefined} onOrder={setOrder} />
                {thread.loading && <RepliesSkeleton />}
                {thread.error !== null && (
                  <Empty title="Couldn't load the replies" body={thread.error} action={{ label: 'Try again', onPress: () => void thread.reload() }} />
                )}
                {isWhole && replies.length === 0 && missing <= 0 && <NoReplies />}
              </>
            ) : (
              <>
                <PostSkeleton />
                <RepliesSkeleton />
              </>
            )
          }
          ListFooterComponent={thread.loadingMore ? <ActivityIndicator color={textMuted} style={styles.spinner} /> : null}
        />
        {post && <ReplyDock ref={field} draft={draft} />}
      </KeyboardAvoid>
    </FocusScreen>
  );
}

function NoReplies() {
  const styles = useStyles();
  return (
    <View style={styles.quiet}>
      <Mascot rasa="shringara" size={64} />
      <Text style={styles.quietWords}>Not one comeback yet. Yours could be the first.</Text>
    </View>
  );
}

/**
 * Stands in below the post while only the replies are loading, and below the post's own skeleton
 * while neither is there.
 */
function RepliesSkeleton() {
  const styles = useStyles();
  return (
    <View style={styles.skeletons}>
      <Skeleton h={70} r={radius.lg} />
      <Skeleton h={70} r={radius.lg} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  screen: { flex: 1, backgroundColor: c.surface },
  failed: { flex: 1, justifyContent: 'center' },
  skeletons: { gap: 12, padding: feedTokens.padX },
  quiet: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: feedTokens.padX, paddingTop: 4, paddingBottom: 20 },
  quietWords: { ...postType.meta, flex: 1, fontSize: 15, lineHeight: 21, color: c.textMuted },
  spinner: { paddingVertical: 20 },
}));
