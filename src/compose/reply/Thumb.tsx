/*
 * Draws one attached picture as a square tile with a remove button in its corner. The props alone
 * decide its state: an error turns the tile into a retry button, a progress value puts a spinner
 * over it, and with neither it is a plain image. A progress of 0 still counts as uploading,
 * because only undefined means none.
 */
import { ActivityIndicator, Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Image } from '@/platform/image';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';

interface ThumbProps {
  uri: string;
  /** From 0 to 1 while it uploads. */
  progress?: number;
  /**
   * Only its presence matters here; the text itself is not shown on the tile.
   */
  error?: string;
  onRemove: () => void;
  /**
   * Reached only with an error, as the tile is disabled otherwise. A GIF goes without it.
   */
  onRetry?: () => void;
  /** What its remove button says. */
  label: string;
}

/** A picture that goes out with a reply. */
export function Thumb({ uri, progress, error, onRemove, onRetry, label }: ThumbProps) {
  const styles = useStyles();
  return (
    <View>
      <Pressable
        role={error ? 'button' : 'img'}
        aria-label={error ? 'Upload failed, tap to retry' : 'Attached image'}
        disabled={!error}
        onPress={onRetry}
        style={styles.tile}
      >
        <Image source={uri} contentFit="cover" style={styles.cover} />
        {progress !== undefined && (
          <View style={[styles.cover, styles.veil]}>
            <ActivityIndicator color={C.white} />
          </View>
        )}
        {error && (
          <View style={[styles.cover, styles.veil, styles.failed]}>
            <Text {...dense} style={styles.retry}>
              Retry
            </Text>
          </View>
        )}
      </Pressable>
      <Pressable role="button" aria-label={label} hitSlop={10} onPress={onRemove} style={styles.remove}>
        <Icon name="close" size={13} color={C.white} weight="bold" />
      </Pressable>
    </View>
  );
}

/**
 * The picture and its veils share the cover style, so they lie exactly on top of each other. The
 * failed style has to follow veil in the list for its red to win. The remove button is a circle of
 * 22, and its hit slop of 10 on each side makes it 42 to the touch.
 */
const useStyles = makeStyles((c) => ({
  tile: { width: 72, height: 72, overflow: 'hidden', borderRadius: radius.sm, backgroundColor: c.mediaPlaceholder },
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  veil: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.45)' },
  failed: { backgroundColor: 'rgba(158,26,30,0.78)' },
  retry: { fontFamily: F.black, fontSize: 13, color: C.white },
  remove: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: 'rgba(14,26,31,0.78)',
  },
}));
