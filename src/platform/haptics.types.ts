/** One touch of the phone's haptic engine, from a selection tick to a notification's pattern. */
export type Touch = 'selection' | 'soft' | 'light' | 'medium' | 'rigid' | 'heavy' | 'success' | 'warning' | 'error';

export type Haptics = {
  available: boolean;
  /** Never throws; a phone without an engine does nothing. */
  play(touch: Touch): void;
};
