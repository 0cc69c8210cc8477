import { route } from '@/core/rest/route';

export const postMediaPath = route`/v1/media/post`; // POST {kind, data, contentType, width, height, durationMs, trimStartMs, trimEndMs} → {url, durationMs, trimStartMs, trimEndMs}
