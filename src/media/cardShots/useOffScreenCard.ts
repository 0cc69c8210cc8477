/*
 * Turns a request for a card picture into state for a component to render, then waits until that
 * render can be photographed. The card reports back through onLayout and onReady, which write to
 * one shared ref that capture waits on. A second capture started before the first has ended would
 * replace its signals, so they should run one after another.
 */
import { isLoaded } from 'expo-font';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { pause } from '@/core/rest/timeouts';
import { F } from '@/ui/tokens';
import { captureCard, type CardFormat, type CardShot } from './cardShot';

const LAYOUT_MS = 1500;
const CHECK_MS = 100;
const FONT_CHECKS = 15;
const SETTLE_MS = 60;

/**
 * The first callback runs before its frame is painted; the second shows that the frame has gone
 * by.
 */
const drawnFrames = () => new Promise<void>((drawn) => requestAnimationFrame(() => requestAnimationFrame(() => drawn())));

/**
 * Running out of checks is no error: 15 checks wait about 1.5 seconds, then the capture goes on.
 */
async function until(holds: () => boolean, checks: number): Promise<void> {
  for (let check = 0; check < checks && !holds(); check++) await pause(CHECK_MS);
}

/** Draws a card off screen, as large as its picture, and captures it. No wait in here is without an end. */
export function useOffScreenCard(readyChecks: number) {
  const [asked, setAsked] = useState<{ format: CardFormat; attempt: number } | null>(null);
  const view = useRef<ComponentRef<typeof View>>(null);
  const drawing = useRef({ laidOut: () => {}, ready: false });
  const mounted = useRef(true);
  useEffect(() => {
    mounted.current = true;
    return () => void (mounted.current = false);
  }, []);

  return {
    async capture(format: CardFormat, attempt: number): Promise<CardShot> {
      // Replaced before the state is set, so a ready report from the previous card can't count for
      // this one.
      const laidOut = new Promise<void>((resolve) => (drawing.current = { laidOut: resolve, ready: false }));
      setAsked({ format, attempt });
      await Promise.race([laidOut, pause(LAYOUT_MS)]);
      await until(() => isLoaded(F.display) && isLoaded(F.bold), FONT_CHECKS);
      await until(() => drawing.current.ready, readyChecks);
      await drawnFrames();
      await pause(SETTLE_MS);
      await drawnFrames();
      return captureCard(view, format);
    },
    putAway: () => mounted.current && setAsked(null),
    isMounted: () => mounted.current,
    /** What to draw off screen, if anything, and anew for each attempt. */
    offScreen: {
      asked,
      view,
      onLayout: () => drawing.current.laidOut(),
      onReady: () => void (drawing.current.ready = true),
    },
  };
}
