import { forgetStream, streamOf } from '@/platform/webRtc';

/** The streams of several people's tracks. One stays the same for as long as its track does, so that its picture never blinks. */
export function createPictures() {
  const shown = new Map<string, { track: MediaStreamTrack; stream: MediaStream }>();

  function forget(id: string): void {
    forgetStream(shown.get(id)?.stream ?? null);
    shown.delete(id);
  }

  return {
    of(id: string, track: MediaStreamTrack | null): MediaStream | null {
      const before = shown.get(id);
      if (before?.track === track) return before?.stream ?? null;
      forget(id);
      if (!track) return null;
      const stream = streamOf([track]);
      shown.set(id, { track, stream });
      return stream;
    },

    keepOnly(ids: readonly string[]): void {
      for (const id of shown.keys()) if (!ids.includes(id)) forget(id);
    },
  };
}
