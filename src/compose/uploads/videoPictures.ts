import { posterTime } from '@/media/video/posterRules';
import { videoThumbnail, videoThumbnails } from '@/platform/video';

const POSTER = { maxWidth: 720, format: 'webp', quality: 0.75 } as const;

/** The frame that stands for a video, or null when it has none to give. */
export async function makeVideoPoster(
  uri: string,
  durationMs = 0,
  atSeconds = posterTime(durationMs),
): Promise<{ base64: string; width: number; height: number } | null> {
  const frame = await videoThumbnail(uri, atSeconds, POSTER);
  return frame?.base64 ? { base64: frame.base64, width: frame.width, height: frame.height } : null;
}

/** Small frames as local pictures, in the order of the times. */
export const videoFrames = async (uri: string, seconds: number[], maxWidth = 160): Promise<string[]> =>
  (await videoThumbnails(uri, seconds, { maxWidth, format: 'jpeg', quality: 0.7 })).map((frame) => frame.uri);
