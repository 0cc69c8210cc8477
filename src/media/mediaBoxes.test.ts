/*
 * Pins down how photos and videos are boxed, tiled and cut, with plain width and height records in
 * place of real media. Expected numbers are whole pixels, so the cases also fix how each function
 * rounds.
 */
import { centerCrop, cropForPreset } from './cropPresets';
import { clampRatio, feedBox, mediaGridLayout, ratioOf, singleHeight } from './mediaBoxes';

const sized = (width: number, height: number) => ({ width, height });

// At 360 wide, 4:5 gives 450. The tall video would need 640 but stops at 800 × 0.7 = 560, and the
// panorama is held to 360 / 1.91, about 188.
test.each([
  ['a portrait photo', sized(1080, 1350), 800, 450, false],
  ['a tall video, held to 70 % of the screen', sized(1080, 1920), 800, 560, true],
  ['a panorama', sized(4000, 1000), 800, 188, true],
  ['a photo without a size', {}, 800, 360, false],
  ['a photo without a size on a short screen', {}, 400, 280, true],
])('the box of %s', (_, media, windowHeight, height, cropped) => {
  expect(feedBox(media, 360, windowHeight)).toMatchObject({ width: 360, height, cropped });
});

test('sizes that make no sense count as square', () => {
  expect(ratioOf(sized(0, 100))).toBe(1);
  // Too wide and too narrow go to the nearest limit; NaN and negative ratios become 1.
  expect([5, 0.2, Number.NaN, -1].map((ratio) => clampRatio(ratio))).toEqual([1.91, 0.5625, 1, 1]);
});

// On the wide screen 500 × 1.25 = 625 exceeds the fixed limit of 510.
test.each([
  ['square', sized(900, 900), 360, 360],
  ['4:5', sized(800, 1000), 360, 450],
  ['9:16', sized(900, 1600), 360, 450],
  ['4:1', sized(4000, 1000), 360, 188],
  ['4:5 on a wide screen', sized(800, 1000), 500, 510],
])('a lone photo, %s', (_, photo, width, height) => {
  expect(singleHeight(photo, width)).toBe(height);
});

test('two to four photos fill one rectangle but for the gaps', () => {
  const tiles = (count: number, width: number) =>
    mediaGridLayout(Array.from({ length: count }, () => ({})), width)?.tiles.map(({ x, y, w, h }) => [x, y, w, h]);
  // 361 less the gap of 2 leaves 359: the left tile gets 179 and the right one the odd pixel.
  expect(tiles(2, 361)).toEqual([[0, 0, 179, 203], [181, 0, 180, 203]]);
  expect(tiles(3, 360)).toEqual([[0, 0, 179, 203], [181, 0, 179, 100], [181, 102, 179, 101]]);
  expect(tiles(4, 360)).toEqual([[0, 0, 179, 100], [181, 0, 179, 100], [0, 102, 179, 101], [181, 102, 179, 101]]);
  // No photos, five photos and no width have no grid.
  expect([tiles(0, 360), tiles(5, 360), tiles(2, 0)]).toEqual([undefined, undefined, undefined]);
});

// The 4:5 cut takes 100 off the top and 150 off the bottom, whereas 1:1 takes 500 off each. Null
// means nothing to cut: the shape already fits, the preset is "original" or unknown, or a side is
// 0.
test.each([
  ['4:5', 3000, 4000, [0, 100, 3000, 3750]],
  ['1:1', 3000, 4000, [0, 500, 3000, 3000]],
  ['9:16', 4000, 3000, [1156, 0, 1687, 3000]],
  ['4:5', 1080, 1350, null],
  ['original', 1080, 1080, null],
  ['3:7', 1080, 1080, null],
  ['1:1', 0, 1080, null],
] as const)('cut to %s from %d × %d', (preset, width, height, kept) => {
  const crop = cropForPreset(width, height, preset);
  expect(crop && [crop.originX, crop.originY, crop.width, crop.height]).toEqual(kept);
});

test('a cut never leaves the photo', () => {
  // The origin stops at 400 - 100 = 300, where the cut touches the bottom edge.
  expect(centerCrop(100, 400, 1, 2)).toEqual({ originX: 0, originY: 300, width: 100, height: 100 });
  expect(centerCrop(1, 1000, 500)).toMatchObject({ width: 1, height: 1 });
});
