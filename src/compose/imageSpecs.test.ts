/*
 * Pins down the numbers by which pictures are shrunk: the qualities and edges tried in turn, the
 * side that gets scaled, and the limits that decide about size and thumbnails.
 */
import { b64Bytes, encodeSteps, fitLongEdge, IMAGE_SPECS, needsThumb, qualityLadder } from './imageSpecs';

// A start of 0.3 is below the floor at once, so the floor of 0.4 is the whole ladder.
test.each([
  [[0.82, 4, 0.12], [0.82, 0.7, 0.58, 0.46]],
  [[0.8, 3, 0.2], [0.8, 0.6, 0.4]],
  [[0.5], [0.5]],
  [[0.3], [0.4]],
] as [[number, number?, number?], number[]][])('the ladder of %j is %j', (start, ladder) => {
  expect(qualityLadder(...start)).toEqual(ladder);
});

// Edges shrink by 0.8 while they reach 720: 1080 gives 864, but 691 is too small. A thumbnail
// starts below that and varies only in quality.
test.each([
  ['photo', '1600@0.78 1600@0.63 1600@0.48 1280@0.6 1024@0.6 819@0.6'],
  ['card', '1920@0.85 1920@0.7 1920@0.55 1536@0.6 1229@0.6 983@0.6 786@0.6'],
  ['avatar', '1080@0.8 1080@0.65 1080@0.5 864@0.6'],
  ['avatarThumb', '128@0.75 128@0.6 128@0.45'],
] as const)('a %s is tried at %s', (name, steps) => {
  expect(encodeSteps(IMAGE_SPECS[name]).map(({ edge, quality }) => `${edge}@${quality}`).join(' ')).toBe(steps);
});

// A square is scaled by its width, and so is a picture of unknown size.
test.each([
  [900, 600, null],
  [1600, 1600, null],
  [3000, 4000, { height: 1600 }],
  [3000, 3000, { width: 1600 }],
  [undefined, undefined, { width: 1600 }],
])('a picture of %p by %p is scaled to %j', (width, height, size) => {
  expect(fitLongEdge(width, height, 1600)).toEqual(size);
});

test('sizes that decide', () => {
  // Three quarters of the base64 length gives the bytes; 480 * 1.25 makes 600 the last width
  // without a thumbnail.
  expect([b64Bytes('x'.repeat(2_097_152)), needsThumb(600), needsThumb(601), needsThumb(undefined)]).toEqual([1_572_864, false, true, false]);
});
