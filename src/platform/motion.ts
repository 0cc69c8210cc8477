/*
 * Joins two sensors into one stream of readings: the gyroscope only leaves its latest turn rate in
 * a shared variable, and each accelerometer event sends that value along with its own three axes.
 */
import { Accelerometer, Gyroscope } from 'expo-sensors';
import { Platform } from 'react-native';
import type { Motion } from './motion.types';

export const motion: Motion = {
  opposite: Platform.OS === 'ios',
  available: () => Accelerometer.isAvailableAsync(),
  follow(intervalMs, onReading) {
    // Stays undefined until the gyroscope first reports, so early readings go out without a turn
    // rate.
    let gyroY: number | undefined;
    Accelerometer.setUpdateInterval(intervalMs);
    Gyroscope.setUpdateInterval(intervalMs);
    const turning = Gyroscope.addListener(({ y }) => (gyroY = y));
    const held = Accelerometer.addListener(({ x, y, z }) => onReading({ x, y, z, gyroY }));
    return () => {
      turning.remove();
      held.remove();
    };
  },
};
