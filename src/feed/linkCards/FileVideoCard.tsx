/*
 * Shows a linked video file as an inline player with a caption below it and a full-screen player
 * on demand. Both players take the same videoUrl, and one piece of state, fullAt, joins them: the
 * inline player's onOpen sets it and closing full screen puts it back to null. The caption only
 * copies the link on a long press, so a plain tap on it does nothing.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import type { LinkPreview } from '@/core/posts/links';
import { FullscreenVideo } from '@/media/video/FullscreenVideo';
import { VideoPlayer } from '@/media/video/InlineVideo';
import { useColors } from '@/ui/theme';
import { useKeyedState } from '@/ui/useKeyedState';
import { copyLink } from '../openLink';
import { COPY_AFTER_MS, useLinkCardStyles } from './linkCardPieces';

interface FileVideoCardProps {
  preview: LinkPreview;
  videoUrl: string;
  width: number;
  instanceId: string;
}

/** A link to a video file, which plays like a video of the app's own. */
export function FileVideoCard({ preview: { url, title, domain }, videoUrl, width, instanceId }: FileVideoCardProps) {
  // Full screen shows on fullAt !== null and not on truthiness, because second 0 is a valid place
  // to start from. The inline height is width * 0.5625, which is 16:9: a width of 320 gives 180.
  const styles = useLinkCardStyles();
  const { textMuted } = useColors();
  /** The second at which it goes on in full screen; null while that is closed. */
  const [fullAt, setFullAt] = useKeyedState<number | null>(instanceId, null);
  return (
    <View style={{ width }}>
      <VideoPlayer id={instanceId} uri={videoUrl} radius={16} style={{ width, height: width * 0.5625 }} onOpen={setFullAt} />
      <Pressable accessibilityRole="text" delayLongPress={COPY_AFTER_MS} onLongPress={() => void copyLink(url)} style={styles.below}>
        <Icon name="video" size={14} color={textMuted} />
        <Text numberOfLines={1} style={styles.domain}>
          {title ?? domain} · {domain}
        </Text>
      </Pressable>
      <FullscreenVideo
        uri={videoUrl}
        visible={fullAt !== null}
        startAt={fullAt ?? 0}
        label={title ?? 'Video'}
        onClose={() => setFullAt(null)}
      />
    </View>
  );
}
