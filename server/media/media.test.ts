import { Hono } from 'hono';
import sharp from 'sharp';
import { Database } from '../database';
import { startTown, type TestServer } from '../testing';
import { inMemory } from './bytes';
import { createMedia } from './media';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());

test('an upload comes back whole, in sizes and in ranges, and can be posted', async () => {
  const picture = await sharp({ create: { width: 900, height: 600, channels: 3, background: '#ffc21a' } }).webp().toBuffer();
  const { url } = await town.ask('zoya', 'POST', '/v1/media/post', { kind: 'image', contentType: 'image/webp', data: picture.toString('base64') });
  const bytes = async (address: string, range?: string) => {
    const answer = await fetch(address, { headers: range ? { range } : {} });
    return { status: answer.status, length: answer.headers.get('content-range'), content: Buffer.from(await answer.arrayBuffer()) };
  };
  expect((await bytes(url)).content.equals(picture)).toBe(true);
  expect(await sharp((await bytes(`${url}/640`)).content).metadata()).toMatchObject({ width: 640, format: 'webp' });
  expect((await bytes(`${url}/641`)).status).toBe(404);

  const size = picture.length;
  const ranges: [string, number, string, Buffer?][] = [
    ['bytes=0-3', 206, `bytes 0-3/${size}`, picture.subarray(0, 4)],
    ['bytes=10-', 206, `bytes 10-${size - 1}/${size}`, picture.subarray(10)],
    ['bytes=-5', 206, `bytes ${size - 5}-${size - 1}/${size}`, picture.subarray(-5)],
    [`bytes=${size}-`, 416, `bytes */${size}`],
  ];
  for (const [range, status, length, content] of ranges) {
    const part = await bytes(url, range);
    expect([range, part.status, part.length]).toEqual([range, status, length]);
    if (content) expect(part.content.equals(content)).toBe(true);
  }

  const { post } = await town.ask('zoya', 'POST', '/v1/posts', { type: 'image', media: [{ type: 'image', url, width: 900, height: 600 }] });
  expect(post.media).toEqual([{ type: 'image', url, width: 900, height: 600 }]);
  expect((await town.ask('kabir', 'GET', '/v1/users/zoya/media?kind=photo')).items[0]).toMatchObject({ postId: post.id, url, count: 1 });
});

test('a picture that was cut off on its way shows what there is of it, and no other address of this server passes for one', async () => {
  const noise = { type: 'gaussian', mean: 128, sigma: 40 } as const;
  const picture = await sharp({ create: { width: 900, height: 600, channels: 3, background: '#ffc21a', noise } }).jpeg().toBuffer();
  const data = picture.subarray(0, picture.length / 2).toString('base64');
  const { url } = await town.ask('zoya', 'POST', '/v1/media/post', { kind: 'image', contentType: 'image/jpeg', data });
  expect((await fetch(`${url}/640`)).status).toBe(200);
  for (const wrong of [`${town.url}/media/../mails`, `${url}${'0'.repeat(9000)}`]) {
    expect(await town.ask('zoya', 'POST', '/v1/posts', { type: 'image', media: [{ type: 'image', url: wrong }] })).toMatchObject({ status: 400 });
  }
});

test('a film of 12 MB gets through', async () => {
  const film = Buffer.alloc(12 * 1024 * 1024);
  film.write('ftypisom', 4);
  const answer = await town.ask('zoya', 'POST', '/v1/media/post', { kind: 'video', contentType: 'video/mp4', data: film.toString('base64'), durationMs: 5000 });
  expect(answer).toMatchObject({ status: 200, durationMs: 5000 });
});

test('a file that could not be written is not taken for one that is there', () => {
  const db = new Database(null);
  const files = inMemory();
  const media = createMedia(new Hono(), db, files);
  db.open();
  const keep = () => media.keep('zoya', 'chat', Buffer.from('OggS'), 'audio/ogg');
  const full = jest.spyOn(files, 'write').mockImplementation(() => {
    throw new Error('no space left');
  });
  expect(keep).toThrow();
  full.mockRestore();
  expect(files.read(keep().split('/').at(-1)!)?.toString()).toBe('OggS');
});
