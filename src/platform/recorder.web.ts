/*
 * Records the microphone while an analyser on the same stream measures its loudness. Whether the
 * time limit or the caller ends it, the end runs through the recorder's stop event, which freezes
 * the clock, closes the meter and the stream, and lets the waiting `stop` build the file from the
 * collected parts.
 */
import { askDevice, closeStream, devicePermission } from './mediaDevice';
import { REFUSED } from './permission';
import type { Recorder } from './recorder';

const available = typeof MediaRecorder !== 'undefined' && Boolean(navigator.mediaDevices);
/**
 * The first of the two formats that the browser can record; with neither, the recorder calls
 * itself unavailable.
 */
const MIME = ['audio/mp4', 'audio/webm'].find((type) => available && MediaRecorder.isTypeSupported(type));

/** Reads the loudness of the stream as it is now. */
function meter(stream: MediaStream) {
  const context = new AudioContext();
  const analyser = context.createAnalyser();
  context.createMediaStreamSource(stream).connect(analyser);
  const samples = new Float32Array(analyser.fftSize);
  return {
    decibels() {
      analyser.getFloatTimeDomainData(samples);
      const power = samples.reduce((sum, sample) => sum + sample * sample, 0) / samples.length;
      // Mean power in decibels: samples of 0.1 throughout give a power of 0.01 and so -20. Pure
      // silence would give minus infinity, so it is told as -160.
      return power > 0 ? 10 * Math.log10(power) : -160;
    },
    close: () => void context.close(),
  };
}

export const recorder: Recorder = {
  available: MIME !== undefined,
  permission: async () => (available ? devicePermission('microphone') : REFUSED),
  askPermission: async () => (available ? askDevice('microphone') : REFUSED),
  async start(longestMs) {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: { channelCount: 1 } });
    const loudness = meter(stream);
    const media = new MediaRecorder(stream, { mimeType: MIME, audioBitsPerSecond: 32_000 });
    const parts: Blob[] = [];
    const startedAt = Date.now();
    let stoppedAt: number | undefined;
    // The timer may fire a little late: stopped after 60,050 ms with a limit of 60,000, the length
    // is still 60,000.
    const elapsed = () => Math.min(longestMs, (stoppedAt ?? Date.now()) - startedAt);
    const stopped = new Promise<void>((resolve) => {
      media.ondataavailable = ({ data }) => void parts.push(data);
      media.onstop = () => {
        stoppedAt = Date.now();
        loudness.close();
        closeStream(stream);
        resolve();
      };
    });
    media.start();
    const limit = setTimeout(() => media.stop(), longestMs);
    return {
      status: () => ({ durationMs: elapsed(), decibels: stoppedAt ? null : loudness.decibels() }),
      async stop() {
        clearTimeout(limit);
        // The time limit may have stopped it already; then only the wait for the stop event
        // remains.
        if (media.state !== 'inactive') media.stop();
        await stopped;
        // Drops the codec: 'audio/webm;codecs=opus' becomes 'audio/webm'.
        const mime = media.mimeType.split(';')[0] ?? '';
        return { uri: URL.createObjectURL(new Blob(parts, { type: mime })), mime, durationMs: elapsed() };
      },
    };
  },
};
