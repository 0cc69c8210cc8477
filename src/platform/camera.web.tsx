import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { LiveCameraProps } from './camera';
import { GRANTED, REFUSED, type Permission } from './permission';

const SCAN_MS = 250;

type CodeDetector = { detect(source: HTMLVideoElement): Promise<{ rawValue: string }[]> };
const Detector = (globalThis as { BarcodeDetector?: new (options: { formats: string[] }) => CodeDetector }).BarcodeDetector;

export const canScanCodes: boolean = Detector !== undefined;

export async function cameraPermission(): Promise<Permission> {
  if (!navigator.mediaDevices) return REFUSED;
  try {
    const { state } = await navigator.permissions.query({ name: 'camera' as PermissionName });
    return { granted: state === 'granted', canAskAgain: state !== 'denied' };
  } catch {
    return { granted: false, canAskAgain: true };
  }
}

export async function askCamera(): Promise<Permission> {
  try {
    stop(await navigator.mediaDevices.getUserMedia({ video: true }));
    return GRANTED;
  } catch {
    return cameraPermission();
  }
}

function stop(stream: MediaStream) {
  for (const track of stream.getTracks()) track.stop();
}

export function LiveCamera({ style, facing = 'back', onCode, onError }: LiveCameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const handlers = useRef({ onCode, onError });
  useEffect(() => void (handlers.current = { onCode, onError }));

  useEffect(() => {
    let open = true;
    let stream: MediaStream | undefined;
    const detector = Detector && new Detector({ formats: ['qr_code'] });

    const scan = setInterval(async () => {
      const view = video.current;
      if (!detector || !handlers.current.onCode || !view || view.readyState < view.HAVE_CURRENT_DATA) return;
      const codes = await detector.detect(view).catch(() => []);
      if (open && codes[0]) handlers.current.onCode?.(codes[0].rawValue);
    }, SCAN_MS);

    navigator.mediaDevices
      .getUserMedia({ video: { facingMode: facing === 'front' ? 'user' : 'environment' } })
      .then((opened) => {
        if (!open) return stop(opened);
        stream = opened;
        if (video.current) video.current.srcObject = opened;
      })
      .catch(() => open && handlers.current.onError?.());

    return () => {
      open = false;
      clearInterval(scan);
      if (stream) stop(stream);
    };
  }, [facing]);

  const look = { objectFit: 'cover', ...(StyleSheet.flatten(style) as object) } as const;
  return <video ref={video} autoPlay muted playsInline style={look} />;
}
