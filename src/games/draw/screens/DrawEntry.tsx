import { useState } from 'react';
import { TabletopEntry } from '../../tabletop/TabletopEntry';
import { CategoryGrid } from './CategoryGrid';
import { DRAW_HOW } from './drawHow';

/** The door to Draw and Guess. */
export function DrawEntry() {
  const [category, setCategory] = useState('mix');
  return (
    <TabletopEntry
      game="draw"
      title="Draw & Guess"
      emoji="🎨"
      tagline="2–4 players · 45s a round · desi words"
      how={DRAW_HOW}
      options={{ category }}
      optionsUi={<CategoryGrid label="CHOOSE CATEGORY" value={category} onPick={setCategory} />}
    />
  );
}
