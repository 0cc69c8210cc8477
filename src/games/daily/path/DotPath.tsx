/*
 * Shows the day's line-drawing puzzle by placing its board inside the shared daily frame.
 */
import { useState } from 'react';
import { dailyToday } from '../dailyMarks';
import { DailyShell } from '../frame/DailyShell';
import { zipPuzzle } from './dotPath';
import { ZipBoard } from './ZipBoard';

const HOW_TO = [
  { icon: '1️⃣', text: 'Put your finger on 1.' },
  { icon: '👉', text: 'Drag through 2, 3, 4… in order.' },
  { icon: '🟦', text: 'Fill every box. Drag back to undo.' },
];

export function DotPath() {
  // Built once on mount, so neither a render nor midnight swaps the board under a half-drawn line.
  // The frame takes its date from the same puzzle.
  const [puzzle] = useState(() => zipPuzzle(dailyToday().key));
  return (
    <DailyShell game="dot-path" emoji="🟢" accent="#1CB0F6" tint="#EEF8FF" howTo={HOW_TO} date={puzzle.date}>
      {(api) => <ZipBoard puzzle={puzzle} api={api} />}
    </DailyShell>
  );
}
