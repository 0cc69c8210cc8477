/*
 * Holds the figures for sound and picture and turns them into what the browser interfaces expect:
 * sender encodings, capture constraints and an edited session description. The video functions
 * read the same presets, so size, frame rate and bitrate of a quality stay in step.
 */
import type { CallQuality, VideoQuality } from '../rules/callQuality';
import { capBitrate, preferCodec, tuneOpus } from './sdp';

export const OPUS_VOICE_KBPS = 32;
export const OPUS_RICH_KBPS = 40;

interface VideoPreset {
  width: number;
  height: number;
  /** Bits per second. */
  maxBitrate: number;
  frameRate: number;
}

const PRESETS: Readonly<Record<VideoQuality, VideoPreset>> = {
  '720p': { width: 1280, height: 720, maxBitrate: 1_800_000, frameRate: 30 },
  '360p': { width: 640, height: 360, maxBitrate: 600_000, frameRate: 24 },
};

interface SenderEncoding {
  /**
   * Names a layer of a simulcast; a single encoding goes without.
   */
  rid?: string;
  active: boolean;
  maxBitrate: number;
  maxFramerate: number;
  scaleResolutionDownBy: number;
}

/** What a video sender may send; `simulcast` in three sizes at once. */
export function encodingsFor(quality: VideoQuality, simulcast: boolean): SenderEncoding[] {
  const { maxBitrate, frameRate } = PRESETS[quality];
  const whole = { active: true, maxBitrate, maxFramerate: frameRate, scaleResolutionDownBy: 1 };
  if (!simulcast) return [whole];
  // From small to large. At 720p that is 320×180 with 300,000 bits per second, 640×360 with
  // 720,000, and the full size with 1,800,000.
  return [
    { ...whole, rid: 'q', maxBitrate: Math.round(maxBitrate / 6), maxFramerate: 15, scaleResolutionDownBy: 4 },
    { ...whole, rid: 'h', maxBitrate: Math.round(maxBitrate / 2.5), scaleResolutionDownBy: 2 },
    { ...whole, rid: 'f' },
  ];
}

/** Some phones know these only by their older names. */
export const callAudioConstraints = () => ({
  echoCancellation: true,
  noiseSuppression: true,
  autoGainControl: true,
  googEchoCancellation: true,
  googNoiseSuppression: true,
  googHighpassFilter: true,
  googAutoGainControl: true,
});
export const audioConstraints = callAudioConstraints;

export type Facing = 'user' | 'environment';

/**
 * All sizes are given as ideal, so a camera that can't meet them still opens with what it has.
 */
export function videoConstraints(quality: VideoQuality, facing: Facing) {
  const { width, height, frameRate } = PRESETS[quality];
  return { facingMode: facing, width: { ideal: width }, height: { ideal: height }, frameRate: { ideal: frameRate } };
}

/** The preferred codec's entries first. */
export const sortCodecs = <Codec extends { mimeType: string }>(codecs: readonly Codec[], mimeType: string): Codec[] => {
  // Upper and lower case don't matter. Both groups keep their order, so an unknown type changes
  // nothing.
  const preferred = (codec: Codec) => codec.mimeType.toLowerCase() === mimeType.toLowerCase();
  return [...codecs.filter(preferred), ...codecs.filter((codec) => !preferred(codec))];
};

/** How this phone would like to be talked to. */
export function tuneSdp(sdp: string, quality: CallQuality): string {
  // Without a picture the video section is left untouched, and speech gets the lower rate.
  if (quality === 'audio') return tuneOpus(sdp, OPUS_VOICE_KBPS);
  const tuned = tuneOpus(preferCodec(sdp, 'video', 'VP8'), OPUS_RICH_KBPS);
  // The preset is in bits per second, the cap in kilobits: 1,800,000 becomes 1800.
  return capBitrate(tuned, 'video', PRESETS[quality].maxBitrate / 1000);
}
