/*
 * Shows the daily word game for today, first waiting until the day's pin is settled. A pinned word
 * takes the place of the one the phone picks from its own list, and the board gets its saved state
 * and callbacks from the shell around it.
 */
import { useState } from 'react';
import { dailyToday } from '../dailyMarks';
import { PinLoading } from '../pins/PinLoading';
import { useDailyPin } from '../pins/useDailyPin';
import { DailyShell } from '../frame/DailyShell';
import { ShabdBoard } from './ShabdBoard';
import { gcShabdDaily, shabdDaily } from './shabdDaily';

const TINT = '#FFF8E6';
const HOW_TO = [
  { icon: '⌨️', text: 'Type any 5-letter word and press Enter.' },
  { icon: '🟩', text: 'Green = right spot. Yellow = wrong spot. Grey = not in the word.' },
  { icon: '💡', text: 'Use the clue, and tap Hint to reveal a letter.' },
];

export function DailyWord() {
  // Kept in state so that a round begun before midnight stays with its date when the screen
  // renders again.
  const [{ key }] = useState(dailyToday);
  const { ready, pin } = useDailyPin('shabd-daily', key);
  if (!ready) return <PinLoading tint={TINT} />;
  const daily = pin ? gcShabdDaily(key, pin) : shabdDaily(key);
  return (
    <DailyShell game="shabd-daily" emoji="🔤" accent="#FFB020" tint={TINT} howTo={HOW_TO} date={key}>
      {(api) => <ShabdBoard daily={daily} api={api} />}
    </DailyShell>
  );
}
