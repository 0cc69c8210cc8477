import { addScreenshotListener, allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

/** False where nothing can keep a screenshot from being taken. */
export const canBlockCapture: boolean = true;

/** Capture stays blocked until every key that blocked it has allowed it again. */
export const blockCapture = (key: string): Promise<void> => preventScreenCaptureAsync(key);
export const allowCapture = (key: string): Promise<void> => allowScreenCaptureAsync(key);

/** Returns the release of the listener. */
export function onScreenshot(listener: () => void): () => void {
  const subscription = addScreenshotListener(listener);
  return () => subscription.remove();
}
