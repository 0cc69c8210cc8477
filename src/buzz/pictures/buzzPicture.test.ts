/*
 * Checks which sizes renderBuzzImage asks the encoder for, and which crops it refuses, without
 * encoding anything.
 */
import type { PickedPhoto } from '@/media/crop/photoFrame';

// The encoder answers with the sizes it was given, written as text, so `data` and `thumb` in the
// table below are sizes.
jest.mock('@/media/crop/encodePhoto', () => ({
  encodePhoto: async (_photo: unknown, _crop: unknown, { size, small }: Record<'size' | 'small', { width: number; height: number }>) => ({
    data: `${size.width}x${size.height}`,
    small: `${small.width}x${small.height}`,
    previewUri: '',
  }),
}));
const { renderBuzzImage } = require('./buzzPicture') as typeof import('./buzzPicture');

const photo: PickedPhoto = { uri: 'a.jpg', width: 4000, height: 3000 };

// A movie cover is 1280 wide at most: 640 pixels across give a scale of 0.5, hence 640x360, while
// 3200 stay at 1280x720.
test.each([
  ['movie', 'cover', 3200, '1280x720', '640x360'],
  ['movie', 'cover', 640, '640x360', '640x360'],
  ['movie', 'dp', 300, '300x450', '256x384'],
  ['movie', 'dp', 199, null, null],
  ['college', 'cover', 350, null, null],
] as const)('%s %s, %d pixels across', async (type, slot, width, data, thumb) => {
  const made = renderBuzzImage(photo, { originX: 10, originY: 20, width, height: 100 }, type, slot);
  if (data) expect(await made).toMatchObject({ data, thumb, crop: { x: 10, y: 20, w: width, h: 100, srcW: 4000, srcH: 3000 } });
  else await expect(made).rejects.toThrow('That photo is too small for this. Pick a sharper one.');
});
