import { useState } from 'react';
import { useAnimatedReaction, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { blendCollapseN } from '@/nav/pagerMaths';

const BEFORE = 40;

/** How far a page's header has risen: between two tabs it stands between their lists. `barH` of it stays on the screen. */
export function useCollapse(barH: number) {
  const shownPos = useSharedValue(0);
  const heroH = useSharedValue(0);
  const [y0, y1, y2] = [useSharedValue(0), useSharedValue(0), useSharedValue(0)];
  const [y3, y4, y5] = [useSharedValue(0), useSharedValue(0), useSharedValue(0)];
  const collapse = useDerivedValue(() => {
    const offsets = [y0.get(), y1.get(), y2.get(), y3.get(), y4.get(), y5.get()];
    return blendCollapseN(shownPos.get(), offsets, Math.max(0, heroH.get() - barH));
  });

  const [collapsed, setCollapsed] = useState(false);
  useAnimatedReaction(
    () => heroH.get() > 0 && collapse.get() > heroH.get() - barH - BEFORE,
    (now, before) => {
      if (now !== before) scheduleOnRN(setCollapsed, now);
    },
  );
  return { shownPos, heroH, offsets: [y0, y1, y2, y3, y4, y5], collapse, collapsed };
}
