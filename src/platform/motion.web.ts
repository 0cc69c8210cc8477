import type { Motion } from './motion.types';

/** Only an iPhone's browser asks first, and only after a touch. */
const { requestPermission } = (globalThis.DeviceMotionEvent ?? {}) as { requestPermission?: () => Promise<string> };

/** A phone's browser tells how it is held; one on a desk may promise it and then stay silent. */
export const motion: Motion = {
  opposite: /Apple/.test(globalThis.navigator?.vendor ?? ''),
  available: async () => 'DeviceMotionEvent' in globalThis && (!requestPermission || (await requestPermission.call(globalThis.DeviceMotionEvent)) === 'granted'),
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
