import { useReducedMotion } from 'react-native-reanimated';
import { usePrefs } from './prefs';
import { useThemePref } from './theme/themePref';

/** Whether things fade or stand still instead of moving: the phone, the preference or the comfort layout asks for it. */
export function useCalm(): boolean {
  const phoneAsks = useReducedMotion();
  const reduceMotion = usePrefs((prefs) => prefs.reduceMotion);
  const comfort = useThemePref((pref) => pref.comfort);
  return phoneAsks || reduceMotion || comfort;
}
