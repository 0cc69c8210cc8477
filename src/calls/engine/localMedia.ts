/*
 * Opens the camera and the microphone, and falls back to the microphone alone when the two can't
 * be had together.
 */
import { openMedia } from '@/platform/webRtc';
import { audioConstraints, type Facing, videoConstraints } from '../media/callMedia';
import type { VideoQuality } from '../rules/callQuality';

export const openCamera = async (quality: VideoQuality, facing: Facing): Promise<MediaStreamTrack> => {
  const [track] = (await openMedia({ video: videoConstraints(quality, facing) })).getVideoTracks();
  if (!track) throw new Error('The camera gave no picture.');
  return track;
};

/** The microphone and, where it can be had, the front camera; `onNoCamera` hears that it can't. */
export async function openLocalMedia(video: boolean, onNoCamera: (error: unknown) => void): Promise<MediaStream> {
  const audio = audioConstraints();
  if (video) {
    try {
      // The `await` matters: without it a rejection would slip past the catch.
      return await openMedia({ audio, video: videoConstraints('360p', 'user') });
    } catch (error) {
      onNoCamera(error);
    }
  }
  // A failure here reaches the caller, as a call can't do without a microphone.
  return openMedia({ audio });
}
