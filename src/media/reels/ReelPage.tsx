/*
 * Shows one post as either a video page or a photo page, and lays the caption and action bar over
 * it. The two kinds share the like action, while the other callbacks go where they apply: ended
 * and hold to the video, tap, zoom, photo and past-end to the photos. The safe-area insets are
 * turned into control positions here, so the pages below receive finished offsets.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Post } from '@/core/records/post';
import { doubleTapPost } from '@/feed/reactions/reactionActions';
import { ratioOf } from '../mediaBoxes';
import { clipWindow } from '../video/clipRules';
import { BAR_H, BottomActionBar } from './BottomActionBar';
import { Caption } from './Caption';
import { PhotoPage } from './PhotoPage';
import { ReelVideo } from './ReelVideo';

interface ReelPageProps {
  post: Post;
  width: number;
  height: number;
  playing: boolean;
  /** Where the post was opened: a photo of it, or a second of its video. */
  startIndex: number;
  startAt: number;
  rate: number;
  chrome: boolean;
  /** The video alone, on a phone that lies on its side. */
  fullBleed: boolean;
  /** The video is held: nothing lies over it. */
  held: boolean;
  onEnded?: () => void;
  onHold?: (held: boolean) => void;
  onTap: () => void;
  onZoom: (zoomed: boolean) => void;
  onPhoto: (index: number) => void;
  onPastEnd: () => void;
  onComment: (postId: string) => void;
  onPin: (open: boolean) => void;
}

const CAPTION_MARGIN = 14;

/** One post over the whole screen, with its words and buttons. */
export function ReelPage({ post, width, height, playing, rate, chrome, fullBleed, held, ...page }: ReelPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  // The first video decides the whole page: a post that mixes a video with photos shows the video
  // alone.
  const video = post.media.find(({ type }) => type === 'video');
  // Lying on its side matters only for a video; a photo post keeps its words and bar even with
  // fullBleed set.
  const bare = fullBleed && video !== undefined;
  // Hands back what doubleTapPost returns, which the page uses to choose its burst.
  const like = () => doubleTapPost(post.id);
  // The track's height depends on bare and not on chrome, so it stays where it is when the words
  // and buttons hide. Holding the video removes the caption and bar without touching the chrome
  // flag, and they return on release if chrome is still on.
  return (
    <>
      {video ? (
        <ReelVideo
          uri={video.url}
          poster={video.thumb}
          ratio={ratioOf(video)}
          width={width}
          height={height}
          active={playing}
          startAt={page.startAt}
          clipStart={clipWindow(video).start}
          clipEnd={clipWindow(video).end}
          rate={rate}
          onEnded={page.onEnded}
          bottom={bottom + (bare ? 2 : BAR_H)}
          top={bare ? 0 : top}
          onLike={like}
          onHold={page.onHold}
          label={`Video by @${post.username}`}
        />
      ) : (
        <PhotoPage
          images={post.media}
          width={width}
          height={height}
          startIndex={page.startIndex}
          top={top + 62}
          chrome={chrome}
          onTap={page.onTap}
          onLike={like}
          onZoom={page.onZoom}
          onPhoto={page.onPhoto}
          onPastEnd={page.onPastEnd}
        />
      )}
      {chrome && !bare && !held && (
        <>
          <Caption post={post} right={CAPTION_MARGIN} bottom={bottom + BAR_H + (video ? 14 : 6)} />
          <BottomActionBar post={post} bottomInset={bottom} onComment={page.onComment} onPin={page.onPin} />
        </>
      )}
    </>
  );
}
