/*
 * Configures PhotoCropper for 16:9 covers and marks the part that the profile header will show.
 * The zoom limit comes from the photo, the dashed lines from the window and the top inset.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { coverVisibleBand, profileCoverHeight } from '../profileGeometry';
import { coverCropProblem, coverMaxZoom } from './coverRules';
import { type CropperKind, type CropperProps, PhotoCropper } from '@/media/crop/PhotoCropper';
import type { Size } from '@/media/crop/photoFrame';

/** Below this a double tap would hardly show. */
const WORTH_A_TAP = 1.4;

/**
 * Built per photo, as the zoom limit differs. A limit of 1.3 makes a double tap go to 1, one of
 * 1.8 to 1.8 and one of 3 to 2.
 */
function cover(photo: Size): CropperKind {
  const maxZoom = coverMaxZoom(photo);
  return {
    title: 'Cover photo',
    note: 'Your profile shows what lies between the dashed lines.',
    ratio: 16 / 9,
    maxZoom,
    doubleTap: { zoom: maxZoom < WORTH_A_TAP ? 1 : Math.min(2, maxZoom), outFrom: WORTH_A_TAP },
    problem: coverCropProblem,
    guide: () => <VisibleBand />,
  };
}

/** The part of a cover that the top of a profile shows, on a phone like this one. */
function VisibleBand() {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const band = coverVisibleBand(width, profileCoverHeight(height, width, top));
  // The whole cover shows, so there is nothing to mark off.
  if (band === 1) return null;
  // Splits the hidden share evenly above and below: a band of 0.75 gives 50 × 0.25, so "12.50%"
  // each.
  const hidden = `${(50 * (1 - band)).toFixed(2)}%` as `${number}%`;
  return (
    <View style={styles.cover}>
      <View style={[styles.hidden, styles.above, { height: hidden }]} />
      <View style={[styles.hidden, styles.below, { height: hidden }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'space-between', pointerEvents: 'none' },
  hidden: { borderStyle: 'dashed', borderColor: 'rgba(255,255,255,0.45)' },
  above: { borderBottomWidth: 1.5 },
  below: { borderTopWidth: 1.5 },
});

export const CoverCropper = (props: CropperProps) => <PhotoCropper kind={cover} {...props} />;
