/*
 * Edits the names and faces of the two players. The names belong to the caller, while the faces
 * live here and in storage; both are joined into roster rows for PlayersSetup and taken apart
 * again on each change.
 */
import { useState } from 'react';
import { PlayersSetup } from '@/games/roster/PlayersSetup';
import type { RosterEntry } from '@/games/roster/rosterRules';
import { FALLBACK_NAMES, loadFaces, type Pair, saveFaces, saveNames } from './names';
import { COUPLES_ART } from './palettes';
import { useCT } from './theme';

/**
 * By position, not by person: the first row is rose, the second plum.
 */
const COLORS: Pair = [COUPLES_ART.rose, COUPLES_ART.plum];

const fallback = (row: number) => FALLBACK_NAMES[row === 0 ? 0 : 1];

/** Who plays; remembered for every game of the corner. */
export function NameFields({ names, onChange }: { names: Pair; onChange: (names: Pair) => void }) {
  const { dark, rose } = useCT();
  const [faces, setFaces] = useState(loadFaces);
  const rows = names.map((name, i): RosterEntry => ({ name, emoji: faces[i]!, color: COLORS[i]! }));

  const change = ([a, b]: RosterEntry[]) => {
    // An empty emoji falls back to the face shown before, hence `||`. Names use `??`, so a field
    // can be cleared while typing without the old name jumping back.
    const chosen: Pair = [a?.emoji || faces[0], b?.emoji || faces[1]];
    const named: Pair = [a?.name ?? names[0], b?.name ?? names[1]];
    setFaces(chosen);
    saveFaces(chosen);
    // Saved on each change, before the caller hears of it; there is no separate step to confirm.
    saveNames(named);
    onChange(named);
  };
  return (
    <PlayersSetup
      value={rows}
      onChange={change}
      kind="couples"
      mode="players"
      min={2}
      max={2}
      fixedCount
      fixedColors={COLORS}
      fallbackName={fallback}
      tone={dark ? 'dark' : 'light'}
      accent={rose}
      showShuffle={false}
      showLastNames={false}
    />
  );
}
