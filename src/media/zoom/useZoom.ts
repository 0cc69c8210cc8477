import { type WithSpringConfig, useSharedValue, withSpring } from 'react-native-reanimated';
import { clamp } from '@/core/clamp';

export const MAX_ZOOM = 4;
/** While the fingers are down, the picture gives a little beyond its largest size. */
const MAX_LIVE = MAX_ZOOM * 1.2;

/** One picture under two fingers: how large it is and where it lies. Every function runs on the frame thread. */
export function useZoom(spring: WithSpringConfig) {
  const scale = useSharedValue(1);
  const tx = useSharedValue(0);
  const ty = useSharedValue(0);
  /** The zoom at which the last gesture came to rest. */
  const rest = useSharedValue(1);
  const fromX = useSharedValue(0);
  const fromY = useSharedValue(0);

  const settle = (zoom: number) => {
    'worklet';
    rest.set(zoom);
    scale.set(withSpring(zoom, spring));
  };
  const slide = (x: number, y: number) => {
    'worklet';
    tx.set(withSpring(x, spring));
    ty.set(withSpring(y, spring));
  };
  return {
    scale,
    tx,
    ty,
    rest,
    pinch: (factor: number, least: number) => {
      'worklet';
      scale.set(clamp(rest.get() * factor, least, MAX_LIVE));
    },
    /** Where a released pinch comes to rest. */
    released: (): number => {
      'worklet';
      return clamp(scale.get(), 1, MAX_ZOOM);
    },
    settle,
    /** Zooms in on a point of the window. */
    zoomOn: (zoom: number, x: number, y: number, width: number, height: number) => {
      'worklet';
      settle(zoom);
      slide((width / 2 - x) * (zoom - 1), (height / 2 - y) * (zoom - 1));
    },
    reset: () => {
      'worklet';
      settle(1);
      slide(0, 0);
    },
    /** Without a movement. */
    clear: () => {
      'worklet';
      rest.set(1);
      scale.set(1);
      tx.set(0);
      ty.set(0);
    },
    grab: () => {
      'worklet';
      fromX.set(tx.get());
      fromY.set(ty.get());
    },
    drag: (dx: number, dy: number) => {
      'worklet';
      tx.set(fromX.get() + dx);
      ty.set(fromY.get() + dy);
    },
    /** Brings the picture back to where it covers the room it has. */
    keepWithin: (x: number, y: number) => {
      'worklet';
      slide(clamp(tx.get(), -x, x), clamp(ty.get(), -y, y));
    },
  };
}

/** How far a picture may be moved off the middle before an edge of it comes into the room. */
export const panRoom = (size: number, zoom: number, room: number): number => {
  'worklet';
  return Math.max(0, (size * zoom - room) / 2);
};
