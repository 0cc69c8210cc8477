import { useEffect } from 'react';
import { useForeground } from '@/core/live/appHub';
import { useNavFocused } from '@/ui/activity';
import { usePrefs } from '@/ui/prefs';
import { sfx } from '@/ui/sound/sfx';
import { useGamePrefs } from './useGamePrefs';

export const AMBIENT_VOLUME = 0.15;
/** Quick changes of focus start nothing. */
const SETTLED_MS = 450;

/** The murmur of a games evening under a running game, for those who want it. */
export function useTableAmbience(wanted: boolean): void {
  const music = useGamePrefs((prefs) => prefs.music);
  const sound = usePrefs((prefs) => prefs.soundEffects);
  const focused = useNavFocused();
  const inFront = useForeground();
  const plays = wanted && music && sound && focused && inFront;
  useEffect(() => {
    if (!plays) return;
    const timer = setTimeout(() => sfx.ambient('table', AMBIENT_VOLUME), SETTLED_MS);
    return () => {
      clearTimeout(timer);
      sfx.ambient(null);
    };
  }, [plays]);
}
