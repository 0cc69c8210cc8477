import { createSound, type Sound, type SoundSource } from '@/platform/sound';
import { vibrateOn } from '@/platform/vibration';

const VIBRATION = [0, 700, 900];

/** One ring at a time in the whole app. */
let current: Sound | null = null;

function release(sound: Sound | null): void {
  sound?.pause();
  sound?.release();
}

export function stopAll(): void {
  release(current);
  current = null;
}

function loop(source: SoundSource, volume: number): () => void {
  stopAll();
  let sound: Sound | null = null;
  try {
    sound = createSound(source);
    sound.setLoop(true);
    sound.setVolume(volume);
    sound.play();
  } catch {
    // A silent ring is still on screen.
  }
  current = sound;
  return () => {
    if (current === sound) stopAll();
  };
}

/** Each returns what ends it. */
export function startRingtone(): () => void {
  const silence = loop(require('../../../assets/sfx/callRingtone.wav') as number, 0.8);
  const still = vibrateOn(VIBRATION);
  return () => {
    silence();
    still();
  };
}

/** What the caller hears while it rings at the other side. */
export const startRingback = (): (() => void) => loop(require('../../../assets/sfx/callRingback.wav') as number, 0.6);
