/*
 * Lets a text stand for 350 ms on a focused screen before handing it to speakText. Any change of
 * text, focus or settings ends the wait and stops the voice, as leaving does.
 */
import { useEffect, useRef } from 'react';
import { useNavFocused } from '@/ui/activity';
import { usePrefs } from '@/ui/prefs';
import { speakText, stopSpeaking } from './readAloud';

const WAIT_MS = 350;

/** Reads each new card once, for players who asked for it. */
export function useAutoRead(text: string | null, hint?: string, enabled = true): void {
  const wanted = usePrefs((prefs) => prefs.readAloud);
  const focused = useNavFocused();
  const read = useRef<string | null>(null);
  useEffect(() => {
    if (!focused || !wanted || !enabled || !text || text === read.current) return;
    const timer = setTimeout(() => {
      // Marked only once the wait is over, so a text that was swapped out sooner can still be read
      // later.
      read.current = text;
      void speakText(text, hint);
    }, WAIT_MS);
    return () => {
      clearTimeout(timer);
      stopSpeaking();
    };
  }, [text, hint, enabled, wanted, focused]);
}
