/*
 * Fetches the day's puzzle and puts its board into the daily frame. Until the pin lookup is ready
 * it shows a loading view; then pinned items win, and without a pin the built-in bank supplies the
 * set for the date.
 */
import { useState } from 'react';
import { dailyToday } from '../dailyMarks';
import { DailyShell } from '../frame/DailyShell';
import { PinLoading } from '../pins/PinLoading';
import { useDailyPin } from '../pins/useDailyPin';
import { gcRebusSet, rebusSet } from './rebus';
import { RebusBoard } from './RebusBoard';

const TINT = '#FFF1F6';
const HOW_TO = [
  { icon: '🤔', text: 'Look at the emojis.' },
  { icon: '⌨️', text: 'Type what they mean: a film, a food or a saying.' },
  { icon: '💡', text: 'Stuck? Hints show a clue, then the first letters.' },
];

export function EmojiDecode() {
  // Read once on mount, so a game that runs past midnight keeps its date and its puzzles.
  const [{ key }] = useState(dailyToday);
  const { ready, pin } = useDailyPin('emoji-decode', key);
  if (!ready) return <PinLoading tint={TINT} />;
  const set = pin ? gcRebusSet(key, pin) : rebusSet(key);
  return (
    <DailyShell game="emoji-decode" emoji="🤔" accent="#FF4B8B" tint={TINT} howTo={HOW_TO} date={key}>
      {(api) => <RebusBoard set={set} api={api} />}
    </DailyShell>
  );
}
