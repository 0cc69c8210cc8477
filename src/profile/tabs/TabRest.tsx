/*
 * Chooses what stands below a tab's rows from its TabState, in a fixed order: loading comes before
 * an error, and an error before the check for rows. Only a loaded tab with neither posts nor tiles
 * gets the words from emptyFor. Both ways of trying again go through `onRetry`, which learns
 * whether somebody pressed the button.
 */
import { StyleSheet, View } from 'react-native';
import { rasaForError } from '@/art/mascot/Mascot';
import { useRecovery } from '@/core/rest/useRecovery';
import { PostSkeleton } from '@/feed/PostCard';
import { Empty } from '@/ui/Empty';
import { Skeleton } from '@/ui/Skeleton';
import { emptyFor, type TabKey } from '../profileRules';
import type { TabState } from './profileTabs';

interface TabRestProps {
  tab: TabKey;
  state: TabState;
  own: boolean;
  username: string;
  tile: number;
  /** `unasked` when nobody has pressed anything. */
  onRetry: (unasked: boolean) => void;
  onCompose?: () => void;
  onSayHi?: () => void;
}

/**
 * Reroasts has no entry. TabRest returns for that tab before it looks a label up, which is what
 * makes the `!` there hold.
 */
const COMPOSE: Partial<Record<TabKey, string>> = { posts: 'Write a roast', photos: 'Post a pic', videos: 'Drop a clip' };

/** What follows the last row of a tab: more that is on its way, a failure, or words for an empty one. */
export function TabRest({ tab, state, own, username, tile, onRetry, onCompose, onSayHi }: TabRestProps) {
  const { loading, error, mayRecover, loaded, posts, tiles } = state;
  // Has to stay above the early returns, since hooks must run in the same order on every render.
  useRecovery(mayRecover, () => onRetry(true));
  if (loading) return tab === 'photos' || tab === 'videos' ? <TileSkeletons tile={tile} /> : <PostSkeletons />;
  if (error !== null) {
    return <Empty rasa={rasaForError(error)} title="Can't load this tab" body={error} action={{ label: 'Try again', onPress: () => onRetry(false) }} />;
  }
  // A tab that was never loaded shows nothing here, so it isn't called empty before an answer has
  // come.
  if (!loaded || posts.length > 0 || tiles.length > 0) return null;

  const { emoji, ...words } = emptyFor(tab, own, username);
  if (tab === 'reroasts') return <Empty emoji={emoji} {...words} />;
  const compose = own && onCompose && { label: COMPOSE[tab]!, onPress: onCompose };
  const sayHi = !own && tab === 'posts' && onSayHi && { label: 'Say hi', onPress: onSayHi };
  // The name is put together from owner and tab, such as `my-photos` or `other-posts`. The `&&`
  // chains above can give false, which the last `||` turns into undefined.
  return <Empty rasa={`${own ? 'my' : 'other'}-${tab}`} {...words} action={compose || sayHi || undefined} />;
}

const PostSkeletons = () => (
  <>
    <PostSkeleton />
    <PostSkeleton />
  </>
);

/**
 * Same 4:3 shape and corner radius as MediaCell, so little shifts when the tiles arrive: a width
 * of 120 gives a height of 160.
 */
function TileSkeletons({ tile }: { tile: number }) {
  return (
    <View style={styles.tiles}>
      {[0, 1, 2].map((i) => (
        <Skeleton key={i} w={tile} h={(4 / 3) * tile} r={6} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ tiles: { flexDirection: 'row', gap: 2, paddingBottom: 2 } });
