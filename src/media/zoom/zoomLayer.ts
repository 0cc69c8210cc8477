import { makeMutable } from 'react-native-reanimated';
import { create } from 'zustand';
import type { ImageContentFit } from '@/platform/image';

/** The picture that a pinch has lifted out of its place. There is one for the whole app. */
interface ZoomedPicture {
  /** Counts the pinches. */
  turn: number;
  /** Names the place that it was lifted out of. */
  source: string;
  uri: string;
  radius: number;
  fit: ImageContentFit;
  onActive?: (active: boolean) => void;
}

export const useZoomedPicture = create<{ picture: ZoomedPicture | null }>()(() => ({ picture: null }));

/** Where the source stands in the window, and what the fingers make of its copy. */
export const zoom = {
  turn: makeMutable(0),
  /** 1 while a pinch owns the layer. */
  on: makeMutable(0),
  x: makeMutable(0),
  y: makeMutable(0),
  width: makeMutable(0),
  height: makeMutable(0),
  scale: makeMutable(1),
  tx: makeMutable(0),
  ty: makeMutable(0),
  /** The point between the fingers as the pinch began, inside the source. */
  fx0: makeMutable(0),
  fy0: makeMutable(0),
};

export function showZoom(picture: ZoomedPicture): void {
  const replaced = useZoomedPicture.getState().picture;
  useZoomedPicture.setState({ picture });
  replaced?.onActive?.(false);
  picture.onActive?.(true);
}

/** A pinch that began while this one faded keeps the layer. */
export function hideZoom(turn: number): void {
  const { picture } = useZoomedPicture.getState();
  if (picture?.turn !== turn) return;
  zoom.on.set(0);
  useZoomedPicture.setState({ picture: null });
  picture.onActive?.(false);
}

/** A row may go while its picture is lifted. */
export function dropZoom(source: string): void {
  const { picture } = useZoomedPicture.getState();
  if (picture?.source === source) hideZoom(picture.turn);
}
