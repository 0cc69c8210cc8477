/*
 * Serves GIFs and stickers from files in the repository, for both the trending and the search
 * route. The list of GIFs is read once at the start, and the pictures themselves on each request,
 * when they are handed to the media store for an address. Both shelves have the same shape, so one
 * handler serves them.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { Context } from 'hono';
import { gifSearchPath, gifTrendingPath } from '@/core/rest/routes';
import type { GifItem } from '@/core/rest/apiChats';
import { absolute } from '../../media/media';
import type { Services } from '../../services';

interface Drawn extends Pick<GifItem, 'title' | 'width' | 'height'> {
  /** What else finds it. */
  tags: string;
  /** From the root of the repository. */
  file: string;
}

/** GIFs live with their maker, or with the stand-in for that service; pictures are uploaded here. */
export const isGifAddress = (address: string): boolean => /^(https:\/\/(media\d?|i)\.giphy\.com\/\S{1,500}|\/media\/chat\/gifs\/[0-9a-f]{24})$/.test(address);

const ROOT = path.resolve(__dirname, '../../..');
const GIFS = 'server/town/gifs';

const STICKERS: Drawn[] = [
  ['like', 'Fire', 'hot like nice'],
  ['love', 'Love', 'heart pyaar'],
  ['laugh', 'Haha', 'lol laugh funny'],
  ['wow', 'Wow', 'omg what shocked'],
  ['sad', 'Sad', 'cry sorry'],
  ['angry', 'Angry', 'gussa mad'],
  ['savage', 'Savage', 'cool roast'],
].map(([name, title, tags]) => ({ title: title!, tags: tags!, file: `assets/brand/reactions/${name}-animated.webp`, width: 192, height: 192 }));

/** Stands in for the hosted GIF service with moving pictures of our own. */
export function gifs({ app, media }: Services): void {
  // A missing or malformed list throws here, at the start, and not during a request. The prefix
  // makes each path count from the root, like those of the stickers.
  const drawn = JSON.parse(readFileSync(path.join(ROOT, GIFS, 'gifs.json'), 'utf8')) as Drawn[];
  const shelves = { gifs: drawn.map((gif) => ({ ...gif, file: `${GIFS}/${gif.file}` })), stickers: STICKERS };

  const answer = (c: Context) => {
    // Without words every() is true for each picture, so the whole shelf comes back; that is why
    // the trending route can share this handler.
    const words = (c.req.query('q') ?? '').toLowerCase().split(/\s+/).filter(Boolean);
    // Each word must occur somewhere in the title or tags, in any order and also inside a word:
    // "hot fire" finds Fire, and "lau" finds Haha.
    const found = shelves[c.req.query('type') === 'stickers' ? 'stickers' : 'gifs'].filter(({ title, tags }) =>
      words.every((word) => `${title} ${tags}`.toLowerCase().includes(word)),
    );
    const items = found.map(({ file, title, width, height }): GifItem => {
      const url = absolute(c, media.keep('gifs', 'chat', readFileSync(path.join(ROOT, file)), 'image/webp'));
      return { id: file, title, url, preview: url, still: '', width, height };
    });
    return c.json({ configured: true, items });
  };
  app.get(gifTrendingPath.pattern, answer);
  app.get(gifSearchPath.pattern, answer);
}
