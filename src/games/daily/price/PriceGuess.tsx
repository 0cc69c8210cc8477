/*
 * Opens the daily price game: settles the date, waits until the pin is known, then puts the board
 * inside the shared shell. The shell passes its api to the board, which uses it to save and
 * finish.
 */
import { useState } from 'react';
import { dailyToday } from '../dailyMarks';
import { DailyShell } from '../frame/DailyShell';
import { PinLoading } from '../pins/PinLoading';
import { useDailyPin } from '../pins/useDailyPin';
import { PriceBoard } from './PriceBoard';
import { gcPriceSet, priceSet } from './priceRules';

const TINT = '#EEFBF3';
const HOW_TO = [
  { icon: '🏷️', text: 'See a product and how much of it there is.' },
  { icon: '👉', text: 'Slide to what it costs, then lock it.' },
  { icon: '🎯', text: 'Closer guesses earn more points.' },
];

export function PriceGuess() {
  // Fixed on mount, so a game that runs past midnight keeps its date.
  const [{ key }] = useState(dailyToday);
  const { ready, pin } = useDailyPin('price-guess', key);
  if (!ready) return <PinLoading tint={TINT} />;
  // A null pin means the phone draws its own set from the date.
  const set = pin ? gcPriceSet(key, pin) : priceSet(key);
  return (
    <DailyShell game="price-guess" emoji="💸" accent="#16B364" tint={TINT} howTo={HOW_TO} date={key}>
      {(api) => <PriceBoard set={set} api={api} />}
    </DailyShell>
  );
}
