import { useEffect, useState } from 'react';
import { markHowToSeen, sawHowTo } from '../lifeSaves';

/** Opens by itself the first time that a game is opened on the phone. */
export function useHowTo(game: string) {
  const [open, setOpen] = useState(() => !sawHowTo(game));
  useEffect(() => markHowToSeen(game), [game]);
  return { open, show: () => setOpen(true), close: () => setOpen(false) };
}
