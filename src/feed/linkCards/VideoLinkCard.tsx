/*
 * Shows a YouTube or Vimeo link as a poster with a play button, and swaps the whole card for
 * EmbedPlayer once it is tapped. The playing flag drives the swap: play sets it, and the player's
 * onClose clears it, which brings the poster back. Poster and player share the same thumb and
 * tidied title. In the composer the card has no tap, so it stays a poster there, though a long
 * press still copies the link.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import type { LinkPreview } from '@/core/posts/links';
import { youtubeThumb } from '@/core/posts/videoLinks';
import { EmbedPlayer } from '@/media/embeds/EmbedPlayer';
import { type EmbedVideo, isTall } from '@/media/embeds/embedLinks';
import { Image } from '@/platform/image';
import { haptic } from '@/ui/touch/haptic';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { C, F, radius } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { copyLink } from '../openLink';
import { cardCopy } from './cardCopy';
import { COPY_AFTER_MS, RemoveX, useLinkCardStyles } from './linkCardPieces';

const YOUTUBE_RED = '#FF0033';
/**
 * The widest that an upright video's card gets; at full width its poster would take up too much
 * height.
 */
const TALL_WIDTH = 240;

interface VideoLinkCardProps {
  preview: LinkPreview;
  video: EmbedVideo;
  width: number;
  instanceId: string;
  /** Shown only: in the composer. */
  composer: boolean;
  onRemove?: () => void;
}

/** A YouTube or Vimeo video, which plays in the card's place. */
export function VideoLinkCard({ preview, video, width, instanceId, composer, onRemove }: VideoLinkCardProps) {
  const styles = useLinkCardStyles();
  // Kept under instanceId, the same id that the player gets, so the flag belongs to this showing
  // of the video and not to its address: the same link in two places has two ids to play under.
  const [playing, setPlaying] = useKeyedState(instanceId, false);
  const { url, image } = preview;
  const { title, description } = cardCopy(preview);
  const youtube = video.kind === 'youtube';
  // The preview's own image comes first. Only YouTube has a fallback built from the video id; a
  // Vimeo link without an image shows the dark background of the picture area instead.
  const thumb = image ?? (youtube ? youtubeThumb(video.id) : null);

  // This return must stay below the hooks above, since React needs the same hooks to run on each
  // render whether the video plays or not.
  if (playing) {
    return (
      <EmbedPlayer
        id={instanceId}
        video={video}
        title={title}
        thumb={thumb}
        width={width}
        onClose={() => setPlaying(false)}
      />
    );
  }
  // An upright video is narrowed and its poster cut to three quarters of the 9:16 height. With a
  // width of 360, cardWidth is 240 and height is 240 * 16 / 9 * 0.75 = 320; a wide video keeps 360
  // and gets 202.5.
  const tall = isTall(video);
  const cardWidth = tall ? Math.min(width, TALL_WIDTH) : width;
  const height = tall ? cardWidth * (16 / 9) * 0.75 : cardWidth * 0.5625;
  // Serves as the badge, as the start of the spoken label, and as the headline when cardCopy
  // leaves no title. Vimeo has one name for both shapes.
  const kind = youtube ? (tall ? 'YouTube Shorts' : 'YouTube') : 'Vimeo';
  const play = () => {
    haptic.tap();
    setPlaying(true);
  };
  return (
    <Animated.View entering={FadeIn.duration(160)} style={{ width: cardWidth }}>
      <Pressable
        role="button"
        aria-label={`${kind} video${title ? `: ${title}` : ''}. ${composer ? '' : 'Double tap to play here.'}`.trim()}
        delayLongPress={COPY_AFTER_MS}
        onLongPress={() => void copyLink(url)}
        onPress={composer ? undefined : play}
        style={({ pressed }) => [styles.card, own.card, pressed && styles.pressed]}
      >
        <View style={[own.picture, { height }]}>
          {thumb && <Image source={thumb} recyclingKey={thumb} contentFit="cover" cachePolicy="memory-disk" style={own.fill} />}
          <View style={[own.fill, own.shade]} />
          <View style={[own.play, youtube && { backgroundColor: YOUTUBE_RED }]}>
            <Icon name="play" size={26} color={C.white} active />
          </View>
          <View style={own.kind}>
            <Icon name={youtube ? 'video-play' : 'video'} size={13} color={C.white} />
            <Text maxFontSizeMultiplier={DENSE_MAX_SCALE} style={own.kindText}>
              {kind}
            </Text>
          </View>
        </View>
        <View style={styles.words}>
          <Text numberOfLines={2} style={styles.title}>
            {title ?? kind}
          </Text>
          {description && (
            <Text numberOfLines={1} style={styles.description}>
              {description}
            </Text>
          )}
        </View>
      </Pressable>
      <RemoveX onRemove={onRemove} />
    </Animated.View>
  );
}

/**
 * The shade lies over the thumbnail but under the play button and the badge, because absolute
 * layers are painted in the order they are rendered. It keeps the white signs readable on a bright
 * picture.
 */
const own = StyleSheet.create({
  card: { borderRadius: 18 },
  picture: { alignItems: 'center', justifyContent: 'center', backgroundColor: C.ink },
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  shade: { backgroundColor: 'rgba(0,0,0,0.18)' },
  play: {
    width: 58,
    height: 58,
    borderRadius: 29,
    borderWidth: 2,
    borderColor: C.white,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  kind: {
    position: 'absolute',
    left: 10,
    bottom: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 9,
    paddingVertical: 4,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  kindText: { fontFamily: F.heavy, fontSize: 12, color: C.white },
});
