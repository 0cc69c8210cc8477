/*
 * Supplies the generic photo cropper with what a page's slot needs: ratio, title, zoom limits and
 * a guide drawn over the photo. All of it is worked out from the page's type and the slot, so the
 * same component serves covers and pictures. The remaining props go to PhotoCropper untouched.
 */
import { StyleSheet, View } from 'react-native';
import { type CropperKind, type CropperProps, PhotoCropper } from '@/media/crop/PhotoCropper';
import { MAX_ZOOM } from '@/profile/photos/avatarRules';
import { buzzImageSpec } from '../buzzImages';
import type { BuzzSlot } from './buzzPicture';

interface BuzzImageCropperProps extends CropperProps {
  type: string;
  slot: BuzzSlot;
}

const SHADE = 'rgba(0,0,0,0.6)';
const DOUBLE_TAP = { zoom: 2.5, outFrom: 1.5 };

function kindOf(type: string, slot: BuzzSlot): CropperKind {
  const { dp, cover, dpLabel, coverLabel } = buzzImageSpec(type);
  const { w, h } = slot === 'cover' ? cover : dp;
  const round = slot === 'dp' && dp.shape === 'circle';
  return {
    title: slot === 'cover' ? coverLabel : dpLabel,
    note: 'Everybody who opens the page sees it.',
    ratio: w / h,
    maxZoom: MAX_ZOOM,
    doubleTap: DOUBLE_TAP,
    // What is too small shows when it is encoded.
    problem: () => null,
    // The shade around a circle is one huge ring. At a width of 300 the box is 900 across with a
    // 300 border and an outer radius of 450, which leaves a hole of radius 150; `corners` clips
    // what juts out.
    guide: ({ width }) => (
      <>
        {round && (
          <View style={styles.corners}>
            <View style={{ margin: -width, width: 3 * width, height: 3 * width, borderWidth: width, borderRadius: 1.5 * width, borderColor: SHADE }} />
          </View>
        )}
        <View style={[styles.frame, round && { borderRadius: width / 2 }]} />
      </>
    ),
  };
}

/** Frames a photo in the shape that the page's kind gives its slot. */
export const BuzzImageCropper = ({ type, slot, ...props }: BuzzImageCropperProps) => <PhotoCropper kind={() => kindOf(type, slot)} {...props} />;

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, borderWidth: 2, borderRadius: 4, borderColor: '#FFFFFF', pointerEvents: 'none' },
  corners: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});
