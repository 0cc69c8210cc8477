/*
 * Shows the day's word-sorting board. The day is fixed first, then the pin hook is awaited, and
 * the puzzle comes from the pinned content if there is some, otherwise from the local bank. The
 * shared daily frame passes its api down to the board.
 */
import { useState } from 'react';
import { dailyToday } from '../dailyMarks';
import { DailyShell } from '../frame/DailyShell';
import { PinLoading } from '../pins/PinLoading';
import { useDailyPin } from '../pins/useDailyPin';
import { ConnectionsBoard } from './ConnectionsBoard';
import { dcPuzzle, gcGroupsToPuzzle } from './wordGroups';

const TINT = '#F6F0FF';
const HOW_TO = [
  { icon: '👆', text: 'Tap 4 words that belong together.' },
  { icon: '✅', text: 'Press Submit. Find all 4 groups.' },
  { icon: '😌', text: 'Mistakes are fine. There is no game over.' },
];

export function WordGroups() {
  // Read once on mount, so a screen left open past midnight stays on its day.
  const [{ key }] = useState(dailyToday);
  const { ready, pin } = useDailyPin('word-groups', key);
  if (!ready) return <PinLoading tint={TINT} />;
  const puzzle = pin ? gcGroupsToPuzzle(key, pin) : dcPuzzle(key);
  return (
    <DailyShell game="word-groups" emoji="🧩" accent="#9B5CFF" tint={TINT} howTo={HOW_TO} date={key}>
      {(api) => <ConnectionsBoard puzzle={puzzle} api={api} />}
    </DailyShell>
  );
}
