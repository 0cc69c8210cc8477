/*
 * Loads the memes of a page and draws them as a grid whose gestures act on the post behind each
 * picture. The list that comes out of `useWanted`, not the raw answer, decides whether the grid
 * appears. Without memes a note or the skeleton takes its place.
 */
import { useLoad } from '@/core/cache/useLoad';
import { seedPost } from '@/core/posts/livePosts';
import { useWanted } from '@/feed/controls/usePostGate';
import { doubleTapPost } from '@/feed/reactions/reactionActions';
import { openPostSend, sendablePost } from '@/feed/share/postSend';
import { pushOnce } from '@/nav/pushOnce';
import type { Meme } from '../../adda/addaRecords';
import { MemesGrid } from '../../adda/MemesGrid';
import { ZereZaz } from '../../ZereZaz';
import { EntityList } from '../EntityList';
import { TabSkeleton } from '../header/PageSkeletons';
import { PageNote } from '../PageRow';
import type { TabProps } from './tabProps';
import { useTabShown } from './useTabShown';

/**
 * The route carries only the id, so the post is seeded before the push. Encoding keeps the id in
 * one path segment: "a/b" becomes "a%2Fb".
 */
function onMemeOpen({ post }: Meme): void {
  seedPost(post);
  pushOnce(`/post/${encodeURIComponent(post.id)}`);
}

/**
 * `doubleTapPost` is given just the id, so the seeding has to come first.
 */
function onMemeReact({ post }: Meme): void {
  seedPost(post);
  doubleTapPost(post.id);
}

const onMemeSend = ({ post }: Meme): void => openPostSend(sendablePost(post));

/** The pictures that people make about a page. */
export function MemesTab({ page, frame }: TabProps) {
  const { slug } = page.entity;
  const { data, error, refresh, silent } = useLoad(`buzz:memes:${slug}`, () => ZereZaz.memes(slug));
  useTabShown(() => void silent());
  const memes = useWanted(data?.items ?? []);
  // Used only when there is no meme to draw. The failure text can't flash up during the first
  // load, because the note also needs data or an error.
  const empty = data ? 'No memes yet. Drop one with your roast.' : "Couldn't load memes. Pull to refresh.";
  const top =
    memes.length > 0 ? (
      <MemesGrid items={memes} onOpen={onMemeOpen} onDoubleTap={onMemeReact} onLongPress={onMemeSend} />
    ) : data || error ? (
      <PageNote text={empty} />
    ) : (
      <TabSkeleton grid />
    );
  return <EntityList {...frame} top={top} onReload={() => void refresh()} />;
}
