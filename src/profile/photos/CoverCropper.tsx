import { coverCropProblem, coverMaxZoom } from './coverRules';
import { type CropperKind, type CropperProps, PhotoCropper } from './PhotoCropper';
import type { Size } from './photoFrame';

/** Below this a double tap would hardly show. */
const WORTH_A_TAP = 1.4;

function cover(photo: Size): CropperKind {
  const maxZoom = coverMaxZoom(photo);
  return {
    title: 'Cover photo',
    note: 'Keep faces near the middle. Small phones trim the edges.',
    ratio: 16 / 9,
    maxZoom,
    doubleTap: { zoom: maxZoom < WORTH_A_TAP ? 1 : Math.min(2, maxZoom), outFrom: WORTH_A_TAP },
    problem: coverCropProblem,
  };
}

export const CoverCropper = (props: CropperProps) => <PhotoCropper kind={cover} {...props} />;
