import { isLoaded } from 'expo-font';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { pause } from '@/core/rest/timeouts';
import { reportError } from '@/core/telemetry/crash';
import { captureCard, type CardFormat, type CardShot, discardShots, shotLooksValid } from '@/media/cardShots/cardShot';
import { F } from '@/ui/tokens';
import type { BuzzShareCard } from './buzzCard';
import { knownShot, rememberShot } from './cardShots';

const ATTEMPTS = 2;
const LAYOUT_MS = 1500;
const CHECK_MS = 100;
const FONT_CHECKS = 15;
const READY_CHECKS = 30;
const SETTLE_MS = 60;

const drawnFrames = () => new Promise<void>((drawn) => requestAnimationFrame(() => requestAnimationFrame(() => drawn())));

async function until(holds: () => boolean, checks: number): Promise<void> {
  for (let check = 0; check < checks && !holds(); check++) await pause(CHECK_MS);
}

/** Makes pictures of a card, which its owner draws off screen in the format that is asked for. */
export function useCardCapture(card: BuzzShareCard) {
  const [asked, setAsked] = useState<{ format: CardFormat; attempt: number } | null>(null);
  const view = useRef<ComponentRef<typeof View>>(null);
  const drawing = useRef({ laidOut: () => {}, ready: false });
  const mounted = useRef(true);
  useEffect(() => {
    mounted.current = true;
    return () => void (mounted.current = false);
  }, []);

  const capture = async (wanted: CardFormat, attempt: number): Promise<CardShot> => {
    const laidOut = new Promise<void>((resolve) => (drawing.current = { laidOut: resolve, ready: false }));
    setAsked({ format: wanted, attempt });
    await Promise.race([laidOut, pause(LAYOUT_MS)]);
    await until(() => isLoaded(F.display) && isLoaded(F.bold), FONT_CHECKS);
    await until(() => drawing.current.ready, READY_CHECKS);
    await drawnFrames();
    await pause(SETTLE_MS);
    await drawnFrames();
    const shot = await captureCard(view, wanted);
    if (await shotLooksValid(shot)) return shot;
    await discardShots([shot]);
    throw new Error('blank buzz card capture');
  };

  /** Null when the card was put away meanwhile. */
  const getShot = async (wanted: CardFormat): Promise<CardShot | null> => {
    const known = await knownShot(card, wanted);
    if (known) return known;
    let failure: unknown;
    try {
      for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
        try {
          const shot = await capture(wanted, attempt);
          rememberShot(card, wanted, shot);
          return shot;
        } catch (error) {
          if (!mounted.current) return null;
          failure = error;
        }
      }
    } finally {
      if (mounted.current) setAsked(null);
    }
    const error = failure instanceof Error ? failure : new Error('capture failed');
    reportError(error, { source: 'buzz.share.capture' });
    throw error;
  };

  return {
    getShot,
    /** What to draw off screen, if anything, and anew for each attempt. */
    offScreen: {
      asked,
      view,
      onLayout: () => drawing.current.laidOut(),
      onReady: () => void (drawing.current.ready = true),
    },
  };
}
