/*
 * Lists the user's archived posts, with buttons under each card to put it back on the profile or
 * delete it. useLoad supplies the first page and the refresh, and useMorePosts works on that same
 * result to fetch further pages as the list nears its end. Both actions take the same path: mark
 * the post busy, call the server, and take the post out of the loaded page only after success. A
 * failure leaves the list as it was and shows a toast.
 */
import { ActivityIndicator, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { rasaForError } from '@/art/mascot/Mascot';
import { invalidate } from '@/core/cache/responseCache';
import { type LoadResult, useLoad } from '@/core/cache/useLoad';
import { FEED_DRAW_DISTANCE, postItemType } from '@/core/posts/postCardRules';
import type { Post } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import type { PostPage } from '@/core/rest/apiPosts';
import { failureText } from '@/core/failureText';
import { withoutArchived } from '@/feed/controls/feedControlRules';
import { unarchivePost } from '@/feed/controls/feedControls';
import { FeedControlsApi } from '@/feed/controls/FeedControlsApi';
import { PostCard, PostSkeleton } from '@/feed/PostCard';
import { PostSurfaceContext } from '@/feed/controls/usePostGate';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { Empty } from '@/ui/Empty';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { haptic } from '@/ui/touch/haptic';
import { RecyclingList } from '@/ui/RecyclingList';
import { RefreshControl } from '@/ui/RefreshControl';
import { sheet } from '@/ui/layers/sheet';
import { makeStyles, useColors } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { feedTokens } from '@/ui/tokens';
import { PillAction } from '../PillAction';
import { useBusyEntries } from './useBusyEntries';
import { useMorePosts } from './useMorePosts';

/** The user's own posts that nobody else sees any more. */
export function Archive() {
  const shared = useSettingsStyles();
  const styles = useStyles();
  const { bg, textMuted } = useColors();
  const { bottom } = useSafeAreaInsets();
  const headerSpace = useHeaderSpace();
  const archive = useLoad('me:archive', () => FeedControlsApi.archived());
  const { loadMore, loadingMore } = useMorePosts(archive, FeedControlsApi.archived);
  const { data, refreshing, refresh, mutate } = archive;
  const { busy, whileBusy } = useBusyEntries();
  // A loaded page without posts counts as content too, because the test is for a defined page and
  // not for its length.
  useNavContent('settings:archive', data !== undefined);

  // Changes the loaded page and sends nothing. Call it after the server has agreed, since no step
  // here puts a post back.
  const takeOut = (id: string) => mutate((page) => withoutArchived(page, id));

  const unarchive = ({ id }: Post) =>
    whileBusy(id, async () => {
      // Only the request stands inside the try, so trouble in the later steps isn't reported as a
      // failed restore. The return in the catch keeps a failed request from reaching takeOut and
      // the success toast.
      try {
        await unarchivePost(id);
      } catch (error) {
        haptic.error();
        return toast.err(failureText(error, 'Could not restore'));
      }
      haptic.success();
      takeOut(id);
      toast.ok('Back on your profile', '✨');
    });

  const remove = async ({ id }: Post) => {
    // The question comes before whileBusy, so the post isn't marked busy while the user is still
    // deciding, and a refusal leaves nothing to undo.
    const sure = await sheet.confirm({
      title: 'Delete this post?',
      message: 'It is gone for good, with its reactions and comments. This cannot be undone.',
      confirmLabel: 'Delete',
      destructive: true,
    });
    if (!sure) return;
    await whileBusy(id, async () => {
      try {
        await Api.deletePost(id);
      } catch (error) {
        return toast.err(failureText(error, 'Could not delete'));
      }
      haptic.thud();
      takeOut(id);
      // Cached feed responses may still hold the deleted post, so they are invalidated as well;
      // takeOut reaches only the archive's own page. A failed delete returns earlier and leaves
      // that cache alone.
      invalidate('feed');
      toast.ok('Post deleted', '🗑️');
    });
  };

  // `busy` goes in as extraData because the buttons depend on it while `data` stays the same;
  // without it, rows might not redraw when a request starts or ends. Whichever action runs,
  // Unarchive shows as busy and Delete is disabled, so a post's two actions don't overlap. The
  // header counts the posts loaded so far: 20 with another page waiting read "20+ archived".
  return (
    <FocusScreen style={{ backgroundColor: bg }}>
      <GlassHeader title="Archive" subtitle={data ? `${data.posts.length}${data.next ? '+' : ''} archived` : 'Only you can see this'} />
      <PostSurfaceContext value="archive">
        <RecyclingList
          data={data?.posts ?? []}
          extraData={busy}
          keyExtractor={({ id }) => id}
          getItemType={postItemType}
          drawDistance={FEED_DRAW_DISTANCE}
          renderItem={({ item }) => (
            <View>
              <PostCard post={item} />
              <View style={styles.actions}>
                <PillAction
                  wide
                  icon="archive"
                  label="Unarchive"
                  a11y="Unarchive. Show it on your profile again"
                  busy={busy.includes(item.id)}
                  onPress={() => void unarchive(item)}
                />
                <PillAction
                  wide
                  danger
                  icon="trash"
                  label="Delete"
                  a11y="Delete post"
                  disabled={busy.includes(item.id)}
                  onPress={() => void remove(item)}
                />
              </View>
              <View style={styles.band} />
            </View>
          )}
          onEndReached={() => void loadMore()}
          onEndReachedThreshold={0.6}
          refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} progressViewOffset={headerSpace} />}
          ListHeaderComponent={
            data?.posts.length ? (
              <Text style={[shared.note, styles.note]}>Only you can see these. Unarchive to put a post back on your profile.</Text>
            ) : null
          }
          ListEmptyComponent={<NoPosts {...archive} />}
          ListFooterComponent={loadingMore ? <ActivityIndicator color={textMuted} style={styles.spinner} /> : null}
          contentContainerStyle={{ paddingTop: headerSpace, paddingBottom: bottom + 40 }}
        />
      </PostSurfaceContext>
    </FocusScreen>
  );
}

/**
 * Stands in for the rows while the list has none, and the order of its cases matters. Loading is
 * tested first, so a retry without a page shows skeletons even if the earlier error is still set.
 */
function NoPosts({ data, error, loading, reload }: LoadResult<PostPage>) {
  if (!data && loading) {
    return (
      <>
        <PostSkeleton />
        <PostSkeleton />
      </>
    );
  }
  // An error takes over only while there is no page at all. If a refresh fails over an archive
  // that is known to be empty, the message below stays.
  if (!data && error !== null) {
    return (
      <Empty
        rasa={rasaForError(error)}
        title="Couldn't load your archive"
        body={error}
        action={{ label: 'Try again', onPress: () => void reload() }}
      />
    );
  }
  return (
    <Empty
      rasa="hasya"
      title="Nothing archived"
      body="Archive a post from its ··· menu to hide it from everyone without deleting it. It keeps its reactions and comments."
    />
  );
}

/**
 * `actions` moves up by feedTokens.sep and `band` adds the same height again beneath, so the gap
 * between two posts comes after the buttons and not before them.
 */
const useStyles = makeStyles((c) => ({
  /** Over the band below the card: the buttons belong to the post above them. */
  actions: {
    flexDirection: 'row',
    gap: 10,
    marginTop: -feedTokens.sep,
    paddingHorizontal: feedTokens.padX,
    paddingTop: 4,
    paddingBottom: feedTokens.padY,
    backgroundColor: c.surface,
  },
  band: { height: feedTokens.sep, backgroundColor: c.separatorBand },
  note: { paddingHorizontal: 16, paddingBottom: 12 },
  spinner: { paddingVertical: 20 },
}));
