/** Gravity along the phone's axes, in g or in m/s². */
export interface MotionReading {
  x: number;
  y: number;
  z: number;
  /** How fast it turns about its long side, in radians a second; only where there is a gyroscope. */
  gyroY?: number;
}

export interface Motion {
  /** An iPhone tells gravity with the opposite sign. */
  opposite: boolean;
  /** Whether the phone can tell how it is held. */
  available: () => Promise<boolean>;
  /** Tells until it is told to stop. */
  follow: (intervalMs: number, onReading: (reading: MotionReading) => void) => () => void;
}
