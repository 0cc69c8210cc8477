/*
 * Offers the crop presets as a rail of chips and hands the pressed id to the tray, which reshapes
 * the photos. The current preset comes from the tray's own store and the first photo from the
 * store of its uploads, so the rail follows both and is gone when the post has no photo. Each chip
 * bears a small outline in its ratio; a preset without a ratio borrows the shape of that first
 * photo.
 */
import { Text, View } from 'react-native';
import { useStore } from 'zustand';
import { CROP_PRESETS } from '@/media/cropPresets';
import { composeAspect } from '@/media/mediaBoxes';
import { dense } from '@/ui/fitText';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { radius, slopFor, typo } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import type { MediaTray } from './mediaTray';

const GLYPH = 14;
const LEAST = 6;
/**
 * Serves both the chip's minimum height and its touch slop, so the two change together.
 */
const HEIGHT = 36;

/**
 * The longer side is GLYPH and the shorter one follows the ratio, though never below LEAST. A
 * ratio of 2 gives 14 by 7; a ratio of 3 gives 14 by 6 instead of 4.7.
 */
const glyphSize = (ratio: number) =>
  ratio >= 1 ? { width: GLYPH, height: Math.max(LEAST, GLYPH / ratio) } : { width: Math.max(LEAST, GLYPH * ratio), height: GLYPH };

/** One shape for all photos of the post. */
export function CropChips({ tray }: { tray: MediaTray }) {
  const styles = useStyles();
  const current = useStore(tray.store, ({ preset }) => preset);
  // Once a photo is cropped, its `src` holds the uncropped size, so the outline for the original
  // shape is measured from that and not from the cut picture.
  const photo = useStore(tray.uploads.store, ({ items }) => items.find(({ type }) => type === 'image'));
  if (!photo) return null;
  return (
    <HRail style={styles.row} outerStyle={styles.edge} accessibilityLabel="Shape of the photos">
      {CROP_PRESETS.map(({ id, label, ratio }) => {
        const on = id === current;
        return (
          <PressScale
            key={id}
            role="radio"
            aria-checked={on}
            aria-label={ratio === null ? 'Original shape' : `Crop to ${label}`}
            feedback="none"
            hitSlop={slopFor(HEIGHT)}
            onPress={() => tray.choosePreset(id)}
            style={[styles.chip, on && styles.on]}
          >
            <View style={[styles.glyph, glyphSize(ratio ?? composeAspect(photo.src ?? photo)), on && styles.glyphOn]} />
            <Text {...dense} style={[styles.label, on && styles.labelOn]}>
              {label}
            </Text>
          </PressScale>
        );
      })}
    </HRail>
  );
}

/**
 * `edge` pulls the rail 16 past its parent on both sides and `row` pads it by as much, so chips
 * start in line with the rest yet scroll out to the edge.
 */
const useStyles = makeStyles((c) => ({
  edge: { marginHorizontal: -16 },
  row: { gap: 8, paddingHorizontal: 16, paddingVertical: 6 },
  chip: {
    minHeight: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: radius.pill,
    borderWidth: 1.5,
    borderColor: c.chipBorder,
    backgroundColor: c.chipBg,
  },
  on: { borderColor: c.text, backgroundColor: c.text },
  glyph: { borderWidth: 2, borderRadius: 2, borderColor: c.textBody },
  glyphOn: { borderColor: c.textInverse },
  label: { ...typo.captionStrong, color: c.textBody },
  labelOn: { color: c.textInverse },
}));
