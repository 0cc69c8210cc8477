/*
 * Checks that disposing a street's kit frees the shapes of its near and far blocks, with small
 * boxes in place of the real models and sheet.
 */
import { Geo } from '@/games/stage3d/toon/Geo';
import { SPECS } from './streetSpecs';

const builtModels = jest.fn();
jest.mock('./signs', () => ({ SHEET: 1 }));
jest.mock('./streetModels', () => ({ builtModels }));
/**
 * Loaded with require because an import would be hoisted above the lines before it, and the module
 * needs both mocks and `builtModels` to be ready.
 */
const { buildStreet } = require('./buildStreet') as typeof import('./buildStreet');

const shape = () => new Geo().box(1, 1, 1, [], '#FFFFFF').build();

test.each([SPECS.high, SPECS.mid])('a street of quality $tier leaves no block on the GPU', (spec) => {
  const [near, far] = [[shape(), shape()], [shape(), shape()]]; // prettier-ignore
  builtModels.mockReturnValue({
    atlas: new Uint8Array(4), sky: { high: shape(), mid: shape() }, kites: shape(), near, far, strip: shape(), gate: shape(),
    obstacles: [], cone: shape(), foods: [], powers: [], ring: shape(), skater: { boy: shape(), girl: shape() }, uncle: shape(),
  }); // prettier-ignore
  const freed = new Set<unknown>();
  const blocks = [...near, ...far];
  for (const block of blocks) block.addEventListener('dispose', () => freed.add(block));
  buildStreet(spec, 320, 600, 8, 'boy').kit.dispose();
  // Two near and two far shapes make 4. A set counts a shape once, so disposing one twice cannot
  // make up for another that was left.
  expect(freed.size).toBe(blocks.length);
});
