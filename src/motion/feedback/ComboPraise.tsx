/*
 * Turns a combo count into a banner that plays when the count grows. The component keeps the last
 * combo it saw and a play counter in one state; the counter is the banner's trigger, while word
 * and colours follow the current combo.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { C } from '@/ui/tokens';
import { ComboBanner } from '../ComboBanner';
import { comboWord } from './comboWord';

interface ComboPraiseProps {
  combo: number;
  /** The first combo worth a banner. */
  from?: number;
  style?: StyleProp<ViewStyle>;
  tone?: 'dark' | 'light';
}

function colorsOf(combo: number, tone: 'dark' | 'light') {
  if (combo >= 7) return [C.red, C.orange] as const;
  return tone === 'light' ? ([C.orange, C.yellow] as const) : ([C.pink, C.orange] as const);
}

/** Praises a combo each time it has grown. */
export function ComboPraise({ combo, from = 3, style, tone = 'dark' }: ComboPraiseProps) {
  const [{ last, shows }, setSeen] = useState({ last: combo, shows: 0 });
  // Set during render, so React renders again at once with the new pair. Going from 3 to 4 raises
  // shows; falling from 4 to 0 only moves last, so a reset leaves the trigger alone.
  if (combo !== last) setSeen({ last: combo, shows: combo > last && combo >= from ? shows + 1 : shows });
  return (
    <ComboBanner
      trigger={shows}
      text={`COMBO x${combo}`}
      sub={comboWord(combo)}
      colors={colorsOf(combo, tone)}
      style={style}
      hold={1100}
    />
  );
}
