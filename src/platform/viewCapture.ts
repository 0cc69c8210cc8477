import type { ComponentRef, RefObject } from 'react';
import { PixelRatio, Platform, type View } from 'react-native';
import type { SavedPicture } from './imageTools';

export type CaptureTarget = RefObject<ComponentRef<typeof View> | null>;

/** Draws a view as a PNG file of that size in pixels. */
export async function captureView(view: CaptureTarget, width: number, height: number): Promise<SavedPicture> {
  const { captureRef } = await import('react-native-view-shot');
  // An iPhone counts in points.
  const unit = Platform.OS === 'ios' ? PixelRatio.get() : 1;
  const uri = await captureRef(view, { width: width / unit, height: height / unit, format: 'png', quality: 1, result: 'tmpfile' });
  return { uri: uri.startsWith('file:') ? uri : `file://${uri}`, width, height };
}
