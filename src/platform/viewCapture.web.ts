import type { SavedPicture } from './imageTools';
import type { CaptureTarget } from './viewCapture';

export async function captureView(view: CaptureTarget, width: number, _height: number): Promise<SavedPicture> {
  const element = view.current as unknown as HTMLElement | null;
  if (!element) throw new Error('The view is gone.');
  const { default: html2canvas } = await import('html2canvas-pro');
  const scale = width / element.offsetWidth;
  // Left to itself it copies the whole page first, with every screen below this one and each video of a call.
  const ignoreElements = (other: Element) => document.body.contains(other) && !other.contains(element) && !element.contains(other);
  const canvas = await html2canvas(element, { scale, backgroundColor: null, useCORS: true, logging: false, ignoreElements });
  const png = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/png'));
  if (!png) throw new Error('The view could not be drawn.');
  return { uri: URL.createObjectURL(png), width: canvas.width, height: canvas.height };
}
