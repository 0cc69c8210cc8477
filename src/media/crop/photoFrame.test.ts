/*
 * Checks the plain arithmetic of cropping: how zoom and offset become a rectangle of photo pixels,
 * how small that may get for avatars and covers, and how avatar addresses are read. The expected
 * numbers follow from `coveringScale`, so a change there shifts most of them.
 */
import { avatarFor } from '@/core/rest/Api';
import { avatarCropProblem, avatarSeed, isUploadedAvatar, MAX_ZOOM, workingSize } from '@/profile/photos/avatarRules';
import { coverCropProblem, coverMaxZoom, coverOutputSize } from '@/profile/photos/coverRules';
import { clampOffset, cropRect, yieldingZoom, zoomAround } from './photoFrame';

const tall = { width: 1000, height: 2000 };
const frame = { width: 300, height: 300 };

test('the frame cuts out what it shows', () => {
  // The scale is max(300/1000, 300/2000) = 0.3, so the frame spans 1000 pixels each way, and the
  // spare 1000 in height is split evenly.
  expect(cropRect(tall, frame, 1, 0, 0)).toEqual({ originX: 0, originY: 500, width: 1000, height: 1000 });
  // Twice as large, moved so that the photo's upper left corner lies in the frame's.
  const corner = clampOffset(tall, frame, 2, { x: 999, y: 999 });
  // At scale 0.6 the photo measures 600x1200 points, which leaves (600-300)/2 and (1200-300)/2 to
  // move.
  expect(corner).toEqual({ x: 150, y: 450 });
  expect(cropRect(tall, frame, 2, corner.x, corner.y)).toEqual({ originX: 0, originY: 0, width: 500, height: 500 });
});

test('what lies between the fingers stays there', () => {
  const focal = { x: 40, y: -60 };
  // Undoes offset and zoom, so equal results mean the same spot of the photo.
  const under = (zoom: number, { x, y }: { x: number; y: number }) => [(focal.x - x) / zoom, (focal.y - y) / zoom];
  const before = { x: 10, y: 20 };
  expect(under(2.5, zoomAround(before, focal, 1.2, 2.5))).toEqual(under(1.2, before).map((value) => expect.closeTo(value)));
  // Half a step below 1 gives 1 - 0.5 * 0.35; one step above the limit adds 0.2.
  expect([0.5, 2, MAX_ZOOM + 1].map((zoom) => yieldingZoom(zoom, MAX_ZOOM))).toEqual([0.825, 2, MAX_ZOOM + 0.2]);
});

test('too few pixels are refused, with the reason', () => {
  const small = { width: 399, height: 900 };
  expect([398, 397.9].map((width) => avatarCropProblem(tall, width))).toEqual([null, expect.stringMatching(/^Zoomed in too far/)]);
  expect(avatarCropProblem(small, 300)).toBe('This photo is too small. Pick one at least 400x400.');

  const wide = { width: 3200, height: 1800 };
  const crop = (photo: typeof wide, zoom: number) => cropRect(photo, { width: 320, height: 180 }, zoom, 0, 0);
  // 3200/4 = 800 pixels, the least width a cover takes.
  expect(coverMaxZoom(wide)).toBe(4);
  expect(coverCropProblem(wide, crop(wide, 4))).toBeNull();
  expect(coverCropProblem(wide, crop(wide, 4.1))).toMatch(/^Zoomed in too far/);
  const little = { width: 900, height: 440 };
  expect(coverMaxZoom(little)).toBe(1);
  expect(coverCropProblem(little, crop(little, 1))).toBe('This photo is too small for a cover. Pick one at least 800x450.');
  expect([1, 4].map((zoom) => coverOutputSize(crop(wide, zoom)))).toEqual([{ width: 1600, height: 900 }, { width: 800, height: 450 }]);
});

test('a working copy is large enough to zoom into; one of unknown size stays as it is', () => {
  expect(workingSize(6000, 4000)).toEqual({ width: 3240, height: 2160 });
  expect(workingSize(0, 4000)).toEqual({ width: 0, height: 4000 });
});

test('photos and mascots are told apart by their address', () => {
  const mascot = avatarFor('Tara B');
  expect([mascot, 'https://q.test/media/avatar/1/2', null].map(isUploadedAvatar)).toEqual([false, true, false]);
  // The last address ends in a bare percent sign, which is a malformed escape and has to yield
  // null instead of throwing.
  expect([mascot, 'https://q.test/a?seed=Tara', `${mascot}%`, null].map(avatarSeed)).toEqual(['Tara B', null, null, null]);
});
