import { useEffect, useState } from 'react';
import { videoFrames } from '../uploads/videoPictures';

/** Small pictures of these moments; none until they are there, or when the video gives none. */
export function useVideoFrames(uri: string, seconds: readonly number[]): readonly string[] {
  const wanted = seconds.join();
  const [frames, setFrames] = useState<readonly string[]>([]);
  useEffect(() => {
    let current = true;
    videoFrames(uri, wanted.split(',').map(Number)).then(
      (made) => current && setFrames(made),
      () => current && setFrames([]),
    );
    return () => void (current = false);
  }, [uri, wanted]);
  return frames;
}
