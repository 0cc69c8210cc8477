import { useEffect, useEffectEvent } from 'react';
import { onBackButton } from '@/platform/backButton';
import { useNavFocused } from './activity';
import { openNow } from './layers/overlay';

/** While `active`, the phone's back key does this instead of leaving the screen, as long as that screen is in front. */
export function useBackKey(active: boolean, onBack: () => void): void {
  const shown = useNavFocused();
  const press = useEffectEvent(onBack);
  useEffect(() => {
    if (!active || !shown) return;
    return onBackButton(() => {
      // A sheet that was open before this listened still closes first.
      if (openNow()) return false;
      press();
      return true;
    });
  }, [active, shown]);
}
