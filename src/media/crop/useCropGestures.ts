/*
 * Turns touches, and the named moves of keyboard and screen reader, into a zoom and an offset held
 * in shared values. A gesture first stores the present position, each update is then computed from
 * that stored start, and letting go or tapping springs to a position within the limits. `scale`,
 * `tx` and `ty` use the same units as `photoFrame`, so their settled values can go to `cropRect`
 * as they are.
 */
import {
  type PanGestureConfig,
  type PinchGestureConfig,
  type TapGestureConfig,
  useCompetingGestures,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import { useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { spring } from '@/ui/tokens';
import { clampOffset, clampZoom, type Offset, type Size, yieldingZoom, zoomAround } from './photoFrame';

export interface CropGestures {
  photo: Size;
  frame: Size;
  maxZoom: number;
  /** A double tap zooms in to `zoom`, and back out from anywhere beyond `outFrom`. */
  doubleTap: { zoom: number; outFrom: number };
}

const touched = { duration: 120 };
const released = { duration: 220 };

export type CropMove = 'in' | 'out' | 'left' | 'right' | 'up' | 'down';

const ZOOM_STEP = 1.25;
/**
 * The direction the photo moves in, not the frame; y grows downwards.
 */
const WAYS: Record<CropMove, Offset & { zoom: number }> = {
  in: { x: 0, y: 0, zoom: ZOOM_STEP },
  out: { x: 0, y: 0, zoom: 1 / ZOOM_STEP },
  left: { x: -1, y: 0, zoom: 1 },
  right: { x: 1, y: 0, zoom: 1 },
  up: { x: 0, y: -1, zoom: 1 },
  down: { x: 0, y: 1, zoom: 1 },
};

/** Moves a photo under its frame: two fingers zoom, one drags, a double tap does either. All on the frame thread. */
export function useCropGestures({ photo, frame, maxZoom, doubleTap }: CropGestures) {
  const scale = useSharedValue(1);
  const tx = useSharedValue(0);
  const ty = useSharedValue(0);
  /** 1 while a finger is down. */
  const active = useSharedValue(0);

  /** How it lay when the gesture began, and what was between the fingers. */
  const s0 = useSharedValue(1);
  const t0x = useSharedValue(0);
  const t0y = useSharedValue(0);
  const fx = useSharedValue(0);
  const fy = useSharedValue(0);

  // Gesture events report their factor and translation since the start, so updates need this fixed
  // base; building on the current values would count the same movement repeatedly.
  const begin = () => {
    'worklet';
    s0.set(scale.get());
    t0x.set(tx.get());
    t0y.set(ty.get());
    active.set(withTiming(1, touched));
  };
  const end = () => {
    'worklet';
    active.set(withTiming(0, released));
  };
  const place = ({ x, y }: Offset) => {
    'worklet';
    tx.set(x);
    ty.set(y);
  };
  // Takes `zoom` as given and limits just the offset, so callers have to pass a zoom from 1 to
  // `maxZoom`.
  const springTo = (zoom: number, offset: Offset) => {
    'worklet';
    const { x, y } = clampOffset(photo, frame, zoom, offset);
    scale.set(withSpring(zoom, spring.snappy));
    tx.set(withSpring(x, spring.snappy));
    ty.set(withSpring(y, spring.snappy));
  };

  const pinch: PinchGestureConfig = {
    testID: 'crop-pinch',
    onActivate: ({ focalX, focalY }) => {
      'worklet';
      begin();
      // Touches are measured from the frame's upper left corner, offsets from its centre.
      fx.set(focalX - frame.width / 2);
      fy.set(focalY - frame.height / 2);
    },
    onUpdate: ({ scale: factor }) => {
      'worklet';
      const next = yieldingZoom(s0.get() * factor, maxZoom);
      const moved = zoomAround({ x: t0x.get(), y: t0y.get() }, { x: fx.get(), y: fy.get() }, s0.get(), next);
      scale.set(next);
      // Below zoom 1 the offset keeps the room it has at zoom 1, so the photo doesn't jump to the
      // centre as it shrinks.
      place(clampOffset(photo, frame, Math.max(1, next), moved));
    },
    onDeactivate: () => {
      'worklet';
      // With a limit of 4, fingers that ask for 6 show 4.4, and letting go springs back to 4.
      springTo(clampZoom(scale.get(), maxZoom), { x: tx.get(), y: ty.get() });
      end();
    },
  };

  const pan: PanGestureConfig = {
    testID: 'crop-pan',
    maxPointers: 1,
    onActivate: begin,
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      const moved = { x: t0x.get() + translationX, y: t0y.get() + translationY };
      place(clampOffset(photo, frame, Math.max(1, scale.get()), moved));
    },
    onDeactivate: end,
  };

  const tap: TapGestureConfig = {
    testID: 'crop-double-tap',
    numberOfTaps: 2,
    onActivate: ({ x, y }) => {
      'worklet';
      const from = scale.get();
      const to = from > doubleTap.outFrom ? 1 : doubleTap.zoom;
      const point = { x: x - frame.width / 2, y: y - frame.height / 2 };
      // Zooming from 1 to 2 at 50 points right of the centre gives x = 50 - 50 * 2 = -50, so the
      // tapped spot stays put.
      springTo(to, zoomAround({ x: tx.get(), y: ty.get() }, point, from, to));
    },
  };

  /** A tenth of the frame, or a step of zoom, for those who don't use fingers. */
  const nudge = (move: CropMove) => {
    const { x, y, zoom } = WAYS[move];
    const from = scale.get();
    // A step out at zoom 1 asks for 0.8 and stays at 1.
    const to = clampZoom(from * zoom, maxZoom);
    // In a frame 300 wide, `left` adds -30 points; at the photo's edge `springTo` takes back what
    // is too much.
    const moved = { x: tx.get() + (x * frame.width) / 10, y: ty.get() + (y * frame.height) / 10 };
    springTo(to, zoomAround(moved, { x: 0, y: 0 }, from, to));
  };

  return {
    nudge,
    // Two quick drags are no double tap.
    gesture: useCompetingGestures(useTapGesture(tap), useSimultaneousGestures(usePinchGesture(pinch), usePanGesture(pan))),
    scale,
    tx,
    ty,
    active,
  };
}
