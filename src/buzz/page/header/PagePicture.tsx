/*
 * Shows an entity's picture in a thin frame, with a percentage over it during an upload and a
 * camera badge where it may be changed. The presence of onEdit decides the role, the spoken label,
 * the badge and whether touches are caught at all. A draft's preview takes precedence over the
 * stored pictures, so a new choice is visible before the page's own data changes.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { BuzzArt, cornerOf } from '../../BuzzArt';
import type { BuzzEntityPage } from '../../buzzEntityPage';
import { buzzImageSpec } from '../../buzzImages';
import type { BuzzImageDraft } from '../../pictures/pictureDrafts';

const CORNER = 26;
const RIM = 3;

interface PagePictureProps {
  entity: BuzzEntityPage['entity'];
  height: number;
  draft: BuzzImageDraft;
  /** Missing where the viewer may not change it. */
  onEdit?: () => void;
}

/** A page's picture in its frame, with what is happening to it. */
export function PagePicture({ entity, height, draft: { preview, status, progress }, onEdit }: PagePictureProps) {
  const { dp, dpLabel } = buzzImageSpec(entity.type);
  // The frame's corner is this one plus the rim, which keeps both curves concentric: an inner
  // corner of 26 gets an outer one of 29.
  const corner = cornerOf(dp.shape, height, CORNER);
  // The picture falls back from preview to dp_url to image_url, and image_url is then cleared so
  // that BuzzArt is left with the one chosen here. Progress is a fraction: 0.426 reads as 43%.
  return (
    <Pressable
      role={onEdit ? 'button' : 'img'}
      aria-label={onEdit ? `Change ${dpLabel.toLowerCase()}` : `${entity.name} ${dpLabel.toLowerCase()}`}
      disabled={!onEdit}
      onPress={onEdit}
      style={[styles.frame, { borderRadius: corner + RIM }, !onEdit && styles.still]}
    >
      <BuzzArt e={{ ...entity, dp_url: preview ?? entity.dp_url ?? entity.image_url, image_url: null }} size={height} r={CORNER} />
      {status === 'uploading' && (
        <View style={[styles.veil, { borderRadius: corner }]}>
          <Text {...dense} aria-live="polite" style={styles.percent}>
            {Math.round(100 * progress)}%
          </Text>
        </View>
      )}
      {onEdit && (
        <View style={styles.badge}>
          <BuzzIcon name="camera" size={18} />
        </View>
      )}
    </Pressable>
  );
}

/**
 * The veil is inset by the rim and so dims the picture but not its frame. The badge hangs 4 points
 * outside, which needs a frame that doesn't clip.
 */
const styles = StyleSheet.create({
  frame: { padding: RIM, backgroundColor: 'rgba(255,255,255,0.18)' },
  still: { pointerEvents: 'none' },
  veil: {
    position: 'absolute',
    top: RIM,
    right: RIM,
    bottom: RIM,
    left: RIM,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  percent: { fontFamily: F.black, fontSize: 16, color: C.white },
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: C.white,
  },
});
