import { getNetHealth } from '@/core/rest/netHealth';
import { prefetchImages } from '@/platform/image';
import { createImageWarm } from './createImageWarm';

/** The app's one queue of pictures that somebody is about to see. */
export const imageWarm = createImageWarm({
  load: (url) => prefetchImages([url]),
  allowed: () => getNetHealth() === 'ok',
});
