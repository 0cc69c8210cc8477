/*
 * Fills the parts of a feed that aren't posts: what stands in their place when there are none, and
 * the footer under the last one. `NoPosts` tells waiting, failure and a truly empty feed apart by
 * `known` and `error`, and offers a fitting action for the last two.
 */
import { ActivityIndicator, Text, View } from 'react-native';
import { rasaForError } from '@/art/mascot/Mascot';
import { PostSkeleton } from '@/feed/PostCard';
import { pushOnce } from '@/nav/pushOnce';
import { Empty } from '@/ui/Empty';
import { makeStyles, useColors } from '@/ui/theme';
import { typo } from '@/ui/tokens';
import type { PagingStatus } from './feedPaging';
import type { FeedRow } from './feedTabs';

interface NoPostsProps {
  feed: FeedRow;
  /** An answer has come. */
  known: boolean;
  error: string | null;
  onRetry: () => void;
}

/** In the place of posts. */
export function NoPosts({ feed, known, error, onRetry }: NoPostsProps) {
  // No answer and no error means the first load is still under way, so three skeletons hold the
  // place.
  if (!known && !error) return [0, 1, 2].map((i) => <PostSkeleton key={i} />);
  // An error is shown only if no answer ever came. Once one has, the feed counts as empty even if
  // a later load failed.
  if (!known) {
    return (
      <Empty rasa={rasaForError(error)} title="Couldn't load posts" body={error ?? undefined} action={{ label: 'Try again', onPress: onRetry }} />
    );
  }
  // Writing a post wouldn't fill this feed, finding friends would, hence the other action.
  if (feed.filter === 'friends') {
    return (
      <Empty
        rasa="shringara"
        title="Quiet in here"
        body="What your friends post and reroast lands here."
        action={{ label: 'Search by name', onPress: () => pushOnce('/search') }}
      />
    );
  }
  return (
    <Empty
      rasa="adbhuta"
      title="Nothing here yet"
      body="Someone has to start. It could be you."
      action={{ label: 'Write a roast', onPress: () => pushOnce('/compose') }}
    />
  );
}

/** Below the last post. */
export function FeedEnd({ status }: { status: PagingStatus }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  return (
    <View style={styles.end}>
      {status === 'loading' && <ActivityIndicator color={textMuted} />}
      {status === 'done' && <Text style={styles.caught}>You're all caught up. Go touch some grass.</Text>}
    </View>
  );
}

/**
 * The minimum height keeps the footer's room while the spinner comes and goes, so the end of the
 * list doesn't jump.
 */
const useStyles = makeStyles((c) => ({
  end: { minHeight: 72, padding: 16, alignItems: 'center', justifyContent: 'center' },
  caught: { ...typo.caption, textAlign: 'center', color: c.textMuted },
}));
