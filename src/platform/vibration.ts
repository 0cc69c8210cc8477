import { Vibration } from 'react-native';

/** Pauses and vibrations in turn, in ms, over and over; returns what ends it. */
export function vibrateOn(pattern: number[]): () => void {
  try {
    Vibration.vibrate(pattern, true);
  } catch {
    return () => {}; // Some phones can't.
  }
  return () => Vibration.cancel();
}
