import type { Motion } from './motion.types';

/** A phone's browser tells how it is held; one on a desk may promise it and then stay silent. */
export const motion: Motion = {
  available: async () => 'DeviceMotionEvent' in globalThis,
  follow(_, onReading) {
    const hear = ({ accelerationIncludingGravity: held, rotationRate }: DeviceMotionEvent) => {
      const { x, y, z } = held ?? {};
      if (typeof x !== 'number' || typeof y !== 'number' || typeof z !== 'number') return;
      const turning = rotationRate?.gamma;
      onReading({ x, y, z, gyroY: typeof turning === 'number' ? (turning * Math.PI) / 180 : undefined });
    };
    globalThis.addEventListener('devicemotion', hear);
    return () => globalThis.removeEventListener('devicemotion', hear);
  },
};
