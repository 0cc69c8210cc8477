/*
 * Shows the user's bookmarked posts as cards, a page at a time. useLoad holds what has been
 * fetched, useMorePosts adds to it when the button is pressed, and visiblePosts filters it by the
 * feed controls before drawing. The filter leaves the loaded data itself as it is.
 */
import { StyleSheet, View } from 'react-native';
import { rasaForError } from '@/art/mascot/Mascot';
import { useLoad } from '@/core/cache/useLoad';
import type { Post } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { PostCard, PostSkeleton } from '@/feed/PostCard';
import { visiblePosts } from '@/feed/controls/feedControlRules';
import { useFeedControls } from '@/feed/controls/feedControls';
import { PostSurfaceContext } from '@/feed/controls/usePostGate';
import { SettingsPage } from '@/nav/SettingsPage';
import { Empty } from '@/ui/Empty';
import { haptic } from '@/ui/touch/haptic';
import { useColors } from '@/ui/theme';
import { PillAction } from '../PillAction';
import { useMorePosts } from './useMorePosts';

/** The posts that the user has bookmarked. */
export function Saved() {
  const { surface } = useColors();
  const saved = useLoad('me:saved', () => Api.saved());
  // Gets the function itself so that it can pass a cursor: after a page whose `next` is 'c1' it
  // calls saved('c1').
  const { loadMore, loadingMore } = useMorePosts(saved, Api.saved);
  const { data, error, loading, reload, mutate } = saved;
  const controls = useFeedControls();
  // Worked out on each render from the live controls, so a post marked as gone vanishes without a
  // reload. It stays undefined until there is data, which keeps "Nothing saved yet" away while the
  // first page loads.
  const posts = data && visiblePosts(data.posts, controls, 'saved');
  // Swaps in the changed post by its id and keeps the order and the cursor; an id that isn't
  // loaded changes nothing.
  const replace = (changed: Post) =>
    mutate((page) => ({ ...page, posts: page.posts.map((post) => (post.id === changed.id ? changed : post)) }));

  // "Load more" depends on the cursor and not on the visible posts, so it can stand below the
  // empty message. If the filter drops a whole page, the pages after it stay within reach.
  return (
    <SettingsPage title="Saved" subtitle="Only you can see this">
      {!data && loading && (
        <View style={styles.posts}>
          <PostSkeleton />
          <PostSkeleton />
        </View>
      )}
      {!data && !loading && error !== null && (
        <Empty
          rasa={rasaForError(error)}
          title="Couldn't load saved posts"
          body={error}
          action={{ label: 'Try again', onPress: () => void reload() }}
        />
      )}
      {posts?.length === 0 && (
        <Empty emoji="🔖" title="Nothing saved yet" body="Tap the bookmark on any roast to keep it here. Only you can see this." />
      )}
      {posts && posts.length > 0 && (
        <PostSurfaceContext value="saved">
          <View style={styles.posts}>
            {posts.map((post) => (
              <PostCard key={post.id} post={post} onChange={replace} />
            ))}
          </View>
        </PostSurfaceContext>
      )}
      {data?.next && (
        <View style={[styles.posts, styles.more, { backgroundColor: surface }]}>
          <PillAction
            label="Load more"
            a11y="Load more saved posts"
            busy={loadingMore}
            onPress={() => {
              haptic.tick();
              void loadMore();
            }}
          />
        </View>
      )}
    </SettingsPage>
  );
}

/** Posts reach from edge to edge, as in every feed. */
const styles = StyleSheet.create({
  posts: { marginHorizontal: -16 },
  more: { marginTop: -14, padding: 16 },
});
