import type { CropRect } from '@/media/cropPresets';

/** How a photo lies under the frame that cuts it out. It is centred, and at zoom 1 it just covers the frame. */

export interface Size {
  width: number;
  height: number;
}

/** The app's own copy of a picked photo. */
export interface PickedPhoto extends Size {
  uri: string;
}

/** From the frame's centre, in points. */
export interface Offset {
  x: number;
  y: number;
}

/** Points for each of the photo's pixels at zoom 1. */
export function coveringScale(photo: Size, frame: Size): number {
  'worklet';
  return Math.max(frame.width / photo.width, frame.height / photo.height);
}

export function clampZoom(zoom: number, maxZoom: number): number {
  'worklet';
  return Math.min(maxZoom, Math.max(1, zoom));
}

/** Beyond its limits the zoom gives way only a little. */
export function yieldingZoom(zoom: number, maxZoom: number): number {
  'worklet';
  if (zoom < 1) return 1 - (1 - zoom) * 0.35;
  return zoom > maxZoom ? maxZoom + (zoom - maxZoom) * 0.2 : zoom;
}

/** The nearest offset at which the photo still covers the whole frame. */
export function clampOffset(photo: Size, frame: Size, zoom: number, offset: Offset): Offset {
  'worklet';
  const scale = coveringScale(photo, frame) * zoom;
  const roomX = Math.max(0, (photo.width * scale - frame.width) / 2);
  const roomY = Math.max(0, (photo.height * scale - frame.height) / 2);
  return { x: Math.min(roomX, Math.max(-roomX, offset.x)), y: Math.min(roomY, Math.max(-roomY, offset.y)) };
}

/** The offset that keeps what lies under `focal` in its place while the zoom changes. */
export function zoomAround(offset: Offset, focal: Offset, from: number, to: number): Offset {
  'worklet';
  return { x: focal.x - ((focal.x - offset.x) * to) / from, y: focal.y - ((focal.y - offset.y) * to) / from };
}

/** The part of the photo that the frame shows, in the photo's pixels. */
export function cropRect(photo: Size, frame: Size, zoom: number, x: number, y: number): CropRect {
  const scale = coveringScale(photo, frame) * zoom;
  const [width, height] = [Math.min(photo.width, frame.width / scale), Math.min(photo.height, frame.height / scale)];
  const inside = (start: number, room: number) => Math.min(room, Math.max(0, start));
  return {
    originX: inside((photo.width - width) / 2 - x / scale, photo.width - width),
    originY: inside((photo.height - height) / 2 - y / scale, photo.height - height),
    width,
    height,
  };
}
