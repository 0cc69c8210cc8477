import { useState } from 'react';
import { num, type Raw, str } from '@/core/records/readers';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';

export interface Guess {
  id: string;
  name: string;
  /** Empty when it was so close that it would help. */
  text: string;
  at: number;
  mine: boolean;
}

const KEPT = 14;

/** What has been guessed, and what the room thinks of one's own guess. */
export function useGuessLog() {
  const [guesses, setGuesses] = useState<readonly Guess[]>([]);
  return {
    guesses,
    clear: () => setGuesses([]),
    onFrame(frame: Raw) {
      if (frame.type === 'GUESS_SUBMITTED') {
        const guess = { id: str(frame.id), name: str(frame.name), text: str(frame.text), at: num(frame.at), mine: frame.mine === true };
        setGuesses((all) => [...all, guess].slice(-KEPT));
        if (!guess.mine) return;
        sfx.play('wrong', 0.4);
        haptic.tick();
      } else if (frame.type === 'GUESS_CLOSE') {
        toast.info(`“${str(frame.text)}” is so close! 🔥`, '🔥');
        haptic.thud();
      } else if (frame.type === 'GUESS_DUPLICATE') toast.info('You tried that one already.', '🔁');
    },
  };
}
