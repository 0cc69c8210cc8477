import { renderPicture } from '@/platform/imageTools';

/** Rejects when the file is no picture. */
export async function measurePicture(uri: string): Promise<{ width: number; height: number }> {
  const picture = await renderPicture(uri);
  const { width, height } = picture;
  picture.release();
  return { width, height };
}
