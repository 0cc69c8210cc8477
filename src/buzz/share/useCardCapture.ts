/*
 * Hands out the picture of a card in one format, from the remembered shots where one still fits,
 * else by capturing the card that the owner draws from offScreen. A new shot is checked before it
 * is remembered, and when both attempts fail the last error is reported and thrown.
 */
import { reportError } from '@/core/telemetry/crash';
import { type CardFormat, type CardShot, discardShots, shotLooksValid } from '@/media/cardShots/cardShot';
import { useOffScreenCard } from '@/media/cardShots/useOffScreenCard';
import type { BuzzShareCard } from './buzzCard';
import { knownShot, rememberShot } from './cardShots';

const ATTEMPTS = 2;
const READY_CHECKS = 30;

/** Makes pictures of a card, which its owner draws off screen in the format that is asked for. */
export function useCardCapture(card: BuzzShareCard) {
  const { capture, putAway, isMounted, offScreen } = useOffScreenCard(READY_CHECKS);

  /** Null when the card was put away meanwhile. */
  const getShot = async (wanted: CardFormat): Promise<CardShot | null> => {
    const known = await knownShot(card, wanted);
    if (known) return known;
    let failure: unknown;
    try {
      for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
        try {
          const shot = await capture(wanted, attempt);
          if (!(await shotLooksValid(shot))) {
            // The useless file is dropped first; the throw then lands in the catch below and uses
            // up this attempt.
            await discardShots([shot]);
            throw new Error('blank buzz card capture');
          }
          rememberShot(card, wanted, shot);
          return shot;
        } catch (error) {
          if (!isMounted()) return null;
          failure = error;
        }
      }
    } finally {
      // Runs after success, unmounting and failure alike; a remembered shot returns earlier, with
      // nothing to put away.
      putAway();
    }
    const error = failure instanceof Error ? failure : new Error('capture failed');
    reportError(error, { source: 'buzz.share.capture' });
    throw error;
  };

  return { getShot, offScreen };
}
