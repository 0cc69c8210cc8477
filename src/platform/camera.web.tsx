/*
 * Shows the live camera in a browser and looks for QR codes in it where the browser has a
 * detector. One effect opens the stream and runs the scan timer, and its cleanup ends both; a
 * change of `facing` runs it anew. The newest callbacks are kept in a ref, which timer and
 * promises read when they need them.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { LiveCameraProps } from './camera';
import { askDevice, closeStream, devicePermission } from './mediaDevice';
import type { Permission } from './permission';

const SCAN_MS = 250;

type CodeDetector = { detect(source: HTMLVideoElement): Promise<{ rawValue: string }[]> };
const Detector = (globalThis as { BarcodeDetector?: new (options: { formats: string[] }) => CodeDetector }).BarcodeDetector;

export const canScanCodes: boolean = Detector !== undefined;

export const cameraPermission = (): Promise<Permission> => devicePermission('camera');
export const askCamera = (): Promise<Permission> => askDevice('camera');

export function LiveCamera({ style, facing = 'back', onCode, onError }: LiveCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const handlers = useRef({ onCode, onError });
  // Runs after every render, so that new callbacks take effect without the camera being opened
  // again.
  useEffect(() => void (handlers.current = { onCode, onError }));

  useEffect(() => {
    let open = true;
    let stream: MediaStream | undefined;
    const detector = Detector && new Detector({ formats: ['qr_code'] });

    const scan = setInterval(async () => {
      const view = video.current;
      // Before the first frame has arrived there is nothing to search.
      if (!detector || !handlers.current.onCode || !view || view.readyState < view.HAVE_CURRENT_DATA) return;
      const codes = await detector.detect(view).catch(() => []);
      // Checked again, since the view may have gone during the search. A code that stays in view
      // is reported on each successful pass.
      if (open && codes[0]) handlers.current.onCode?.(codes[0].rawValue);
    }, SCAN_MS);

    navigator.mediaDevices
      .getUserMedia({ video: { facingMode: facing === 'front' ? 'user' : 'environment' } })
      .then((opened) => {
        // The cleanup ran before the camera opened and had no stream to close, so it is closed
        // here; otherwise the camera would stay on.
        if (!open) return closeStream(opened);
        stream = opened;
        if (video.current) video.current.srcObject = opened;
      })
      .catch(() => open && handlers.current.onError?.());

    return () => {
      open = false;
      clearInterval(scan);
      if (stream) closeStream(stream);
    };
  }, [facing]);

  const look = { objectFit: 'cover', ...(StyleSheet.flatten(style) as object) } as const;
  return <video ref={video} autoPlay muted playsInline style={look} />;
}
