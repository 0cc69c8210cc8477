/*
 * Hands a post's picture or film to the media store and answers with its address and the timings
 * that came along.
 */
import { readInput } from '../input';
import { absolute } from '../media/media';
import { asker, type Services } from '../services';

/** Pictures and films of posts. */
export function uploads({ app, media }: Services): void {
  app.post('/v1/media/post', async (c) => {
    const input = await readInput(c);
    const kind = input.oneOf('kind', ['image', 'video']);
    // Reading a number that wasn't sent would refuse the request, so only the timings present are
    // read, and before the upload begins.
    const details = ['durationMs', 'trimStartMs', 'trimEndMs'].filter((name) => input.has(name));
    const said = Object.fromEntries(details.map((name) => [name, input.number(name, { min: 0 })]));
    const path = await media.upload(input, asker(c), 'post', kind === 'image' ? 'picture' : 'any');
    return c.json({ url: absolute(c, path), ...said });
  });
}
