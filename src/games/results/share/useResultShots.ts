/*
 * Makes the pictures of a result and keeps one for each format. A request tries the kept shot
 * first, then up to two off-screen drawings, then a capture of the preview, and throws if none of
 * them works.
 */
import { useRef } from 'react';
import { reportError } from '@/core/telemetry/crash';
import { captureCard, type CardFormat, type CardShot, discardShots, MIN_SHOT_BYTES, shotBytes, shotLooksValid } from '@/media/cardShots/cardShot';
import { useOffScreenCard } from '@/media/cardShots/useOffScreenCard';
import type { CaptureTarget } from '@/platform/viewCapture';

const TRIES = 2;
const READY_CHECKS = 15;

/** The pictures of a result: one for each format, made when it is first asked for. */
export function useResultShots(preview: CaptureTarget, previewed: CardFormat) {
  const { capture, putAway, isMounted, offScreen } = useOffScreenCard(READY_CHECKS);
  const shots = useRef<Partial<Record<CardFormat, CardShot>>>({});

  const getShot = async (format: CardFormat): Promise<CardShot> => {
    const known = shots.current[format];
    // A kept shot counts only while its file still has bytes; otherwise it is drawn anew.
    if (known && (await shotBytes(known)) > 0) return known;

    let shot: CardShot | null = null;
    let failure: unknown = null;
    for (let attempt = 1; attempt <= TRIES && !shot && isMounted(); attempt++) {
      try {
        const taken = await capture(format, attempt);
        const bytes = await shotBytes(taken);
        // A file of exactly the minimum size still counts as blank.
        if (bytes > MIN_SHOT_BYTES) shot = taken;
        else {
          await discardShots([taken]);
          failure = new Error(`blank card capture (${bytes} B, try ${attempt})`);
        }
      } catch (error) {
        failure = error;
      }
    }
    putAway();

    // The card on show is smaller, but it is there.
    if (!shot && format === previewed && isMounted()) {
      try {
        const taken = await captureCard(preview, format);
        if (await shotLooksValid(taken)) shot = taken;
        else await discardShots([taken]);
      } catch (error) {
        failure = error;
      }
    }
    // Also reported when a later attempt worked: a blank first try and a good second one give
    // 'share.capture.retry'.
    if (failure && isMounted()) reportError(failure, { source: shot ? 'share.capture.retry' : 'share.capture' });
    // `failure` is still null if the sheet was gone before the first try.
    if (!shot) throw failure instanceof Error ? failure : new Error('capture failed');
    shots.current[format] = shot;
    return shot;
  };

  return { getShot, isMounted, offScreen };
}
