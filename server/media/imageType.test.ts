import { sniffImageType } from './imageType';

test('a picture is told by how its file begins', () => {
  expect(['RIFF1234WEBP', 'GIF89a', '\xff\xd8\xff'].map((mark) => sniffImageType(Buffer.from(mark, 'latin1')))).toEqual(['image/webp', null, 'image/jpeg']);
});
