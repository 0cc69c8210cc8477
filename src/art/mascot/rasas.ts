import type { PoseMood } from './mascotPose';

/** The mascot's pictures, and how each of them behaves. */

export const RASAS = [
  'hasya', 'karuna', 'bhayanaka', 'veera', 'adbhuta', 'shanta', 'shringara', 'raudra', 'bibhatsa', 'attitude',
  'my-posts', 'other-posts', 'my-photos', 'other-photos', 'my-videos', 'other-videos',
] as const;
export type Rasa = (typeof RASAS)[number];

const POSE_MOOD: Record<Rasa, PoseMood> = {
  hasya: 'happy-hop',
  karuna: 'sad-droop',
  bhayanaka: 'idle',
  veera: 'cheer',
  adbhuta: 'thinking',
  shanta: 'idle',
  shringara: 'happy-hop',
  raudra: 'idle',
  bibhatsa: 'idle',
  attitude: 'idle',
  'my-posts': 'wave',
  'other-posts': 'thinking',
  'my-photos': 'idle',
  'other-photos': 'thinking',
  'my-videos': 'cheer',
  'other-videos': 'idle',
};
export const moodForRasa = (rasa: Rasa): PoseMood => POSE_MOOD[rasa];

/** What a picture does once, right after it has come in. */
export type Beat = 'wiggle' | 'flash' | 'snap' | 'stomp' | 'none';

export function beatOf(rasa: Rasa): Beat {
  if (rasa.endsWith('-posts')) return 'wiggle';
  if (rasa.endsWith('-photos')) return 'flash';
  if (rasa.endsWith('-videos')) return 'snap';
  return rasa === 'attitude' ? 'stomp' : 'none';
}

/** Frightened by the network, sorry about everything else. */
export const rasaForError = (message?: string | null): Rasa =>
  /network|internet|offline|connection|reach|timeout|fetch/i.test(message ?? '') ? 'bhayanaka' : 'karuna';
