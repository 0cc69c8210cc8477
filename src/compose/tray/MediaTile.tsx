/*
 * Draws one draft of the post and layers the state of its upload over the picture. While it waits,
 * a shade with a percentage and a bar lies on top; after a failure that layer is a button that
 * shows the reason and tries again. The corner buttons are drawn last, so they stay above either
 * layer and can still be pressed. The tile keeps no upload state of its own: it reads the draft
 * and `reworked`, and presses go back through the callbacks.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { clipDurationMs } from '@/media/video/clipRules';
import { fmtTime } from '@/media/mediaLabels';
import { Image } from '@/platform/image';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import { coverTimeOf, type MediaDraft } from '../uploads/mediaDraft';
import { useVideoFrames } from './useVideoFrames';

interface MediaTileProps {
  draft: MediaDraft;
  /** "Photo 2", for those who listen. */
  name: string;
  /** Its crop or cover is being made anew. */
  reworked: boolean;
  onRemove: () => void;
  onRetry: () => void;
  /**
   * When left out, no edit corner is drawn and the error text gets the full width.
   */
  onEdit?: () => void;
}

/** A photo or video of the new post, with how far its upload is. */
export function MediaTile({ draft, name, reworked, onRemove, onRetry, onEdit }: MediaTileProps) {
  const styles = useStyles();
  const { type, uri, state, progress, error } = draft;
  // Progress is a fraction of 1, so 0.347 becomes 35. The text, the bar's width and the spoken
  // value all use this number.
  const percent = Math.round(progress * 100);
  // A reworked draft counts as waiting even when its state is `done` or `error`, because what it
  // uploaded no longer fits. Of the waiting states only `uploading` shows a number.
  const waiting = reworked || state === 'queued' || state === 'uploading';
  // A missing or zero length draws no badge. The `!!` below matters: a bare 0 would be rendered as
  // text outside a Text, which React Native does not allow.
  const length = clipDurationMs(draft);
  return (
    <View style={[styles.tile, type === 'video' && styles.video]}>
      {type === 'video' ? <VideoPicture draft={draft} /> : <Image source={uri} contentFit="cover" accessibilityLabel={name} style={styles.picture} />}
      {waiting && (
        <View role="progressbar" aria-label={`Uploading ${name}`} aria-valuenow={percent} style={[styles.picture, styles.shade]}>
          <Text {...dense} style={styles.percent}>
            {state === 'uploading' ? `${percent}%` : '…'}
          </Text>
          <View style={[styles.bar, { width: `${percent}%` }]} />
        </View>
      )}
      {state === 'error' && !reworked && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${error}. Try ${name} again`}
          onPress={() => {
            haptic.tap();
            onRetry();
          }}
          style={[styles.picture, styles.shade, styles.failed, onEdit && styles.besideEdit]}
        >
          <Icon name="refresh" size={20} color={C.white} weight="bold" />
          <Text {...dense} numberOfLines={3} style={styles.error}>
            {error}
          </Text>
        </Pressable>
      )}
      {type === 'video' && !!length && (
        <Text {...dense} style={[styles.badge, styles.length]}>
          {fmtTime(length / 1000)}
        </Text>
      )}
      {onEdit && <Corner label={`Edit ${name}`} icon="edit" style={styles.edit} onPress={onEdit} />}
      <Corner label={`Remove ${name}`} icon="close" style={styles.remove} onPress={onRemove} />
    </View>
  );
}

/**
 * Asks for a single frame at the draft's cover time, so another cover gives another picture. Until
 * it is there, an empty box lets the tile's placeholder colour show through.
 */
function VideoPicture({ draft }: { draft: MediaDraft }) {
  const styles = useStyles();
  const [frame] = useVideoFrames(draft.uri, [coverTimeOf(draft)]);
  return frame === undefined ? <View style={styles.picture} /> : <Image source={frame} contentFit="cover" style={styles.picture} />;
}

interface CornerProps {
  label: string;
  icon: IconName;
  /**
   * Must bring the offsets: the shared corner style makes the button absolute and round but gives
   * it no place.
   */
  style: object;
  onPress: () => void;
}

function Corner({ label, icon, style, onPress }: CornerProps) {
  const styles = useStyles();
  // The tick comes before the callback, which may take this very tile away.
  const press = () => {
    haptic.tick();
    onPress();
  };
  // The slop adds 10 around the 26 wide circle, but React Native does not let it reach past the
  // parent, so towards the outside it ends at the tile's edge.
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={label} hitSlop={10} onPress={press} style={[styles.badge, styles.corner, style]}>
      <Icon name={icon} size={14} color={C.white} weight="bold" />
    </Pressable>
  );
}

/**
 * `besideEdit` pads by 34 because the edit corner takes 26 plus its offset of 5, which leaves 3
 * between it and the text. `failed` has to follow `shade` in the style list, since its darker
 * background replaces the other.
 */
const useStyles = makeStyles((c) => ({
  tile: { width: 92, height: 92, overflow: 'hidden', borderRadius: radius.md, backgroundColor: c.mediaPlaceholder },
  video: { width: 128 },
  picture: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  shade: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.45)' },
  percent: { fontFamily: F.black, fontSize: 15, fontVariant: ['tabular-nums'], color: C.white },
  bar: { position: 'absolute', left: 0, bottom: 0, height: 4, backgroundColor: C.yellow },
  failed: { gap: 2, paddingTop: 22, paddingHorizontal: 6, backgroundColor: 'rgba(0,0,0,0.68)' },
  besideEdit: { paddingRight: 34 },
  error: { fontFamily: F.bold, fontSize: 10.5, lineHeight: 13, textAlign: 'center', color: C.white },
  badge: { position: 'absolute', backgroundColor: 'rgba(14,26,31,0.72)' },
  length: { top: 6, left: 6, paddingHorizontal: 7, borderRadius: radius.pill, fontFamily: F.heavy, fontSize: 12, lineHeight: 18, color: C.white },
  corner: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center', borderRadius: 13 },
  remove: { top: 5, right: 5 },
  edit: { right: 5, bottom: 7 },
}));
