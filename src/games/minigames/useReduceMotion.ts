import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { usePrefs } from '@/ui/prefs';

/** Whether the phone or the preference asks for less motion. The comfort layout alone doesn't: see `useCalm`. */
export function useReduceMotion(): boolean {
  const preferred = usePrefs((prefs) => prefs.reduceMotion);
  const [phoneAsks, setPhoneAsks] = useState(false);
  useEffect(() => {
    const changes = AccessibilityInfo.addEventListener('reduceMotionChanged', setPhoneAsks);
    AccessibilityInfo.isReduceMotionEnabled().then(setPhoneAsks, () => {});
    return () => changes.remove();
  }, []);
  return preferred || phoneAsks;
}
