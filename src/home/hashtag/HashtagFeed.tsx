/*
 * Shows the posts of the hashtag in the route, with the people who name it in their bio above
 * them. The route's tag is decoded and normalised first, and that one form serves the requests,
 * the cache keys and the titles. Posts and people load independently: either can fail or arrive
 * late without holding up the other. Loaded posts pass through the feed controls before they are
 * counted or listed, so the header and the list agree.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoad } from '@/core/cache/useLoad';
import { FEED_DRAW_DISTANCE, postItemType } from '@/core/posts/postCardRules';
import { Api } from '@/core/rest/Api';
import { visiblePosts } from '@/feed/controls/feedControlRules';
import { useFeedControls } from '@/feed/controls/feedControls';
import { PostCard, PostSkeleton } from '@/feed/PostCard';
import { normTag } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { Empty } from '@/ui/Empty';
import { RecyclingList } from '@/ui/RecyclingList';
import { RefreshControl } from '@/ui/RefreshControl';
import { makeStyles, useColors } from '@/ui/theme';
import { PeopleRow } from './PeopleRow';
import { TagHeader } from './TagHeader';
import { useTagPosts } from './useTagPosts';

/**
 * decodeURIComponent throws on a malformed escape such as "100%"; the raw tag is then kept, so
 * that the screen still opens.
 */
function decoded(tag: string): string {
  try {
    return decodeURIComponent(tag);
  } catch {
    return tag;
  }
}

/**
 * A plus sign says that further pages may follow: 20 with more gives "20+ posts", 1 without gives
 * "1 post".
 */
const counted = (n: number, one: string, many: string, more = false) => `${n}${more ? '+' : ''} ${n === 1 ? one : many}`;

/** Everything that carries one hashtag. */
export function HashtagFeed() {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { bottom } = useSafeAreaInsets();
  const { tag } = useLocalSearchParams<{ tag: string }>();
  const hashtag = normTag(decoded(tag));

  const { first, posts: loaded, more, loadMore, loadingMore } = useTagPosts(hashtag);
  const controls = useFeedControls();
  // Stays undefined until a first page is there, which tells "not loaded yet" from an empty array,
  // "loaded, but nothing to show". The empty states and the header depend on that difference.
  const posts = loaded && visiblePosts(loaded, controls, 'feed');
  const bios = useLoad(`tag-people:${hashtag}`, () => Api.tagProfiles(hashtag));
  // While bios load, or if they fail with nothing held, this is empty, and both the row and its
  // count are left out without an error.
  const people = bios.data?.profiles ?? [];
  useNavContent('tag', posts !== undefined);
  // True once the list is scrolled off its top; it decides whether the list holds its position
  // when posts are added.
  const [below, setBelow] = useState(false);

  // An error counts only when no load is running, so a retry can show the skeletons again. The
  // list checks this before it looks at posts, so with no rows to show, a failure wins over "No
  // posts yet".
  const failed = first.error !== null && !first.loading;
  // Posts already loaded are still counted after a failed refresh. Null and false entries are
  // filtered out before joining, giving for example "1 post · 1 person".
  const counts = [
    posts ? counted(posts.length, 'post', 'posts', more) : failed ? null : 'Loading…',
    people.length > 0 && counted(people.length, 'person', 'people'),
  ];
  // This refresh comes from useTagPosts and also drops the later pages once the first has arrived
  // anew.
  const refresh = () => {
    void first.refresh();
    void bios.refresh();
  };
  const retry = () => {
    void first.reload();
    void bios.reload();
  };

  return (
    <FocusScreen style={styles.screen}>
      <TagHeader tag={hashtag} counts={counts.filter(Boolean).join(' · ')} />
      <RecyclingList
        data={posts ?? []}
        keyExtractor={({ id }) => id}
        getItemType={postItemType}
        drawDistance={FEED_DRAW_DISTANCE}
        renderItem={({ item }) => <PostCard post={item} />}
        onScroll={({ nativeEvent }) => setBelow(nativeEvent.contentOffset.y > 0)}
        // Fresh posts push nobody down who reads further below; at the top they show.
        maintainVisibleContentPosition={{ disabled: !below }}
        onEndReached={() => void loadMore()}
        onEndReachedThreshold={0.5}
        refreshControl={<RefreshControl refreshing={first.refreshing} onRefresh={refresh} />}
        ListHeaderComponent={people.length > 0 ? <PeopleRow tag={hashtag} people={people} /> : null}
        ListEmptyComponent={
          failed ? (
            <Empty
              rasa="bhayanaka"
              title="Couldn't load posts"
              body="Check your connection and try again."
              action={{ label: 'Try again', onPress: retry }}
            />
          ) : posts ? (
            <Empty
              emoji="🔍"
              title={`No posts with #${hashtag} yet`}
              body="Be the first. Add it to your next post."
              action={{ label: 'Write a post', onPress: () => pushOnce('/compose') }}
            />
          ) : (
            <Skeletons />
          )
        }
        ListFooterComponent={loadingMore ? <ActivityIndicator color={textMuted} style={styles.spinner} /> : null}
        contentContainerStyle={{ paddingBottom: bottom + 24 }}
      />
    </FocusScreen>
  );
}

/**
 * The fixed indexes serve as keys, since these three never change order.
 */
const Skeletons = () => [0, 1, 2].map((i) => <PostSkeleton key={i} />);

const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.surface },
  spinner: { paddingVertical: 20 },
}));
